import { paletteStyles, s, vs } from '#/core/theme';

export const GiftCardLandingPageStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.primaryBackground },
  content: { paddingBottom: vs(24) },
  buyNow: { margin: s(16) },
  divider: { height: 1, marginHorizontal: s(16), backgroundColor: palette.dividerColor },
}));
