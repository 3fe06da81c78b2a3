import { paletteStyles, vs } from '#/core/theme';

export const PLPShimmersStyles = paletteStyles(() => ({
  chips: { height: vs(56), justifyContent: 'center' },
}));
