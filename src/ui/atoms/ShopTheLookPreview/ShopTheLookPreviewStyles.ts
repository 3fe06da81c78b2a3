import { ms, paletteStyles, s, vs } from '#/core/theme';

export const imageSize = { width: s(48), height: vs(60) };

export const ShopTheLookPreviewStyles = paletteStyles((palette) => ({
  card: {
    position: 'absolute',
    right: s(16),
    bottom: vs(80),
    zIndex: 1,
    paddingLeft: s(12),
    paddingRight: s(4),
    paddingVertical: vs(10),
    borderRadius: ms(6),
    backgroundColor: palette.shopTheLookPreviewBg,
  },
  title: { textAlign: 'center', marginRight: s(8), marginBottom: vs(8) },
  images: { flexDirection: 'row' },
  image: {
    marginRight: s(8),
    borderRadius: ms(4),
    overflow: 'hidden',
    backgroundColor: palette.progressBarBg,
  },
  tail: {
    position: 'absolute',
    right: s(22),
    bottom: -vs(10),
    borderTopWidth: vs(10),
    borderLeftWidth: s(10),
    borderRightWidth: s(10),
    borderTopColor: palette.shopTheLookPreviewBg,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
}));
