import { paletteStyles, s, vs } from '#/core/theme';

export const SheetFooterStyles = paletteStyles(() => ({
  footer: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: s(16),
    paddingVertical: vs(12),
  },
  button: { width: '48%', height: Math.max(vs(40), 44), paddingVertical: 0 },
  disabled: { opacity: 0.6 },
}));
