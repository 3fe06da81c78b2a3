/*
 * Palette-dependent styles for the input's frame, floating label, prefix and error text, built
 * from scaled sizes.
 */
import { fonts, ms, mvs, paletteStyles, s, vs } from '#/core/theme';

/**
 * `filledFrame` must follow `frame` in a style array to replace its border colour. `untouchable`
 * lets taps on a read-only field reach the surrounding pressable. `minWidth: 0` allows the input
 * to shrink beside the prefix, whose own margin is why `fieldAfterPrefix` cuts the left padding
 * from `s(16)` to `s(6)`.
 */
export const TextInputStyles = paletteStyles((palette) => ({
  main: { width: '100%', paddingVertical: vs(10), paddingHorizontal: s(16) },
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    height: vs(40),
    borderWidth: 1,
    borderColor: palette.borderColor,
    backgroundColor: palette.primaryBackground,
  },
  filledFrame: { borderColor: palette.primaryText },
  rounded: { borderRadius: mvs(16) },
  /** The background masks the border behind the floated label. */
  label: {
    position: 'absolute',
    zIndex: 1,
    paddingHorizontal: s(2),
    backgroundColor: palette.primaryBackground,
    color: palette.primaryText,
    fontFamily: fonts.light,
    pointerEvents: 'none',
  },
  /** The line height aligns the prefix with the input text. */
  prefix: { marginLeft: s(16), lineHeight: ms(15) },
  field: {
    flex: 1,
    height: '100%',
    minWidth: 0,
    paddingHorizontal: s(16),
    paddingVertical: 0,
    fontSize: s(12),
    fontFamily: fonts.light,
    color: palette.primaryText,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  fieldAfterPrefix: { paddingLeft: s(6) },
  untouchable: { pointerEvents: 'none' },
  error: { width: '100%', marginTop: vs(4), color: palette.tertiaryColor },
}));
