import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { watchScreen } from '#/core/navigation';
import { dispatchAndWait, useAppDispatch } from '#/core/store';
import { showAlert } from '#/platform/showAlert';
import { postProductRequest, postProductRequestSuccess } from '../pdpSlice';
import type { ProductRequest } from '../types';

/** Sends a notify-me request. Tells the outcome on the screen that asked, and calls `onAccepted` on success. */
export function useProductRequest(
  confirmation: string,
  onAccepted: (request: ProductRequest, isNew: boolean) => void,
) {
  const dispatch = useAppDispatch();
  return useSingleFlight(async (request: ProductRequest) => {
    const isThere = watchScreen();
    const outcome = await dispatchAndWait(dispatch, postProductRequest(request));
    if (outcome.status === 'failure' && isThere()) {
      showAlert('That did not work', 'We could not note your request. Please try again.');
    } else if (outcome.status === 'success' && postProductRequestSuccess.match(outcome.action)) {
      if (isThere()) showAlert(confirmation);
      onAccepted(request, !outcome.action.payload?.message);
    }
  });
}
