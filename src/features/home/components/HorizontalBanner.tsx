import { memo } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useAppDispatch, usePalette } from '#/core/store';
import { navigateToPLP2 } from '#/features/listing/openListing';
import { Text } from '#/ui';
import { ImageCard } from '#/ui/molecules/ImageCard/ImageCard';
import { logPromotionView } from '../promotions';
import type { PromoTile } from '../types';
import { bannerHeight, HorizontalBannerStyles } from './HorizontalBannerStyles';

/** Two banners have their own analytics events. */
function logPress(id: PromoTile['id']) {
  if (id === 'shop-your-size-lucky-store') {
    addFirebaseEvent(eventName.lucky_size_banner_press);
    logPromotionView({ name: eventName.home_tap_lucky_size_banner, slot: 'LuckySizeBanner' });
  } else if (id === 'styles-by-influencers-quelto-it') {
    logPromotionView({ name: eventName.home_tap_quelto_it_banner, slot: 'HomeQueltoItBanner' });
  }
}

/** Full-width titled banners, each linking to a listing. */
export const HorizontalBanner = memo(function HorizontalBanner({ data = [] }: { data?: PromoTile[] }) {
  const styles = HorizontalBannerStyles(usePalette());
  const dispatch = useAppDispatch();
  return data
    .filter((tile) => tile.media_type === 'image' || tile.media_type === 'gif')
    .map(({ id, title, media_url, type, value, cta, filters }) => (
      <View key={id}>
        {!!title && (
          <Text variant="textBold16" uppercase accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
        )}
        <ImageCard
          url={media_url}
          height={bannerHeight}
          isInViewport
          accessibilityLabel={cta || title}
          onPress={() => {
            navigateToPLP2({ key: type, value, title: cta, filters, dispatch });
            logPress(id);
          }}
        />
      </View>
    ));
});
