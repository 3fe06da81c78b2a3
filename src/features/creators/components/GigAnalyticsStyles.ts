import { ms, mvs, paletteStyles, s, vs } from '#/core/theme';

export const GigAnalyticsCardStyles = paletteStyles((palette) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(12),
    marginTop: vs(8),
    paddingHorizontal: s(16),
    paddingVertical: vs(14),
    borderRadius: ms(16),
    backgroundColor: palette.primaryBackground,
  },
  content: { flex: 1, gap: vs(6) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: s(12) },
  title: { flex: 1 },
  dimmed: { opacity: 0.4 },
  figures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: s(12), rowGap: vs(4) },
  figure: { flexDirection: 'row', alignItems: 'center', gap: s(6), minWidth: '40%' },
}));

export const GigAnalyticsHeaderStyles = paletteStyles((palette) => ({
  title: { marginTop: vs(16) },
  summary: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  item: { width: '48.5%', marginTop: vs(8), paddingLeft: s(12), paddingRight: s(6) },
  /** The strip's tint is translucent, so the shadow needs a solid layer. */
  raised: { backgroundColor: palette.primaryBackground, boxShadow: '0 -2px 6px rgba(0, 0, 0, 0.1)' },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(12),
    paddingHorizontal: s(16),
    paddingVertical: vs(12),
    backgroundColor: palette.brandPurpleLight,
  },
  amount: { flex: 1 },
  pill: { paddingHorizontal: s(24), paddingVertical: vs(8), borderRadius: mvs(16) },
  link: { alignSelf: 'flex-start', maxWidth: '100%', marginTop: vs(4) },
}));
