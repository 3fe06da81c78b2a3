/*
 * Sizes and palette-dependent styles for the add-ons rail, its deal row, the loading placeholders
 * and the gift wrap row.
 */
import { paletteStyles, s, vs } from '#/core/theme';

/**
 * Exported apart from the style sheet, so that a height or width can be used as a plain number
 * without a palette.
 */
export const AddOnsHeight = vs(156);
export const AddOnsWidth = vs(102);

/**
 * The 44 by 44 minimum of the gift wrap button is not scaled, so its touch area stays that large
 * on small screens too.
 */
export const AddOnsStyles = paletteStyles((palette) => ({
  rail: { paddingLeft: s(16), paddingRight: s(10) },
  deal: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(10),
    marginHorizontal: s(16),
    marginBottom: vs(12),
  },
  shimmerHeading: { alignSelf: 'center', marginTop: vs(20), marginBottom: vs(12) },
  shimmerRow: { flexDirection: 'row', gap: s(5), overflow: 'hidden' },
  shimmerTile: { gap: 6 },

  giftWrap: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(10),
    marginHorizontal: s(16),
    marginTop: vs(20),
    paddingHorizontal: s(12),
    backgroundColor: palette.sand,
  },
  giftWrapText: { flex: 1, paddingVertical: vs(8), color: palette.black },
  giftWrapButton: { minWidth: 44, minHeight: 44 },
}));
