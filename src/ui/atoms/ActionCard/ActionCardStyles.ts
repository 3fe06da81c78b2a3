import { ms, paletteStyles, s, vs } from '#/core/theme';

export const ActionCardStyles = paletteStyles((palette) => ({
  card: {
    flexDirection: 'row',
    backgroundColor: palette.primaryBackground,
    borderRadius: ms(16),
    paddingHorizontal: s(16),
    paddingVertical: vs(14),
  },
  withIcon: { alignItems: 'center' },
  icon: { marginRight: s(12) },
  texts: { flex: 1 },
  title: { color: palette.primaryText },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  description: { color: palette.descriptionText, flexShrink: 1 },
  besideCopy: { width: '80%' },
}));
