/*
 * Builds a buy link from the product's slug and hands it with a fixed message to the share sheet,
 * logging a thrown error instead of passing it on.
 */
import { addFirebaseEvent, eventName, recordLog } from '#/core/analytics';
import { generateProductSlug } from '#/features/links/productSlug';
import { webHosts } from '#/net/settings';
import { shareText } from '#/platform/share';
import type { ProductDetailRecord } from './types';

const praise =
  'Found the perfect style on QUELTO! 👌 You need to see this! #FashionFinds #MadeinIndiafortheWorld ';

/** Shares a link to the product page. */
export async function onPressShare({
  shopify_product_type,
  handle,
  shopify_product_id,
}: ProductDetailRecord) {
  recordLog('PDP', 'on click share icon');
  // The slug follows the host directly, so it must start with a slash; a null handle goes in as an
  // empty string.
  const path = generateProductSlug(shopify_product_type, handle ?? '', shopify_product_id);
  try {
    const isShared = await shareText(`${praise}https://${webHosts[0]}${path}/buy`);
    // The event counts completed shares only, so a falsy result records nothing.
    if (isShared) addFirebaseEvent(eventName.PDP_PRODUCT_SHARE);
  } catch (error) {
    recordLog('PDP', error);
  }
}
