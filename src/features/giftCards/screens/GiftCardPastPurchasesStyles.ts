import { paletteStyles, s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

export const cellWidth = screenWidth / 2 - s(2.5);

export const GiftCardPastPurchasesStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.primaryBackground },
  row: { justifyContent: 'space-between' },
  cell: { width: cellWidth },
  lines: { paddingHorizontal: s(10), paddingTop: vs(8), paddingBottom: vs(16) },
  empty: { marginTop: vs(80), paddingHorizontal: s(16), textAlign: 'center' },
}));
