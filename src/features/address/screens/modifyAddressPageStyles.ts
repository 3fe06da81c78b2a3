import { paletteStyles, s, vs } from '#/core/theme';

export const modifyAddressPageStyles = paletteStyles((palette) => ({
  page: { flex: 1, backgroundColor: palette.primaryBackground },
  content: { flexGrow: 1, paddingBottom: vs(24) },
  remove: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: vs(16), padding: s(32) },
}));
