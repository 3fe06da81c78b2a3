import { useCallback, useMemo } from 'react';
import { useAppSelector, useAppStore } from '#/core/store';
import { fetchInStoreRequest, isSameSearch } from '../pdpSlice';
import type { ProductId } from '../types';

/** The stores that have a product, as seen from where the shopper is now. */
export function useStores(productId: ProductId) {
  const { dispatch, getState } = useAppStore();
  const lat = useAppSelector((state) => state.global.location?.lat);
  const lon = useAppSelector((state) => state.global.location?.lon);
  const pincode = useAppSelector((state) => state.global.pinCode) || undefined;
  const known = useAppSelector((state) => state.pdp.inStoreByProductId[productId]);
  const search = useMemo(() => ({ lat, lon, pincode }), [lat, lon, pincode]);

  /** Asks for them unless the answer is there or on its way. What failed is asked for again. */
  const request = useCallback(() => {
    const entry = getState().pdp.inStoreByProductId[productId];
    const isAnswered = entry?.loading || (entry?.fetchedAt && !entry.error);
    if (isAnswered && isSameSearch(entry?.lastQuery, search)) return;
    dispatch(fetchInStoreRequest({ productId, ...search }));
  }, [dispatch, getState, productId, search]);

  return {
    /** Nothing while what is known belongs to another place. */
    entry: known && isSameSearch(known.lastQuery, search) ? known : undefined,
    pincode,
    request,
  };
}
