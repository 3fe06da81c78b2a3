import { StyleSheet } from 'react-native';
import { paletteStyles, s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

export const allPointsBannerDimensions = { height: vs(100), width: screenWidth };
export const markerSize = s(21);

export const QueltoXHistoryStyles = paletteStyles((palette) => ({
  container: { flex: 1, backgroundColor: palette.primaryBackground },
  white: { color: palette.white },
  accent: { color: palette.tertiaryColor },
  inverted: { color: palette.primaryBackground },
  centred: { textAlign: 'center' },

  banner: { ...allPointsBannerDimensions, backgroundColor: palette.black },
  balance: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: vs(16),
    backgroundColor: palette.transparent55,
  },
  expiringTitle: { minHeight: 44, paddingVertical: vs(10) },
  expiringList: { gap: vs(10) },

  list: { paddingHorizontal: s(16), paddingTop: vs(16) },
  loader: { marginBottom: vs(24) },
  row: { minHeight: vs(130), flexDirection: 'row', gap: s(12) },
  expired: { opacity: 0.5 },
  timeline: { alignItems: 'center' },
  line: { flex: 1, width: 1, backgroundColor: palette.disableButton },
  round: { borderRadius: markerSize },
  marker: {
    width: markerSize,
    height: markerSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: markerSize,
    borderWidth: 1,
    borderColor: palette.primaryText,
    backgroundColor: palette.secondaryTabIcon,
  },
  filledMarker: { backgroundColor: palette.primaryText },
  texts: { flex: 1, gap: vs(4), paddingBottom: vs(12) },
  side: { alignItems: 'flex-end', gap: vs(14), paddingTop: vs(3) },
  redeem: { width: s(90), height: vs(28), paddingVertical: 0, paddingHorizontal: 0 },

  empty: { alignItems: 'center', gap: vs(12), paddingVertical: vs(56) },
  shop: { alignSelf: 'stretch', marginTop: vs(16) },
}));
