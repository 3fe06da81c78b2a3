import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { setShowLoginModal } from '#/core/globalSlice';
import { goBack, navigate, type PlainRouteName } from '#/core/navigation';
import { useAppStore, usePalette } from '#/core/store';
import { navigationRoutes } from '#/core/vocabulary';
import { LinkRow } from '#/features/account/components/LinkRow';
import { ImageCard } from '#/ui';
import { FloatingBackButton } from '../components/FloatingBackButton';
import { GiftCardButton } from '../components/GiftCardButton';
import { coverHeight } from '../components/GiftCardBuyStyles';
import { setSelectedGiftCardStyle } from '../giftCardSlice';
import { giftCardImage, giftCardLinks } from '../giftCardTables';
import { GiftCardLandingPageStyles } from './GiftCardLandingPageStyles';

export function GiftCardLandingPage() {
  const styles = GiftCardLandingPageStyles(usePalette());
  const { dispatch, getState } = useAppStore();
  useEffect(() => void dispatch(setSelectedGiftCardStyle(null)), [dispatch]);

  function open(name: PlainRouteName, event: string, loginRequired: boolean) {
    addFirebaseEvent(event);
    if (!loginRequired || getState().login.loginAccessToken) navigate(name);
    else dispatch(setShowLoginModal({ open: true, type: 'PROFILE', navigation: { name } }));
  }
  const buy = () => open(navigationRoutes.GiftCardBuyPage, eventName.gc_landing_page_tap_banner, true);

  return (
    <View style={styles.screen}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <ImageCard
          url={giftCardImage}
          height={coverHeight}
          isInViewport
          highPriority
          accessibilityLabel="Buy a gift card"
          onPress={buy}
        />
        <GiftCardButton title="Buy Now" variant="outlined" onPress={buy} style={styles.buyNow} />
        <View style={styles.divider} />
        {giftCardLinks.map((row) => (
          <LinkRow
            key={row.id}
            title={row.label}
            onPress={() => open(row.link, row.eventName, row.loginRequired)}
          />
        ))}
      </ScrollView>
      <FloatingBackButton onPress={goBack} />
    </View>
  );
}
