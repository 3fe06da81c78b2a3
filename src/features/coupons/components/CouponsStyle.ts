import { paletteStyles, s, vs } from '#/core/theme';

export const CouponsStyle = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.primaryBackground },
  content: { paddingHorizontal: s(16), paddingBottom: vs(48), gap: vs(12) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: s(12) },
  fill: { flex: 1 },
  accent: { color: palette.tertiaryColor },
  muted: { color: palette.grey },
  underlined: { textDecorationLine: 'underline' },
  textButton: { minWidth: 44, minHeight: 44 },
  sectionTitle: { marginTop: vs(8) },
  note: { padding: s(12), backgroundColor: palette.secondaryBackground },

  // Code field
  field: { paddingHorizontal: 0, paddingVertical: 0 },
  fieldFrame: { height: 48, paddingRight: s(64) },
  capitals: { textTransform: 'uppercase' },
  submit: { position: 'absolute', top: 0, right: 0, width: s(72), height: 48, justifyContent: 'center' },
  link: { alignSelf: 'flex-start', minHeight: 44 },

  // Card
  card: {
    paddingHorizontal: s(14),
    paddingTop: vs(10),
    borderWidth: 1,
    borderColor: palette.borderColor,
  },
  appliedCard: { borderColor: palette.tertiaryColor },
  raised: { zIndex: 1 },
  description: { flexDirection: 'row', alignItems: 'center', gap: s(6), minHeight: 44 },
  shrink: { flexShrink: 1 },

  // Terms sheet
  sheet: { flex: 1, paddingHorizontal: s(16), paddingBottom: vs(16), gap: vs(12) },
  sheetTitle: { textAlign: 'center', marginTop: vs(8) },
  term: { flexDirection: 'row', gap: s(8), marginBottom: vs(6) },
  termNumber: { minWidth: s(14) },
}));
