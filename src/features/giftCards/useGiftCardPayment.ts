import { Keyboard } from 'react-native';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { closeScreens, navigate } from '#/core/navigation';
import { type TaskTools, useAppStore } from '#/core/store';
import { navigationRoutes as routes } from '#/core/vocabulary';
import { checkoutTexts } from '#/features/checkout/checkoutTexts';
import { type GatewayChoice, openGatewayCheckout, savesCard } from '#/features/checkout/gatewayChoices';
import { resetCardRefetch } from '#/features/checkout/newOrderSlice';
import { PaymentAttempt, type PaymentStatus } from '#/features/checkout/paymentAttempt';
import { useFailureSheet } from '#/features/checkout/useFailureSheet';
import { logFailure } from '#/net';
import { showAlert } from '#/platform/showAlert';
import { giftCardApi } from './giftCardApi';
import { setGiftCardSuccessResponse, setRazorpayOrderId } from './giftCardSlice';
import { giftCardTexts } from './giftCardTexts';
import type { GiftCardConfirmation } from './types';

/** `amount` is in rupees. */
type Order = { order_id: string; amount: number };

const paymentPages = [routes.GiftCardPaymentPage, routes.GiftCardPaymentPendingPage];

const announceCard = () => showAlert(giftCardTexts.issued, giftCardTexts.latePaid);

/** Each wait is half as long again as the one before: 4.5 s, 6.75 s and so on, up to 30 s. */
export function lengtheningDelay() {
  let interval = 3000;
  return () => {
    interval = Math.min(interval * 1.5, 30_000);
    return interval;
  };
}

/** Runs one attempt to pay for the card, and takes the shopper where its verdict leads. */
async function payGiftCard(
  { dispatch, getState }: TaskTools,
  order: Order,
  choice: GatewayChoice,
  onRefused: (error: unknown) => void,
) {
  const { global, login } = getState();
  const isSameSession = () => getState().global.sessionId === global.sessionId;
  const { payment_name, vpa = null } = choice;
  let decision: GiftCardConfirmation | undefined;

  async function confirm(): Promise<PaymentStatus> {
    if (!isSameSession()) return 'undecided';
    try {
      const response = await giftCardApi.fetchGiftCardConfirmationStatus(
        { payload: { razorpay_order_id: order.order_id, payment_gateway: 'razorpay', vpa, payment_name } },
        login.loginAccessToken,
      );
      const { payment_status, final } = response;
      if (payment_status !== 'paid' && payment_status !== 'failed') return 'undecided';
      decision = response;
      return payment_status === 'failed' && final ? 'closed' : payment_status;
    } catch (error) {
      logFailure('Payment status check failed:', error);
      return 'undecided';
    }
  }

  const verdict = await PaymentAttempt.run({
    isPolled: true,
    handOver: () => openGatewayCheckout(choice, { ...order, contact: login.customersData.phone?.slice(-10) }),
    confirm,
    pollDelay: lengtheningDelay(),
    unconfirmedAdvice: giftCardTexts.unconfirmedAdvice,
    openPendingPage: () => isSameSession() && navigate(routes.GiftCardPaymentPendingPage),
    onLatePaid: announceCard,
  });
  if (verdict.kind === 'abandoned') return;
  if (!isSameSession()) {
    if (verdict.kind === 'unconfirmed') showAlert(checkoutTexts.unconfirmed, giftCardTexts.loggedOutAdvice);
    return;
  }
  if (verdict.kind === 'refused') {
    onRefused(verdict.error);
    return closeScreens([routes.GiftCardPaymentPendingPage]);
  }

  // Any other verdict ends the order: its payment page closes and cannot be opened again.
  dispatch(setRazorpayOrderId(''));
  if (verdict.kind === 'paid') {
    const card = decision?.gift_card_details;
    const purchasePages = [routes.GiftCardBuyPage, ...paymentPages];
    if (!card) {
      closeScreens(purchasePages);
      return announceCard();
    }
    dispatch(setGiftCardSuccessResponse(card));
    return closeScreens(purchasePages, { name: routes.GiftCardSuccessPage });
  }
  closeScreens(paymentPages);
  if (verdict.kind === 'closed') showAlert(checkoutTexts.closed, decision?.message);
  else if (verdict.kind === 'failed') showAlert(checkoutTexts.paymentFailed, decision?.message);
  else showAlert(checkoutTexts.unconfirmed, giftCardTexts.unconfirmedAdvice);
}

/** What the payment page's controls do. At most one attempt is under way at a time. */
export function useGiftCardPayment(order: Order) {
  const store = useAppStore();
  const { showFailure, ...failureSheet } = useFailureSheet((choice) => pay(choice));
  const [pay, isPaying] = useSingleFlight(async (choice: GatewayChoice): Promise<void> => {
    if (store.getState().giftCard.razorpayOrderId !== order.order_id) return;
    Keyboard.dismiss();
    failureSheet.closeFailure();
    if (savesCard(choice)) store.dispatch(resetCardRefetch());
    await payGiftCard(store, order, choice, (error) => showFailure(choice, error));
  });
  return { pay, isPaying, ...failureSheet };
}
