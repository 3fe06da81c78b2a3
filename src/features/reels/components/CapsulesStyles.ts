/*
 * Holds the sizes and palette styles of a capsule card, whose fixed length adds up HEIGHT, the
 * product height and vs(96) for everything else on the card.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const HEIGHT = vs(550);
export const ProductDimensions = { height: vs(183), width: s(122) };
export const cardLength = HEIGHT + ProductDimensions.height + vs(96);

export const CapsulesStyles = paletteStyles((palette) => ({
  header: { alignSelf: 'center', alignItems: 'center', maxWidth: s(300), marginTop: vs(12) },
  description: { color: palette.descriptionText, textAlign: 'center' },
  card: { height: cardLength, paddingVertical: vs(14), gap: vs(8) },
  products: { paddingHorizontal: s(8), gap: s(8) },
}));
