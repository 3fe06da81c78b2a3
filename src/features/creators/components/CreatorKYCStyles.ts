import { ms, paletteStyles, s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

/** The size of one side of a document. */
export const dimension = { width: screenWidth / 2 - s(64), height: vs(80) };

export const creatorKYCStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.primaryBackground },
  content: { paddingVertical: vs(12) },
  intro: { gap: vs(4), marginHorizontal: s(16), marginBottom: vs(10) },
  verdict: { alignItems: 'center', gap: vs(14), marginTop: vs(16), marginBottom: vs(24) },
  /** The drawing is dark, so it keeps a light ground in both display modes. */
  illustration: { padding: 16, borderRadius: ms(24), backgroundColor: palette.white },
  sentField: {
    gap: vs(2),
    marginHorizontal: s(16),
    paddingVertical: vs(12),
    borderTopWidth: 1,
    borderTopColor: palette.dividerColor,
  },
  sentLabel: { color: palette.blackOpacity60 },
  noPan: { flexDirection: 'row', alignItems: 'center', gap: s(8), minHeight: 44, marginHorizontal: s(16) },

  documents: {
    marginHorizontal: s(16),
    marginTop: vs(8),
    padding: s(12),
    borderRadius: ms(12),
    backgroundColor: palette.secondaryBackground,
  },
  card: { flexDirection: 'row', gap: s(8), marginTop: vs(14) },
  cardName: { flex: 1, marginTop: vs(4) },
  side: { alignItems: 'center', gap: vs(2) },
  emptyBox: {
    ...dimension,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ms(8),
    backgroundColor: palette.primaryBackground,
  },

  footer: { gap: vs(8), paddingHorizontal: s(16), paddingVertical: vs(10) },
  error: { color: palette.tertiaryColor, textAlign: 'center' },
}));
