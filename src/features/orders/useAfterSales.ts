import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { dispatchAndWait, useAppStore } from '#/core/store';
import { callWalletDataOnProfile } from '#/features/cart/cartSlice';
import { callStreaksInfo } from '#/features/club/streaksInfoSlice';
import { fetchCouponItem } from '#/features/coupons/couponSlice';
import { fetchSizeInfo } from '#/features/product/pdpSlice';
import { isRefusal, refusalMessage } from '#/net';
import { showAlert } from '#/platform/showAlert';
import {
  ApplyExchange,
  ApplyReturn,
  cancelOrder,
  fetchOrderStatus,
  forgetOrderStatus,
} from './orderDetailsSlice';
import { statusQueryOf } from './orderLines';
import { selectFlattenedOrders } from './ordersSlice';
import type { ReturnRequest, StatusQuery } from './orderTypes';
import type { ReturnMode } from './returnRequest';
import type { OrderLine } from './useOrderLine';

export type PendingAction = { type: 'cancel' } | { type: ReturnMode; request: ReturnRequest };

const kinds = {
  cancel: { event: eventName.confirm_cancellation, noun: 'cancellation' },
  return: { event: eventName.confirm_return, noun: 'return' },
  exchange: { event: eventName.confirm_exchange, noun: 'exchange' },
};

/** Names the order, because the shopper can be elsewhere by now. */
function reportFailure(noun: string, orderNumber: string | number, error: unknown, retry: () => void) {
  const about = (text: string) => `Order ${orderNumber}: ${text}`;
  if (isRefusal(error)) {
    const reason = refusalMessage(error) ?? 'Please contact support.';
    return showAlert(`This ${noun} is not possible`, about(reason));
  }
  showAlert(`We could not confirm your ${noun}`, about('Please check your connection and try again.'), [
    { text: 'Not now', style: 'cancel' },
    { text: 'Try again', onPress: retry },
  ]);
}

/** Sends a confirmed cancellation, return or exchange. Returns the sender and whether a request is running. */
export function useAfterSales({ route, query, validate }: OrderLine) {
  const { dispatch, getState } = useAppStore();

  const requestOf = (action: PendingAction) => {
    if (action.type === 'cancel') return cancelOrder({ order_id: route.orderId });
    return action.type === 'return' ? ApplyReturn(action.request) : ApplyExchange(action.request);
  };

  function replaceStatus(changed: StatusQuery) {
    dispatch(forgetOrderStatus(changed));
    dispatch(fetchOrderStatus(changed));
  }

  function refresh(type: PendingAction['type']) {
    if (type === 'cancel') {
      const rows = selectFlattenedOrders(getState()).filter(({ id }) => String(id) === route.orderId);
      for (const row of rows) replaceStatus(statusQueryOf(row));
      // The coupon of a first order holds again.
      dispatch(fetchCouponItem({ jwtToken: getState().login.loginAccessToken }));
    } else {
      replaceStatus(query);
    }
    // Also for the line's next screen, if this one was closed meanwhile.
    validate();
    if (type === 'exchange' && route.productId) dispatch(fetchSizeInfo(route.productId));
    dispatch(callWalletDataOnProfile(true));
    dispatch(callStreaksInfo(true));
  }

  const [confirmAction, isSending] = useSingleFlight(async (action: PendingAction): Promise<void> => {
    const { event, noun } = kinds[action.type];
    addFirebaseEvent(event);
    const { sessionId } = getState().global;
    const outcome = await dispatchAndWait(dispatch, requestOf(action));
    if (outcome.status === 'dropped') return;
    // Also after a failure: a request that timed out may have been carried out.
    refresh(action.type);
    if (outcome.status === 'failure') {
      reportFailure(noun, route.orderNumber, outcome.error, () => {
        if (getState().global.sessionId === sessionId) confirmAction(action);
      });
    }
  });
  return [confirmAction, isSending] as const;
}
