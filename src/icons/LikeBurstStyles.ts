/*
 * Styles a centred, scaled 60 by 60 box that lets touches through, a player filling it and small
 * round white dots.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const LikeBurstStyles = paletteStyles((palette) => ({
  box: {
    width: s(60),
    height: vs(60),
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  player: { width: '100%', height: '100%' },
  way: { position: 'absolute' },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: palette.white },
}));
