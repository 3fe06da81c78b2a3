/*
 * Sizes the circles, lines and captions from shared widths so that the two overlaid rows line up.
 */
import { paletteStyles, s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

/**
 * On a screen 350 wide a line is 100, so the two lines of a three-step bar take 200. Computed
 * once, when the module loads.
 */
const lineWidth = screenWidth / 3.5;

/**
 * Three captions are together one line width wider than the circles and lines. Centring spreads
 * that excess evenly, half a line on each side, which puts each caption's middle on its circle;
 * `flexShrink: 0` preserves those widths.
 */
export const CheckoutProgressBarStyles = paletteStyles((palette) => ({
  container: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  step: { flexDirection: 'row', alignItems: 'center' },
  circle: {
    width: s(20),
    height: vs(20),
    borderRadius: s(20),
    borderWidth: s(0.4),
    borderColor: palette.primaryText,
    backgroundColor: palette.secondaryTabIcon,
    alignItems: 'center',
    justifyContent: 'center',
  },
  litCircle: { backgroundColor: palette.primaryTabIcon },
  number: { color: palette.primaryTabIcon },
  litNumber: { color: palette.secondaryTabIcon },
  line: { width: lineWidth, height: vs(0.4), backgroundColor: palette.primaryTabIcon },
  passedLine: { height: vs(1), backgroundColor: palette.primaryText, borderRadius: s(10) },
  filling: { position: 'absolute' },
  labels: {
    position: 'absolute',
    top: 0,
    width: '100%',
    height: vs(35),
    flexDirection: 'row',
    alignItems: 'flex-end',
    overflow: 'hidden',
    justifyContent: 'center',
  },
  /** As wide as a circle and a line, so that each label is centred under its circle. */
  label: { width: s(20) + lineWidth, flexShrink: 0, textAlign: 'center' },
}));
