import { paletteStyles, vs } from '#/core/theme';

export const wishListStyles = paletteStyles((palette) => ({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: palette.primaryBackground },
  list: { paddingBottom: vs(24) },
}));
