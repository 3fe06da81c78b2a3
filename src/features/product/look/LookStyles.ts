import { paletteStyles, s, vs } from '#/core/theme';

/** Card size. Both dimensions scale with the screen height to keep the aspect ratio. */
export const ShopTheLookHeight = vs(156);
export const ShopTheLookWidth = vs(102);
export const ShopTheLookSheetHeight = vs(320);

export const LookStyles = paletteStyles(() => ({
  section: { gap: vs(12), marginVertical: vs(16) },
  title: { textAlign: 'center' },
  cards: { paddingHorizontal: s(16) },
  sheet: { gap: vs(4) },
  titleShimmer: { alignSelf: 'center', marginTop: vs(30), marginBottom: vs(12) },
}));
