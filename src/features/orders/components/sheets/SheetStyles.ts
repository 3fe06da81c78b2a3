import { paletteStyles, s, vs } from '#/core/theme';

export const reasonRowHeight = Math.max(44, vs(40));
export const proofPhoto = { width: s(92), height: vs(110) };

export const SheetStyles = paletteStyles((palette) => ({
  page: { paddingHorizontal: s(16) },
  heading: { marginVertical: vs(12), textAlign: 'center' },
  centred: { textAlign: 'center' },
  reason: { flexDirection: 'row', alignItems: 'center', gap: s(12), minHeight: reasonRowHeight },
  reasonName: { flex: 1 },
  sizes: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: s(8) },
  size: {
    minWidth: 44,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: s(8),
    borderWidth: 1,
    borderColor: palette.primaryText,
  },
  chosenSize: { backgroundColor: palette.primaryText },
  chosenSizeLabel: { color: palette.primaryBackground },
  soldOut: { opacity: 0.6, borderWidth: 0.5, borderColor: palette.grey },
  soldOutLabel: { textDecorationLine: 'line-through' },
  footer: { paddingHorizontal: s(16), paddingTop: vs(4), paddingBottom: vs(16), gap: vs(6) },
  error: { color: palette.red, textAlign: 'center' },
  button: { minHeight: vs(50) },
  photoBox: {
    ...proofPhoto,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: vs(24),
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: palette.grey,
  },
  notice: { flex: 1, justifyContent: 'center' },
  buttons: { flexDirection: 'row', gap: s(12), padding: s(16) },
  half: { flex: 1, minHeight: vs(50) },
}));
