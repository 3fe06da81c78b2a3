import { paletteStyles, vs } from '#/core/theme';

export const bannerHeight = vs(120);

export const HorizontalBannerStyles = paletteStyles(() => ({
  title: { textAlign: 'center', marginVertical: vs(16) },
}));
