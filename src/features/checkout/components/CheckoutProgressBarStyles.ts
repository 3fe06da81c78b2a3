/*
 * Styles for the checkout progress bar. The connectors take their width from the styles of
 * `ProgressBar`, so the animated bar and the track under it stay equally long.
 */
import { paletteStyles, s, vs } from '#/core/theme';
import { checkoutTrackWidth } from '#/ui/atoms/ProgressBar/ProgressBarStyles';

/**
 * Used for the circles and for the caption width; changing it in one place only would shift the
 * captions away from their circles.
 */
const circleSize = s(20);

/**
 * A lit circle and its number swap the two tab icon colours, so the number stands out in both
 * states. `line` is absolute so that the animated bar can lie over it.
 */
export const CheckoutProgressBarStyles = paletteStyles((palette) => ({
  container: { alignItems: 'center', paddingTop: vs(12) },
  row: { flexDirection: 'row', alignItems: 'center' },
  circle: {
    width: circleSize,
    height: circleSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: circleSize,
    borderWidth: s(0.3),
    borderColor: palette.primaryText,
    backgroundColor: palette.secondaryTabIcon,
  },
  litCircle: { backgroundColor: palette.primaryTabIcon },
  number: { color: palette.primaryTabIcon },
  litNumber: { color: palette.secondaryTabIcon },
  connector: { width: checkoutTrackWidth, height: vs(1), justifyContent: 'center' },
  line: { position: 'absolute', width: '100%', height: vs(0.3), backgroundColor: palette.primaryTabIcon },
  stroke: { height: vs(1), borderRadius: vs(1), backgroundColor: palette.primaryText },
  captions: { flexDirection: 'row', marginTop: vs(6) },
  /** As wide as the distance between two circles, so that each caption is centred under its circle. */
  caption: { width: checkoutTrackWidth + circleSize, textAlign: 'center' },
}));
