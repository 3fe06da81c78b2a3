/*
 * Styles for the address card and its section headings, built from the palette so that colours
 * follow the theme. `editBelow` pulls the button up by `s(12)`, which cancels the bottom padding
 * that `body` leaves under the text.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const AddressCardStyles = paletteStyles((palette) => ({
  heading: { textAlign: 'center', marginTop: vs(16), marginBottom: vs(8) },
  card: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    marginHorizontal: s(16),
    marginBottom: vs(10),
    borderWidth: 1,
    borderColor: palette.borderColor,
  },
  main: { flex: 1, minWidth: 0 },
  body: { flexDirection: 'row', gap: s(4), padding: s(12) },
  choice: { alignItems: 'center', paddingLeft: s(4), paddingRight: 0 },
  edit: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    minWidth: 44,
    minHeight: 44,
    paddingHorizontal: s(12),
  },
  editBelow: { marginTop: -s(12) },
  editText: { color: palette.tertiaryColor },
}));
