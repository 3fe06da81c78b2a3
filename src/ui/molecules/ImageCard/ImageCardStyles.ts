import { paletteStyles, s, vs } from '#/core/theme';

export const ImageCardStyles = paletteStyles((palette) => ({
  tile: { backgroundColor: palette.loadingBackgroundColor },
  pill: { position: 'absolute', zIndex: 1, maxWidth: '100%' },
  lock: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.transparent35,
  },
  dots: {
    position: 'absolute',
    bottom: vs(8),
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
  },
  dot: {
    width: s(5),
    height: s(5),
    borderRadius: s(4),
    marginHorizontal: s(4),
    backgroundColor: palette.white,
    // The shadow keeps the dots visible on light images.
    boxShadow: '0 0 3px rgba(0, 0, 0, 0.5)',
    opacity: 0.5,
  },
  currentDot: { opacity: 1 },
  quickDelivery: { position: 'absolute', top: vs(6), right: s(6) },
}));
