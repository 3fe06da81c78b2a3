import { paletteStyles, s, vs } from '#/core/theme';

export const SearchEntryPageStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.primaryBackground },
  title: { marginTop: vs(24) },
  chips: { paddingHorizontal: s(16) },
}));
