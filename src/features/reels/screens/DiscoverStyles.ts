/*
 * Holds the styles used by both the feed and its mosaic, and the tile sizes the mosaic passes to
 * its cards. The tiles are fractions of the screen, and the gaps and the mosaic's width are
 * derived from them, so a change to one size carries through to the rest.
 */
import { paletteStyles, s, vs } from '#/core/theme';
import { screenHeight, screenWidth } from '#/core/vocabulary';
import { headerTop } from '../components/ReelsStyles';

const columnGap = vs(6);
const small = { width: 0.32 * screenWidth, height: 0.195 * screenHeight };
/**
 * A large tile is as wide as two small ones with the gap between them, so a large and a small
 * column fill the same width as three small ones. On a screen 800 high, small tiles are 156 high
 * and large ones 320, which leaves a rowGap of 8.
 */
export const tileSizes = { small, large: { width: 2 * small.width + columnGap, height: 0.4 * screenHeight } };

/** What two small tiles leave of a large one's height, so that the rows line up. */
const rowGap = tileSizes.large.height - 2 * small.height;
/**
 * The icon's negative margins are half of this, which moves its centre onto the 50% point.
 */
const soundSize = s(56);

export const DiscoverStyles = paletteStyles((palette) => ({
  container: { flex: 1, backgroundColor: palette.primaryBackground },
  centred: { justifyContent: 'center' },
  header: {
    position: 'absolute',
    top: headerTop,
    left: s(16),
    right: s(16),
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(12),
    pointerEvents: 'box-none',
  },
  title: { flex: 1, color: palette.white, textAlign: 'center', pointerEvents: 'none' },
  capsulesHeader: { marginTop: headerTop + vs(30) },
  sound: {
    top: '50%',
    left: '50%',
    width: soundSize,
    height: soundSize,
    marginTop: -soundSize / 2,
    marginLeft: -soundSize / 2,
    borderRadius: soundSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.transparent55,
  },

  // Grid
  gridTitles: { paddingTop: headerTop - vs(4), paddingBottom: vs(16), paddingHorizontal: s(44) },
  gridTitle: { textAlign: 'center' },
  gridDescription: { color: palette.descriptionText, textAlign: 'center' },
  mosaic: {
    alignSelf: 'center',
    width: 3 * small.width + 2 * columnGap,
    gap: rowGap,
    paddingBottom: rowGap,
  },
  row: { flexDirection: 'row', gap: columnGap },
  column: { gap: rowGap },
  spinner: { paddingVertical: vs(16) },
}));
