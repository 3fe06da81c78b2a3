import { navigate } from '#/core/navigation';
import { dispatchAndWait, type TaskTools } from '#/core/store';
import { navigationRoutes, stringConstants } from '#/core/vocabulary';
import { refreshPurchase } from '#/features/cart/refreshPurchase';
import { fetchCouponItem } from '#/features/coupons/couponSlice';
import { showAlert } from '#/platform/showAlert';
import { PaymentClosed } from './checkoutApi';
import { closePendingPage, isPendingInFront, openThankYou, returnToBag } from './checkoutNavigation';
import { checkoutTexts } from './checkoutTexts';
import type { Initiation } from './initiation';
import {
  fetchOrderConfirmationStatus,
  fetchOrderConfirmationStatusSuccessNew,
  isPlaced,
  restoreInitiation,
  setIsPaying,
} from './newOrderSlice';
import { PaymentAttempt, type PaymentStatus } from './paymentAttempt';
import type { PaymentGateway } from './types';

type OrderPayment = {
  payment_gateway: PaymentGateway;
  payment_name?: string;
  vpa?: string;
  providerPage?: string | null;
  /** Resolves to what the confirmation needs once the payment is accepted; rejects when it is refused. */
  handOver?: () => Promise<Partial<Confirmable>> | Promise<void>;
  /** Reports a rejected hand-over. The pending page is still open unless the shopper has left it. */
  onRefused?: (error: unknown) => void;
} & Partial<Confirmable>;

type Confirmable = { initiation: Initiation; simpl_token: string | null };

const pollInterval = 3000;
const instalmentGateways: PaymentGateway[] = ['simpl-pay-in-3', 'snapmint'];
const polledGateways: PaymentGateway[] = ['razorpay', ...instalmentGateways];

/** Runs one attempt to pay for the bag's order, and takes the shopper where its verdict leads. */
export async function payOrder(store: TaskTools, payment: OrderPayment) {
  const { payment_gateway, payment_name, vpa = null, providerPage } = payment;
  const { sessionId } = store.getState().global;
  const isSameSession = () => store.getState().global.sessionId === sessionId;
  let known: Partial<Confirmable> = payment;
  let reason: string | undefined;

  async function confirm(): Promise<PaymentStatus> {
    const { initiation, simpl_token = null } = known;
    if (!initiation || !isSameSession()) return 'undecided';
    const outcome = await dispatchAndWait(
      store.dispatch,
      fetchOrderConfirmationStatus({
        razorpay_order_id: initiation.order_id,
        simpl_token,
        payment_gateway,
        vpa,
        payment_name,
        ...initiation.delivery,
      }),
    );
    const action = outcome.status === 'success' && outcome.action;
    if (!fetchOrderConfirmationStatusSuccessNew.match(action)) return 'undecided';
    const { confirmation } = action.payload;
    if (isPlaced(confirmation)) return 'paid';
    reason = confirmation.message;
    if (confirmation.payment_status !== 'failed') return 'undecided';
    return confirmation.final ? 'closed' : 'failed';
  }

  store.dispatch(setIsPaying(true));
  const verdict = await PaymentAttempt.run({
    isPolled: polledGateways.includes(payment_gateway),
    providerPage,
    async handOver() {
      known = { ...known, ...(await payment.handOver?.()) };
    },
    confirm,
    pollDelay: () => pollInterval,
    unconfirmedAdvice: checkoutTexts.unconfirmedAdvice,
    openPendingPage: () => isSameSession() && navigate(navigationRoutes.PaymentPending),
    onLatePaid() {
      refreshPurchase(store);
      // A first order's coupon no longer holds.
      store.dispatch(fetchCouponItem({ jwtToken: store.getState().login.loginAccessToken }));
      showAlert(stringConstants.orderLocked, checkoutTexts.latePaid);
    },
  });
  // After "paid", `completePurchase` ends the pause. An earlier attempt may still be running.
  if (verdict.kind !== 'paid') store.dispatch(setIsPaying(!!PaymentAttempt.running));
  if (!isSameSession()) {
    if (verdict.kind === 'unconfirmed') showAlert(checkoutTexts.unconfirmed, checkoutTexts.loggedOutAdvice);
    return;
  }

  switch (verdict.kind) {
    case 'paid':
      if (known.initiation) store.dispatch(restoreInitiation(known.initiation));
      return openThankYou();
    case 'refused':
      if (verdict.error instanceof PaymentClosed) return leaveClosedPayment(store, verdict.error.message);
      return payment.onRefused?.(verdict.error);
    case 'unconfirmed':
      // Never back to the payment page: a second payment there could charge twice.
      returnToBag();
      refreshPurchase(store);
      return showAlert(checkoutTexts.unconfirmed, checkoutTexts.unconfirmedAdvice);
    case 'closed':
      return leaveClosedPayment(store, reason);
    case 'failed':
      refreshPurchase(store);
      if (instalmentGateways.includes(payment_gateway)) return failInstalments(reason);
      return showAlert(checkoutTexts.paymentFailed, reason, [{ text: 'OK', onPress: closePendingPage }]);
  }
}

function leaveClosedPayment(store: TaskTools, reason?: string) {
  returnToBag();
  refreshPurchase(store);
  showAlert(checkoutTexts.closed, reason || checkoutTexts.bagChanged);
}

export function failInstalments(reason?: string) {
  if (isPendingInFront()) returnToBag();
  showAlert(checkoutTexts.paymentFailed, reason);
}
