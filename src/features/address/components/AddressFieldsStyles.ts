import { ms, paletteStyles, s, vs } from '#/core/theme';

export const AddressFieldsStyles = paletteStyles((palette) => ({
  input: { paddingTop: vs(7), paddingBottom: 0 },
  frame: { minHeight: 44 },
  /** Keeps its height without a text, so that the form does not move when an error comes or goes. */
  below: { flexDirection: 'row', minHeight: ms(18), paddingHorizontal: s(16) },
  error: { flex: 1, color: palette.tertiaryColor },
  choice: { flexDirection: 'row', alignItems: 'center', gap: s(8), minHeight: 44, paddingHorizontal: s(16) },
  save: {
    height: 48,
    marginHorizontal: s(16),
    marginVertical: vs(8),
    paddingVertical: 0,
    overflow: 'hidden',
  },
}));
