import { paletteStyles, s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

const side = s(16);
const footerHeight = vs(54);

export const PDPStyles = paletteStyles((palette) => ({
  page: { flex: 1, backgroundColor: palette.primaryBackground },
  content: { paddingBottom: vs(16) },

  // Title, rating and price
  title: { paddingHorizontal: side, paddingTop: vs(14), gap: vs(4) },
  titleRow: { flexDirection: 'row', justifyContent: 'space-between', gap: s(8) },
  price: { marginVertical: 0, alignSelf: 'flex-start' },
  titleText: { maxWidth: screenWidth - s(115), flexShrink: 1 },
  rating: { flexDirection: 'row', alignItems: 'center', gap: s(4), minHeight: 44, alignSelf: 'flex-start' },

  // Club
  club: {
    flexDirection: 'row',
    alignItems: 'center',
    height: vs(29),
    marginVertical: vs(8),
    backgroundColor: palette.pdpStripBackground,
    overflow: 'hidden',
  },
  clubLines: { flex: 1, width: 'auto', backgroundColor: palette.transparent },
  clubText: { color: palette.secondaryTabIcon, textTransform: 'none' },

  descriptionShimmers: { paddingHorizontal: side },

  // Footer
  // Below the list, not over it: at fractional pixel densities the rows showed through the seam at its lower edge.
  footer: {
    paddingHorizontal: side,
    paddingVertical: vs(8),
    backgroundColor: palette.primaryBackground,
  },
  toast: { position: 'absolute', left: 0, right: 0, top: -vs(60), height: vs(60) },
  footerButton: { height: footerHeight, paddingVertical: 0 },
  back: {
    position: 'absolute',
    left: 0,
    minWidth: 44,
    minHeight: 44,
    paddingHorizontal: side,
    paddingVertical: vs(12),
  },

  // Added-to-bag sheet
  added: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: side,
    paddingBottom: vs(12),
    gap: s(8),
  },
  checker: { marginHorizontal: side },
}));
