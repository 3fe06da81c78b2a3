import { ms, paletteStyles, s, vs } from '#/core/theme';

export const ChoicesStyles = paletteStyles(() => ({
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: s(10), paddingHorizontal: s(16) },
  centred: { justifyContent: 'center' },
  option: {
    minWidth: s(48),
    minHeight: vs(32),
    paddingVertical: vs(5),
    paddingHorizontal: s(14),
    borderWidth: ms(0.5),
  },
}));
