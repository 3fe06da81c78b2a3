import { paletteStyles, s, vs } from '#/core/theme';

export const PriceViewStyles = paletteStyles((palette) => ({
  container: { flexDirection: 'row', alignItems: 'center', marginVertical: vs(4) },
  listPrice: { marginRight: s(4) },
  struck: { textDecorationLine: 'line-through' },
  white: { color: palette.white },
}));
