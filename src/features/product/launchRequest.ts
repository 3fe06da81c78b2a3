import type { RootState } from '#/core/store';
import { displayWTWTimerInCart } from '#/core/utils/prices';
import { shopperContact } from '#/features/account/contact';
import type { ProductId, ProductRequest } from './types';

/** The product cannot be bought yet: its drop has not begun, or it is only announced. */
export const isLaunchingSoon = ({ wtw }: Pick<RootState, 'wtw'>, productId: ProductId) =>
  wtw.launchingSoonSkus2.includes(Number(productId)) ||
  displayWTWTimerInCart(wtw.launchingSoonSkus1, wtw.launchingSoonOfferDetails, productId);

/** Asks for a notification when the product launches. */
export const launchRequestOf = (
  state: RootState,
  productId: ProductId,
  productName: string,
): ProductRequest => ({
  product_name: productName,
  shopify_product_id: productId,
  variant_id: productId,
  size: 'M',
  ...shopperContact(state),
  request_type: 'launching_soon',
});
