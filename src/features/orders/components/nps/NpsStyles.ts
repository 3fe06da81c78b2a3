/*
 * Holds the layout and colours that the form, its questions and the rating scale share, worked out
 * from the current palette. The overlay fills its parent with an opaque background, so the form
 * beneath is covered completely.
 */
import { paletteStyles, s, vs } from '#/core/theme';
import { longTextField } from '#/ui/atoms/TextInput/longTextField';

/**
 * `filled` and `onFilled` swap the two main palette colours and must change together, or the
 * number may vanish into its circle. Each `score` cell is 44 high, so the touch area does not
 * shrink with the circle. In `field`, the height comes after the spread so that it wins.
 */
export const npsStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.primaryBackground },
  fill: { flex: 1 },
  content: { gap: vs(24), padding: s(16) },
  question: { gap: vs(8) },
  scale: { flexDirection: 'row', marginHorizontal: -s(2) },
  score: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: s(28),
    height: s(28),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: s(14),
    borderWidth: 1,
    borderColor: palette.descriptionText,
  },
  filled: { borderColor: palette.primaryText, backgroundColor: palette.primaryText },
  onFilled: { color: palette.primaryBackground },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
  product: { flexDirection: 'row', alignItems: 'center', gap: s(14) },
  field: { ...longTextField(palette), height: vs(100) },
  failure: { marginHorizontal: s(16), marginVertical: vs(8), color: palette.red, textAlign: 'center' },
  submit: { height: vs(54), margin: s(16), marginTop: vs(8), paddingVertical: 0 },
  overlay: {
    position: 'absolute',
    inset: 0,
    zIndex: 2,
    alignItems: 'center',
    justifyContent: 'center',
    gap: vs(16),
    backgroundColor: palette.primaryBackground,
  },
  loader: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  refusal: { margin: s(32), textAlign: 'center' },
}));
