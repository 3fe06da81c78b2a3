/** Height of the shop's product photos by their width, and the share of it that lies above the article. */
const [shape, spaceAbove] = [1.6, 0.07];

/**
 * The vertical position, in percent, of a product photo that covers a wider box: the visible part starts at the
 * article's upper edge, so that collars and waistbands are not cut off.
 */
export function productPhotoTop(width = 0, height = 0) {
  const hidden = width * shape - height;
  return hidden > 0 ? Math.min(50, (100 * spaceAbove * width * shape) / hidden) : 50;
}
