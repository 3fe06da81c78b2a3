import { StyleSheet } from 'react-native';
import { paletteStyles, s, vs } from '#/core/theme';

export const coverHeight = vs(254);

export const ProfileHeaderStyles = paletteStyles((palette) => ({
  white: { color: palette.white },
  link: { color: palette.white, textDecorationLine: 'underline' },

  cover: { height: coverHeight, backgroundColor: palette.charcoalBlack },
  greeting: {
    position: 'absolute',
    left: s(16),
    right: s(16),
    bottom: vs(20),
    textAlign: 'center',
    color: palette.white,
  },

  club: {
    minHeight: coverHeight,
    paddingTop: vs(73),
    paddingBottom: vs(16),
    paddingHorizontal: s(16),
    backgroundColor: palette.black,
  },
  backdrop: { ...StyleSheet.absoluteFill, opacity: 0.35 },
  welcome: { flexDirection: 'row', alignItems: 'center', gap: s(2), marginBottom: vs(12) },
  welcomeText: { flex: 1, minWidth: 0, marginRight: s(8), color: palette.white },
  perks: { marginBottom: vs(16), color: palette.white },

  incentive: { flexDirection: 'row', alignItems: 'center', gap: s(10), marginVertical: vs(5) },
  joinButton: { height: Math.max(44, vs(48)), marginTop: vs(16), paddingVertical: 0, overflow: 'hidden' },
  progress: { gap: vs(4), marginTop: vs(14) },
  spread: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },

  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: s(4) },
  card: {
    flexGrow: 1,
    flexBasis: '40%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(12),
    padding: s(12),
    backgroundColor: palette.blackOpacityOne,
  },
  streak: { gap: vs(2), marginTop: s(4), padding: s(12), backgroundColor: palette.blackOpacityOne },
}));
