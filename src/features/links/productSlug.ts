/** The product's web shop path. A share link adds the shop's origin before it and "/buy" after it. */
export function generateProductSlug(productType: string, handle: string, productId: string | number) {
  const type = productType
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');
  return `/men-${type}/${handle}/${productId}`;
}
