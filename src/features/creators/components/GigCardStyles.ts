import { StyleSheet } from 'react-native';
import { ms, paletteStyles, s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

export const bannerSize = { width: screenWidth - s(32), height: vs(196) };
export const ribbonSize = { width: s(77), height: s(18) };

export const GigCardStyles = paletteStyles((palette) => ({
  card: {
    marginHorizontal: s(16),
    marginBottom: vs(10),
    borderRadius: ms(16),
    overflow: 'hidden',
    backgroundColor: palette.primaryBackground,
  },
  withBanner: { minHeight: bannerSize.height, justifyContent: 'flex-end' },
  banner: { position: 'absolute', top: 0, left: 0 },
  veil: { ...StyleSheet.absoluteFill },
  header: { gap: vs(6), paddingHorizontal: s(16), paddingVertical: vs(14) },
  titleRow: { flexDirection: 'row', alignItems: 'flex-start', gap: s(12) },
  name: { flex: 1 },
  pill: {
    paddingHorizontal: s(10),
    paddingVertical: vs(3),
    borderRadius: ms(12),
    backgroundColor: palette.primaryText,
  },
  live: { backgroundColor: palette.brandPurple },
  toDo: { backgroundColor: palette.shadeGrey },
  white: { color: palette.white },
  inverted: { color: palette.primaryBackground },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: s(14), rowGap: vs(6) },
  fact: { flexDirection: 'row', alignItems: 'center', gap: s(6), maxWidth: '100%' },
  factText: { flexShrink: 1 },
  summary: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: vs(12),
    borderTopWidth: 1,
    borderTopColor: palette.dividerColor,
  },
  belowBanner: { borderTopWidth: 0 },
  description: { flex: 1, marginHorizontal: s(16) },
  ribbonText: {
    position: 'absolute',
    left: s(8),
    right: 0,
    lineHeight: ribbonSize.height,
    textAlign: 'center',
  },
}));
