import { StyleSheet } from 'react-native';
import { paletteStyles, s, vs } from '#/core/theme';

export const BannerCardStyles = paletteStyles((palette) => ({
  banner: { overflow: 'hidden' },
  layer: StyleSheet.absoluteFill,
  clear: { backgroundColor: palette.transparent },
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  pill: { position: 'absolute', zIndex: 1 },

  // Content over the media
  content: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' },
  spreadContent: { justifyContent: 'space-between' },
  productContent: { paddingBottom: vs(26), paddingRight: s(8) },
  sound: {
    position: 'relative',
    right: 0,
    bottom: 0,
    alignSelf: 'flex-end',
    paddingHorizontal: s(16),
    paddingVertical: vs(16),
  },
  productSound: { paddingHorizontal: s(8), paddingVertical: vs(8) },
  arrivalsSound: { paddingHorizontal: s(40), paddingVertical: vs(10) },
  titles: { alignItems: 'center', paddingBottom: vs(28), paddingHorizontal: s(16) },
  title: { color: palette.secondaryText, textAlign: 'center' },

  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.transparent30,
  },
  restart: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(8),
    minHeight: 44,
    paddingHorizontal: s(16),
  },
  restartText: { color: palette.white },
  close: { position: 'absolute', left: s(20), zIndex: 1 },
}));
