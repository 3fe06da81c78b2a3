/*
 * Supplies two style factories, one for the order details screen with its sections and one for the
 * numbered tracking steps. Both take the palette from the calling component, and the measures used
 * in several places are constants above them.
 */
import { ms, paletteStyles, s, vs } from '#/core/theme';

/**
 * Shared by the summary, the sections and the buttons, so that their edges line up.
 */
const side = s(16);
/**
 * Width and height use this value and the corner radius is half of it: a size of 20 gives a radius
 * of 10. If one of them changed alone, the shape would stop being a circle.
 */
const circle = ms(20);

export const OrderDetailsStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.primaryBackground },
  content: { paddingBottom: vs(24) },
  summary: { paddingHorizontal: side, paddingVertical: vs(16), gap: vs(6) },
  section: {
    paddingHorizontal: side,
    paddingVertical: vs(16),
    gap: vs(4),
    borderTopWidth: 1,
    borderTopColor: palette.dividerColor,
  },
  heading: { marginBottom: vs(6) },
  accent: { color: palette.tertiaryColor },
  underlined: { textDecorationLine: 'underline' },
  inline: { flexDirection: 'row', alignItems: 'center' },
  product: { flexDirection: 'row', gap: s(16), marginTop: vs(10) },
  productTexts: { flex: 1, gap: vs(4) },
  otherStyles: { gap: s(8) },
  liveLabel: { width: s(120) },
  prices: { paddingBottom: vs(8), borderTopWidth: 1, borderTopColor: palette.dividerColor },
  buttons: { paddingHorizontal: side, paddingTop: vs(16), gap: vs(12) },
  button: { minHeight: vs(54) },
  support: { justifyContent: 'center', gap: s(8), minHeight: 44, marginTop: vs(16) },
  toast: { marginBottom: vs(50) },
  bars: { gap: vs(8) },
  spread: { justifyContent: 'space-between' },
}));

/**
 * The rail stretches to the height of the texts beside it, and the connector takes what the circle
 * leaves. The space between steps is therefore padding inside the texts (textsAboveNext); a margin
 * between the steps would leave a gap in the line.
 */
export const TrackOrderStyles = paletteStyles((palette) => ({
  step: { flexDirection: 'row', gap: s(12) },
  rail: { alignItems: 'center' },
  circle: {
    width: circle,
    height: circle,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: circle / 2,
    borderWidth: 1,
    borderColor: palette.primaryTabIcon,
    backgroundColor: palette.secondaryTabIcon,
  },
  doneCircle: { backgroundColor: palette.primaryTabIcon },
  doneNumber: { color: palette.secondaryTabIcon },
  connector: { flex: 1, width: 1, backgroundColor: palette.primaryTabIcon },
  texts: { flex: 1 },
  textsAboveNext: { paddingBottom: vs(16) },
  delivered: { color: palette.tertiaryColor },
  statusLine: { flexDirection: 'row', flexWrap: 'wrap', columnGap: s(4) },
  track: { textDecorationLine: 'underline' },
}));
