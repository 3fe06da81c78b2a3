import type { RootState } from '#/core/store';
import { shopperContact } from '#/features/account/contact';
import { postProductRequest } from './pdpSlice';
import type { ProductId } from './types';

/** Requests a notification for when a product of the upcoming drop launches. */
export const postLaunchRequest = (state: RootState, productId: ProductId, productName: string) =>
  postProductRequest({
    product_name: productName,
    shopify_product_id: productId,
    variant_id: productId,
    size: 'M',
    ...shopperContact(state),
    request_type: 'launching_soon',
  });
