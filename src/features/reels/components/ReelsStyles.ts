/*
 * Holds the sizes and palette styles shared by the feed, its pages, the product rail and the
 * placeholder. The engagement column and the rail are positioned absolutely, so they lie over the
 * media and add nothing to the page's height.
 */
import { paletteStyles, s, vs } from '#/core/theme';
import { isIos } from '#/core/vocabulary';

/**
 * The width is part of a tight sum: image 45, gap 8, text 174 and padding 12 make 239 of the
 * tile's 242 units.
 */
export const ProductDimensions = { height: vs(67), width: s(45) };
/**
 * Distance from the start of one product tile to the next. The tile's width is derived from it,
 * because a tile and gap of any other total would drift further from the snap points with every
 * tile.
 */
export const railInterval = s(250);
/** Distance of the headers from the top of the screen. */
export const headerTop = vs(isIos ? 60 : 40);

const tileGap = s(8);

export const ReelsStyles = paletteStyles((palette) => ({
  feed: { flex: 1, backgroundColor: palette.black, overflow: 'hidden' },
  lastPage: { flex: 1, justifyContent: 'center' },
  white: { color: palette.white },

  engagement: { position: 'absolute', right: s(16), bottom: vs(180), alignItems: 'center' },
  count: { color: palette.white, minHeight: vs(16) },
  share: { marginTop: vs(30) },
  burst: { position: 'absolute', top: -vs(15), pointerEvents: 'none' },

  rail: { position: 'absolute', left: 0, right: 0, bottom: vs(8), gap: vs(10) },
  railHeader: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: s(16),
  },
  viewAll: { paddingVertical: vs(4), paddingHorizontal: s(8), borderWidth: 0.5 },
  tiles: { minHeight: vs(20), paddingHorizontal: s(16), gap: tileGap },
  tile: { flexDirection: 'row', alignItems: 'center', backgroundColor: palette.transparent55 },
  productTile: { width: railInterval - tileGap, padding: s(6), gap: s(8) },
  productText: { width: s(174), gap: vs(2), alignItems: 'flex-start' },
  lastTile: { width: s(56), justifyContent: 'center' },

  shimmer: { flex: 1, paddingTop: headerTop, paddingBottom: vs(24), paddingHorizontal: s(16), gap: vs(12) },
  shimmerRow: { flexDirection: 'row', justifyContent: 'space-between' },
  shimmerHeader: { flex: 1 },
}));
