import { paletteStyles, s, vs } from '#/core/theme';

export const editAddressPageStyles = paletteStyles((palette) => ({
  page: { flex: 1, backgroundColor: palette.primaryBackground },
  content: { paddingTop: vs(8) },
  spinner: { position: 'absolute', top: vs(7) + 12, right: s(28) },
  retry: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44, paddingHorizontal: s(16) },
  suggestions: {
    maxHeight: 5 * 44,
    marginHorizontal: s(16),
    marginBottom: vs(8),
    borderWidth: 1,
    borderColor: palette.borderColor,
  },
  suggestion: { justifyContent: 'center', height: 44, paddingHorizontal: s(16) },
  pair: { flexDirection: 'row' },
  city: { flex: 1, marginRight: -s(20) },
  state: { flex: 1, opacity: 0.6 },
}));
