import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { dispatchAndWait, useAppDispatch } from '#/core/store';
import { showAlert } from '#/platform/showAlert';
import { postProductRequest, postProductRequestSuccess } from '../pdpSlice';
import type { ProductRequest } from '../types';

/** Sends a notify-me request. Calls `onAccepted` on success and shows the error itself on failure. */
export function useProductRequest(onAccepted: (request: ProductRequest, isNew: boolean) => void) {
  const dispatch = useAppDispatch();
  return useSingleFlight(async (request: ProductRequest) => {
    const outcome = await dispatchAndWait(dispatch, postProductRequest(request));
    if (outcome.status === 'failure') {
      showAlert('That did not work', 'We could not note your request. Please try again.');
    } else if (outcome.status === 'success' && postProductRequestSuccess.match(outcome.action)) {
      onAccepted(request, !outcome.action.payload?.message);
    }
  });
}
