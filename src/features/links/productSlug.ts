/** Where the web shop shows a product; the link that is shared has the shop's address before it and "/buy" behind. */
export function generateProductSlug(productType: string, handle: string, productId: string | number) {
  const type = productType
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');
  return `/men-${type}/${handle}/${productId}`;
}
