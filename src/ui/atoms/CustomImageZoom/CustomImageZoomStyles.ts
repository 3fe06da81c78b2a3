import { paletteStyles } from '#/core/theme';

export const CustomImageZoomStyles = paletteStyles((palette) => ({
  view: { backgroundColor: palette.primaryBackground, overflow: 'hidden' },
  loader: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
}));
