import { ms, paletteStyles, s, vs } from '#/core/theme';

export const CutSizeBottomSheetStyles = paletteStyles(() => ({
  content: { paddingHorizontal: s(16), paddingBottom: vs(12) },
  title: { textAlign: 'center', marginTop: vs(18), marginBottom: vs(6) },
  section: { textAlign: 'center', marginTop: vs(12), marginBottom: vs(10) },
  sizes: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: s(10) },
  size: { minWidth: s(48), paddingVertical: vs(5), paddingHorizontal: s(10), borderWidth: ms(0.5) },
  footer: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: s(16),
    paddingVertical: vs(12),
  },
  button: { width: '48%', height: Math.max(vs(40), 44), paddingVertical: 0 },
  disabled: { opacity: 0.6 },
}));
