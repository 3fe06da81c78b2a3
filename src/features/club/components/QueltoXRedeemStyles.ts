import { StyleSheet } from 'react-native';
import { paletteStyles, s, vs } from '#/core/theme';

export const tileSize = { width: s(64), height: vs(97) };

export const QueltoXRedeemStyles = paletteStyles((palette) => ({
  sheet: { flex: 1, gap: vs(16), padding: s(16) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: s(8) },
  body: { flex: 1, justifyContent: 'center' },
  accent: { color: palette.tertiaryColor },
  white: { color: palette.white },
  centred: { textAlign: 'center' },
  fill: { flex: 1 },

  tiles: { flexGrow: 0, marginHorizontal: -s(16) },
  tileRow: { flexGrow: 1, justifyContent: 'center', gap: s(16), paddingHorizontal: s(16) },
  tile: { alignItems: 'center', gap: vs(8) },
  image: { ...tileSize, backgroundColor: palette.secondaryBackground },
  returned: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.transparent55,
  },
  caption: { flexDirection: 'row', alignItems: 'center', gap: s(4) },

  agreement: { flexDirection: 'row', alignItems: 'center', gap: s(10), minHeight: 44 },
  buttons: { flexDirection: 'row', gap: s(12) },
  unavailable: { opacity: 0.4 },
}));
