import { useCallback, useMemo } from 'react';
import { useAppSelector, useAppStore } from '#/core/store';
import { fetchInStoreRequest, isSameSearch } from '../pdpSlice';
import type { ProductId } from '../types';

/** Stores that have the product, for the shopper's current location. */
export function useStores(productId: ProductId) {
  const { dispatch, getState } = useAppStore();
  const lat = useAppSelector((state) => state.global.location?.lat);
  const lon = useAppSelector((state) => state.global.location?.lon);
  const pincode = useAppSelector((state) => state.global.pinCode) || undefined;
  const known = useAppSelector((state) => state.pdp.inStoreByProductId[productId]);
  const search = useMemo(() => ({ lat, lon, pincode }), [lat, lon, pincode]);

  /** Requests the stores unless they are loaded or loading. Retries after a failure. */
  const request = useCallback(() => {
    const entry = getState().pdp.inStoreByProductId[productId];
    const isAnswered = entry?.loading || (entry?.fetchedAt && !entry.error);
    if (isAnswered && isSameSearch(entry?.lastQuery, search)) return;
    dispatch(fetchInStoreRequest({ productId, ...search }));
  }, [dispatch, getState, productId, search]);

  return {
    /** Undefined while the cached result is for another location. */
    entry: known && isSameSearch(known.lastQuery, search) ? known : undefined,
    pincode,
    request,
  };
}
