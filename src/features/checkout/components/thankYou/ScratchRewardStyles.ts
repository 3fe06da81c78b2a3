/*
 * Styles the reward card in its two sizes and the overlay around the large one.
 */
import { StyleSheet } from 'react-native';
import { paletteStyles, s, vs } from '#/core/theme';

export const smallCardSide = s(163);
/** The green of the cover image. */
export const scratchCardGround = '#24443A';

/**
 * `surface` takes the cover out of the flow, so that it lies on the revealed card instead of below
 * it; both use `large` and so match in size. `hidden` keeps the space of the text it hides, so the
 * card does not jump when the prompt disappears.
 */
export const ScratchRewardStyles = paletteStyles((palette) => ({
  small: { width: smallCardSide, height: smallCardSide, borderRadius: 13.6, overflow: 'hidden' },
  large: { width: s(260), height: s(260), borderRadius: 24, overflow: 'hidden' },
  cover: { justifyContent: 'center', backgroundColor: scratchCardGround },
  band: { position: 'absolute', left: 0, right: 0, paddingVertical: vs(4), backgroundColor: palette.black },
  surface: { position: 'absolute' },
  revealed: { alignItems: 'center', justifyContent: 'center', gap: vs(4), backgroundColor: palette.white },
  cardText: { color: palette.black },
  coins: { color: palette.tertiaryColor, textAlign: 'center' },
  onDark: { color: palette.white, textAlign: 'center' },
  hidden: { opacity: 0 },
  overlay: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: vs(24),
    backgroundColor: palette.transparentProgressBarBg,
  },
  confetti: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
}));
