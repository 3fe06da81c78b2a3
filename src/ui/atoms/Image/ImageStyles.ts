import { paletteStyles } from '#/core/theme';

export const ImageStyles = paletteStyles((palette) => ({
  container: { backgroundColor: palette.loadingBackgroundColor },
  loader: { position: 'absolute' },
}));
