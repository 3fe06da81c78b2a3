/*
 * Measures and palette-dependent styles shared by the cart card, its image, the placeholder for a
 * missing product and the loading shimmer.
 */
import { ms, paletteStyles, s, vs } from '#/core/theme';

export const cardImage = { width: ms(96), height: ms(123) };
/**
 * Kept as a constant because the card's padding, the delete button's offset and the height below
 * must agree.
 */
const cardPadding = vs(8);
/**
 * Serves as the estimated row height of the bag's list; before scaling it is 123 + 2 * 8 = 139.
 * Details taller than the image make a real card higher.
 */
export const cardHeight = cardImage.height + 2 * cardPadding;

/**
 * The title's right margin leaves room for the absolutely placed delete button. The overlay lets
 * presses through to the image beneath it.
 */
export const CartCardStyles = paletteStyles((palette) => ({
  card: { flexDirection: 'row', gap: s(12), marginHorizontal: s(16), paddingVertical: cardPadding },
  noImage: { ...cardImage, backgroundColor: palette.secondaryBackground },
  overlay: {
    ...cardImage,
    position: 'absolute',
    zIndex: 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.transparent55,
    pointerEvents: 'none',
  },
  details: { flex: 1, gap: vs(3) },
  title: { marginRight: s(32) },
  muted: { color: palette.grey },
  accent: { color: palette.tertiaryColor },
  white: { color: palette.white },
  quantity: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', minHeight: 28 },
  exclusion: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: s(4) },
  tooltip: { marginTop: -s(22) },
  bottom: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: s(8),
    marginTop: 'auto',
  },
  price: { marginLeft: 'auto' },
  delete: { position: 'absolute', top: cardPadding, right: 0 },
}));
