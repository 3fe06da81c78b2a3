import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { ms, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';
import { Image, SocialBanner, Text, Video } from '#/ui';
import type { ListingBanner } from '../../types';
import { PLPBannerStyles } from './PLPBannerStyles';

export const PLP_BANNER_HEIGHT = 550;

type PLPBannerProps = {
  banner: ListingBanner;
  headerTitle?: string;
  /** A video plays only while true. */
  isInViewport?: boolean;
  /** Prefer the banner's own title, if it has one. */
  prioritizeBannerHeader?: boolean;
  centerAlignTitle?: boolean;
  needTopOverlay?: boolean;
};

/** The image or video above a listing, with its title. */
export function PLPBanner({
  banner,
  headerTitle = '',
  isInViewport = false,
  prioritizeBannerHeader = false,
  centerAlignTitle = false,
  needTopOverlay = false,
}: PLPBannerProps) {
  const styles = PLPBannerStyles(usePalette());
  const [media] = banner.data;
  const designHeight = Number(banner.height) || PLP_BANNER_HEIGHT;
  const size = { height: vs(designHeight), width: screenWidth };
  const radius = ms(designHeight / 10);
  const title = (prioritizeBannerHeader && banner.title) || headerTitle;

  return (
    <View style={[styles.container, size]}>
      {media?.media_type === 'video' && (
        <Video
          {...size}
          uri={media.media_url}
          thumbnailUrl={media.thumbnail_url}
          isInViewport={isInViewport}
          needAudio
          needOverlay
          needTopOverlay={needTopOverlay}
          videoIconStyle={styles.soundButton}
        />
      )}
      {media && media.media_type !== 'video' && <Image {...size} uri={media.media_url} resizeMode="cover" />}
      {centerAlignTitle && <View style={[styles.shade, size]} />}
      {centerAlignTitle && (
        <Text variant="title2" uppercase accessibilityRole="header" style={styles.centredTitle}>
          {title}
        </Text>
      )}
      <View style={styles.texts}>
        {!centerAlignTitle && (
          <Text variant="textMedium20" uppercase accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
        )}
        {!!banner.desc?.length && (
          <SocialBanner
            data={banner.desc}
            flipDuration={banner.flipDuration}
            flipTimer={banner.flipTimer}
            containerStyle={styles.lines}
            textStyle={styles.line}
          />
        )}
      </View>
      <View style={[styles.edge, { borderTopLeftRadius: radius, borderTopRightRadius: radius }]}>
        <View style={styles.grabber} />
      </View>
    </View>
  );
}
