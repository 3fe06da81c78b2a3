import { renew, type TaskTools } from '#/core/store';
import { fetchSizeInfo, setSizeInfo } from './pdpSlice';
import type { ProductId } from './types';

/** Asks for a product's sizes again if they are old. Meanwhile the size sheet keeps those of `shownId`. */
export function renewSizes(store: TaskTools, productId: ProductId, shownId = productId) {
  renew(store, [fetchSizeInfo(productId)]);
  const shown = store.getState().pdp.sizeInfoData[shownId];
  if (shown) store.dispatch(setSizeInfo(shown));
}
