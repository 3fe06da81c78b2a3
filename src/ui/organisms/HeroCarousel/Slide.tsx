import { memo } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { screenWidth } from '#/core/vocabulary';
import { DateType } from '#/features/home/types';
import { BannerCard, type BannerCardProps } from '#/ui/atoms/BannerCard/BannerCard';
import { CustomImageZoom } from '#/ui/atoms/CustomImageZoom/CustomImageZoom';
import { Image } from '#/ui/atoms/Image/Image';
import { HeroCarouselStyles } from './HeroCarouselStyles';
import { type HeroSlide, isFilm, recordOf, urlOf } from './slides';

type SlideProps = Pick<
  BannerCardProps,
  'timerPosition' | 'isHomeCarousal' | 'fromPDP' | 'accessibilityLabel'
> & {
  slide: HeroSlide;
  height: number;
  needOverlay: boolean;
  needTopOverlay: boolean;
  /** The slide in view, of a carousel in view. */
  isCurrent: boolean;
  isScreenFocused: boolean;
  onPress?: (slide: HeroSlide) => void;
  /** A photo that can be looked at closely where it is. */
  onZoomChange?: (isZoomed: boolean) => void;
};

/** One slide; it is drawn only near the visible one. */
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
  const film = isFilm(record);
  const still = record.thumbnail_url || record.image;
  const { sale_end_time, date_type = DateType.NONE } = record;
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
      {/* A film is there only while it is in view; before and after, its still keeps the place. */}
      {film && !!still && (
        <View style={styles.layer}>
          <Image uri={still} width={screenWidth} height={height} resizeMode="cover" />
        </View>
      )}
      <BannerCard
        {...banner}
        fromPDP={fromPDP}
        mediaType={record.media_type}
        url={urlOf(record)}
        thumbnailUrl={still}
        height={height}
        isVideoInViewport={!film || isCurrent}
        isInViewport={!film || (isCurrent && isScreenFocused)}
        restartPlay={isScreenFocused}
        autoRepeat
        showLoader
        needOverlay={needOverlay && (!fromPDP || film)}
        showTimer={!!sale_end_time}
        timerEndDate={sale_end_time}
        timerProps={{
          timerVariant: 'textBold8',
          containerStyle: [styles.timer, date_type !== DateType.NONE && styles.labelledTimer],
          timerTextStyle: styles.timerText,
          dateType: date_type,
          showOnlyHrs: true,
        }}
        allowAudioControls={film && isCurrent && fromPDP}
        onPress={onPress && (() => onPress(slide))}
      />
    </View>
  );
});
