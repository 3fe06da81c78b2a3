import { useEffect, useRef } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { useAppSelector, useAppStore } from '#/core/store';
import { showAlert } from '#/platform/showAlert';
import { postProductRequest } from '../pdpSlice';
import type { ProductRequest } from '../types';

/**
 * Sends a notify-me request. Calls `onAccepted` on success and shows the error itself on failure. The store tracks
 * only one request at a time, across all callers.
 */
export function useProductRequest(onAccepted: (request: ProductRequest, isNew: boolean) => void) {
  const store = useAppStore();
  const isLoading = useAppSelector((state) => state.pdp.requestLoading);
  const latest = useLatest(onAccepted);
  const sent = useRef<ProductRequest>(null);

  useEffect(() => {
    const request = sent.current;
    if (isLoading || !request) return;
    sent.current = null;
    const { postedProductRequest, alreadyRequested } = store.getState().pdp;
    if (postedProductRequest) latest.current(request, !alreadyRequested);
    else showAlert('That did not work', 'We could not note your request. Please try again.');
  }, [isLoading, latest, store]);

  return (request: ProductRequest) => {
    if (store.getState().pdp.requestLoading) return;
    sent.current = request;
    store.dispatch(postProductRequest(request));
  };
}
