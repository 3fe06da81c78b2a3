import { paletteStyles, s, vs } from '#/core/theme';

/** The terms and the FAQs. */
export const GiftCardTnCStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.primaryBackground },
  page: { paddingTop: vs(12), paddingBottom: vs(36) },
  terms: { paddingHorizontal: s(16) },
  placeholder: { minHeight: vs(200), justifyContent: 'center' },
}));
