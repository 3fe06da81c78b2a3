/*
 * Rounds a picked photo or video and pins its remove button over the top right corner.
 */
import { ms, paletteStyles } from '#/core/theme';

/**
 * The button is a circle, its radius being half of 20, and it sticks out 6 past the corner.
 */
export const UploadPreviewStyles = paletteStyles((palette) => ({
  media: { borderRadius: ms(8), overflow: 'hidden' },
  close: {
    position: 'absolute',
    top: -6,
    right: -6,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.primaryText,
  },
}));
