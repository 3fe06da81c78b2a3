import { StyleSheet } from 'react-native';
import { ms, paletteStyles, s, vs } from '#/core/theme';

export const badgeSize = s(41);

export const StreaksInfoStyles = paletteStyles((palette) => ({
  container: { flex: 1, backgroundColor: palette.primaryBackground },
  strip: {
    minHeight: vs(24),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.primaryText,
  },
  stripText: { paddingHorizontal: s(16), textAlign: 'center', color: palette.primaryBackground },
  content: { gap: vs(12), paddingHorizontal: s(12), paddingVertical: vs(16) },
  cards: { gap: vs(12) },
  heading: { marginTop: vs(16), textAlign: 'center' },
  headingShimmer: { marginTop: vs(16), alignSelf: 'center' },

  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(12),
    minHeight: vs(86),
    paddingVertical: vs(8),
    paddingLeft: s(14),
    paddingRight: s(8),
    borderRadius: ms(4),
    overflow: 'hidden',
    backgroundColor: palette.cartQueltoXBackground,
  },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: palette.greyOverlay },
  badge: {
    width: badgeSize,
    height: badgeSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: badgeSize,
    overflow: 'hidden',
  },
  lockedBadge: { backgroundColor: palette.grayBlue },
  texts: { flex: 1, gap: vs(4) },

  rulesLink: { height: vs(54), alignItems: 'center', justifyContent: 'center' },
  underlined: { textDecorationLine: 'underline' },
  rules: { flex: 1, gap: vs(12), paddingHorizontal: s(16), paddingBottom: vs(16) },
  rulesTitle: { textAlign: 'center' },
}));
