/*
 * Shows a button for each direction in which there is still a photo, and asks the parent to turn
 * to the neighbouring index. It keeps no index of its own, so the arrows change only when the
 * parent passes a new one.
 */
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { IconButton } from '#/ui/atoms/IconButton/IconButton';
import { HeroCarouselStyles } from './HeroCarouselStyles';

/**
 * `last` is an index, not a count: four photos need 3, and at index 3 the next button disappears.
 */
type ReviewArrowsProps = { index: number; last: number; onTurn: (index: number) => void };

/** Previous and next buttons for review photos. */
export function ReviewArrows({ index, last, onTurn }: ReviewArrowsProps) {
  const palette = usePalette();
  const styles = HeroCarouselStyles(palette);
  const iconProps = {
    height: vs(26),
    width: s(26),
    primaryColor: palette.white,
    secondaryColor: palette.black,
  };
  return (
    <>
      {index > 0 && (
        <IconButton
          accessibilityLabel="Previous photo"
          svgIconProps={{ name: svgIconsName.BorderChevronLeftSvg, ...iconProps }}
          containerStyle={[styles.arrow, styles.left]}
          throttleDelay={300}
          onPress={() => onTurn(index - 1)}
        />
      )}
      {index < last && (
        <IconButton
          accessibilityLabel="Next photo"
          svgIconProps={{ name: svgIconsName.BorderChevronRightSvg, ...iconProps }}
          containerStyle={[styles.arrow, styles.right]}
          throttleDelay={300}
          onPress={() => onTurn(index + 1)}
        />
      )}
    </>
  );
}
