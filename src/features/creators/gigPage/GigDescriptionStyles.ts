/*
 * Builds the styles that the gig page's blocks share, such as cards, thumbnails, the status bubble
 * and the video player, from the palette passed in.
 */
import { StyleSheet } from 'react-native';
import { ms, paletteStyles, s, vs } from '#/core/theme';

/**
 * Fixed instead of taken from the palette, so the bubble keeps this colour whichever palette is in
 * use. Its text uses `black` to go with it.
 */
const bubbleGrey = '#E6E6E6';

/**
 * `veil` and `centred` both fill their parent and so lie over what was drawn before them.
 * `centred` also ignores touches, which lets the player's controls under it work. `close` has no
 * `top` because the player adds it from the safe area inset.
 */
export const GigDescriptionStyles = paletteStyles((palette) => ({
  /** A block of the gig page that does not collapse. */
  card: {
    gap: vs(8),
    marginTop: vs(8),
    padding: s(16),
    borderRadius: ms(16),
    backgroundColor: palette.primaryBackground,
  },
  stack: { gap: vs(10) },
  mediaRow: { flexDirection: 'row', flexWrap: 'wrap', gap: s(8) },
  thumbnail: { borderRadius: s(8), overflow: 'hidden' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.transparent30,
  },
  rule: { flexDirection: 'row', gap: s(10) },
  ruleIcon: { height: ms(18), justifyContent: 'center' },
  fill: { flex: 1 },
  centred: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  player: { zIndex: 10, backgroundColor: palette.black },
  film: { width: '100%', height: '100%' },
  white: { color: palette.white },
  close: {
    position: 'absolute',
    right: s(16),
    paddingHorizontal: s(14),
    paddingVertical: vs(8),
    borderRadius: ms(18),
    backgroundColor: palette.transparent60,
  },
  note: { flexDirection: 'row', alignItems: 'flex-end', gap: s(10), marginTop: vs(12), marginBottom: vs(4) },
  bubble: {
    flex: 1,
    gap: vs(8),
    padding: s(12),
    borderRadius: ms(16),
    borderBottomLeftRadius: 0,
    backgroundColor: bubbleGrey,
  },
  black: { color: palette.black },
  links: { flexDirection: 'row', justifyContent: 'flex-end', gap: s(24) },
}));
