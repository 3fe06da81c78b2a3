import { memo } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { withQuality } from '#/core/utils/pictures';
import { screenWidth } from '#/core/vocabulary';
import { DateType } from '#/features/home/types';
import { useSaleCountdown } from '#/features/sale/useSale';
import { BannerCard, type BannerCardProps } from '#/ui/atoms/BannerCard/BannerCard';
import { CustomImageZoom } from '#/ui/atoms/CustomImageZoom/CustomImageZoom';
import { Image } from '#/ui/atoms/Image/Image';
import { HeroCarouselStyles } from './HeroCarouselStyles';
import { type HeroSlide, isVideo, recordOf, urlOf } from './slides';

type SlideProps = Pick<
  BannerCardProps,
  'timerPosition' | 'isHomeCarousal' | 'fromPDP' | 'accessibilityLabel'
> & {
  slide: HeroSlide;
  height: number;
  needOverlay: boolean;
  needTopOverlay: boolean;
  /** This is the current slide and the carousel is visible. */
  isCurrent: boolean;
  isScreenFocused: boolean;
  onPress?: (slide: HeroSlide) => void;
  /** If set, the slide renders as a zoomable photo. */
  onZoomChange?: (isZoomed: boolean) => void;
};

const blur = 40;

/** Fills the sides of a picture that is narrower than the slide. Larger than the slide, because its edges fade. */
function Backdrop({ uri, height }: { uri?: string; height: number }) {
  const styles = HeroCarouselStyles(usePalette());
  return (
    <View style={[styles.layer, { top: -2 * blur, left: -2 * blur }]}>
      <Image
        uri={uri}
        width={screenWidth + 4 * blur}
        height={height + 4 * blur}
        resizeMode="cover"
        blur={blur}
      />
    </View>
  );
}

export const Slide = memo(function Slide({
  slide,
  height,
  needOverlay,
  isCurrent,
  isScreenFocused,
  fromPDP,
  onPress,
  onZoomChange,
  ...banner
}: SlideProps) {
  const styles = HeroCarouselStyles(usePalette());
  const record = recordOf(slide);
  const hasVideo = isVideo(record);
  const thumbnail = record.thumbnail_url || record.image;
  const { is_sale_banner, sale_end_time, date_type = DateType.NONE } = record;
  const saleCountdown = useSaleCountdown();
  // The services send the sale's general start, but members of the club are let in early.
  const { endDate, dateType } = (is_sale_banner && saleCountdown) || {
    endDate: sale_end_time,
    dateType: date_type,
  };
  // On a tablet, `cover` would cut off the text of home's pictures, and a style's waistband or hem.
  const isWhole = fromPDP
    ? screenWidth > 0.75 * height
    : !!banner.isHomeCarousal && screenWidth > 0.72 * height;
  const resizeMode = isWhole ? 'contain' : 'cover';
  if (onZoomChange) {
    return (
      <CustomImageZoom
        url={urlOf(record) ?? ''}
        height={height}
        resizeMode="contain"
        inPager
        onZoomChange={onZoomChange}
        accessibilityLabel={banner.accessibilityLabel}
        style={styles.photo}
      />
    );
  }
  return (
    <View style={[styles.slide, { width: screenWidth, height }]}>
      {isWhole &&
        (fromPDP ? (
          <View style={[styles.layer, styles.studio]} />
        ) : (
          <Backdrop uri={thumbnail || withQuality(urlOf(record) ?? '', 50)} height={height} />
        ))}
      {/* The video is mounted only while current; its thumbnail shows otherwise. */}
      {hasVideo && !!thumbnail && (
        <View style={styles.layer}>
          <Image uri={thumbnail} width={screenWidth} height={height} resizeMode={resizeMode} />
        </View>
      )}
      <BannerCard
        {...banner}
        fromPDP={fromPDP}
        mediaType={record.media_type}
        url={urlOf(record)}
        thumbnailUrl={thumbnail}
        height={height}
        resizeMode={resizeMode}
        isVideoInViewport={!hasVideo || isCurrent}
        isInViewport={!hasVideo || (isCurrent && isScreenFocused)}
        restartPlay={isScreenFocused}
        autoRepeat
        showLoader
        needOverlay={needOverlay && (!fromPDP || hasVideo)}
        showTimer={!!sale_end_time}
        timerEndDate={endDate}
        timerProps={{
          timerVariant: 'textBold8',
          containerStyle: [styles.timer, dateType !== DateType.NONE && styles.labelledTimer],
          timerTextStyle: styles.timerText,
          dateType,
          showOnlyHrs: true,
        }}
        allowAudioControls={hasVideo && isCurrent && fromPDP}
        onPress={onPress && (() => onPress(slide))}
      />
    </View>
  );
});
