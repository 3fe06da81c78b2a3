/*
 * Draws one mark per slide, as a row or, when a carousel height is given, as a column. Each slide
 * becomes a play icon, a dot or the current mark, which is a plain bar or a running progress bar.
 * It holds no state: index, pause and period come from the parent.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { carouselVideoTime, svgIconsName } from '#/core/vocabulary';
import { SvgIcon } from '#/icons';
import { ProgressBar } from '#/ui/atoms/ProgressBar/ProgressBar';
import { HeroCarouselStyles } from './HeroCarouselStyles';
import { type HeroSlide, isVideo, keyOf, recordOf } from './slides';

export type PositionMarksProps = {
  slides: readonly HeroSlide[];
  index: number;
  /** Renders the current mark as a progress bar that restarts when `period` changes. */
  autoPlay: boolean;
  isPaused: boolean;
  period: string;
  /** Shows a play icon for videos. */
  markVideos: boolean;
  /** Carousel height; if set, the marks form a column at the right edge. */
  carouselHeight?: number;
};

/** Position indicator with one mark per slide. */
export function PositionMarks({
  slides,
  index,
  autoPlay,
  isPaused,
  period,
  markVideos,
  carouselHeight,
}: PositionMarksProps) {
  const palette = usePalette();
  const styles = HeroCarouselStyles(palette);
  const isColumn = carouselHeight !== undefined;
  // The other marks count `vs(25)` each and the current one `vs(20)`: four slides give 3 * 25 + 20
  // = 95 before scaling.
  const columnHeight = (slides.length - 1) * vs(25) + vs(20);

  const currentMark = () => {
    if (!autoPlay) return <View key="current" style={isColumn ? styles.tallBar : styles.bar} />;
    // A new `period` changes the key, so React mounts a fresh bar that starts over.
    const bar = <ProgressBar key={`current ${period}`} paused={isPaused} carouselTime={carouselVideoTime} />;
    if (!isColumn) return bar;
    return (
      <View key="current" style={styles.upright}>
        {bar}
      </View>
    );
  };

  const marks = slides.map((slide, each) => {
    const key = keyOf(slide, each);
    const isCurrent = each === index;
    // In a column the current video falls through to the bar.
    if (markVideos && isVideo(recordOf(slide)) && !(isColumn && isCurrent)) {
      return (
        <View key={key} style={!isColumn && styles.playMark}>
          <SvgIcon
            name={isColumn ? svgIconsName.BorderPlaySvg : svgIconsName.PlaySvg}
            primaryColor={isCurrent ? palette.white : palette.progressBarBg}
            height={vs(8)}
            width={s(8)}
          />
        </View>
      );
    }
    // A lone slide needs no position, though in a row a lone video has already returned its play
    // icon.
    if (slides.length === 1) return null;
    return isCurrent ? currentMark() : <View key={key} style={styles.dot} />;
  });

  // Subtracting half the height keeps the column's centre `vs(258)` above the carousel's bottom,
  // however many slides there are.
  return (
    <View
      pointerEvents="none"
      accessible
      accessibilityLabel={`${index + 1} of ${slides.length}`}
      style={
        isColumn
          ? [styles.column, { height: columnHeight, top: carouselHeight - vs(258) - columnHeight / 2 }]
          : styles.marks
      }
    >
      {marks}
    </View>
  );
}
