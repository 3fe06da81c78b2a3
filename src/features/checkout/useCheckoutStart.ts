import { useNavigation } from '@react-navigation/native';
import { getRouteName, goBack, navigate, onScreenFocus } from '#/core/navigation';
import { dispatchAndWait, type Outcome, useAppSelector, useAppStore } from '#/core/store';
import { navigationRoutes as routes, stringConstants } from '#/core/vocabulary';
import type { DeliveryAddress } from '#/features/address/types';
import { setIsQuickComSelected } from '#/features/cart/cartSlice';
import { selectCartTotals } from '#/features/cart/prices';
import { refreshPurchase } from '#/features/cart/refreshPurchase';
import { isRefusal, refusalMessage } from '#/net';
import { showAlert } from '#/platform/showAlert';
import { isUnserviceablePincode } from './checkoutApi';
import { closePendingPage, replaceByPayment, returnToBag } from './checkoutNavigation';
import { checkoutTexts } from './checkoutTexts';
import {
  fetchInitiatePayment,
  fetchInitiatePaymentOutOfStock,
  fetchPaymentInfo,
  resetInitiateStates,
} from './newOrderSlice';
import { payOrder } from './payOrder';
import { reportSoldOut } from './usePrePaymentChecks';

/**
 * Initiates the order and leads on to its payment, for the bag's footer and for the address step (`fromScreen`).
 * Every return to the calling screen forgets the last initiation.
 */
export function useCheckoutStart(fromScreen?: 'SavedAddress', onRefused?: () => void) {
  const store = useAppStore();
  const { dispatch, getState } = store;
  const navigation = useNavigation();
  const isBusy = useAppSelector((state) => state.newOrder.paymentLoading);
  onScreenFocus(() => {
    dispatch(resetInitiateStates());
    const jwtToken = getState().login.loginAccessToken;
    if (jwtToken) dispatch(fetchPaymentInfo({ jwtToken }));
    return undefined;
  });

  /** A bag that was paid for on another device leaves nothing to check out: its own page says so. */
  async function refreshBag() {
    await refreshPurchase(store);
    if (navigation.isFocused() && !getState().cart.cartProductList.length) returnToBag();
  }

  function reportProblem(outcome: Outcome) {
    if (outcome.status === 'dropped') return;
    if (outcome.status === 'success') {
      if (!fetchInitiatePaymentOutOfStock.match(outcome.action)) return;
      reportSoldOut(store, outcome.action.payload.outOfStockItems);
      if (fromScreen && getRouteName() === fromScreen) goBack();
    } else if (isUnserviceablePincode(outcome.error)) {
      showAlert(stringConstants.CheckoutPinServicableError);
      if (!fromScreen) navigate(routes.SavedAddress);
    } else if (isRefusal(outcome.error)) {
      refreshBag();
      onRefused?.();
      showAlert(checkoutTexts.notStarted, refusalMessage(outcome.error) ?? checkoutTexts.bagChanged);
    } else {
      showAlert(checkoutTexts.notStarted, checkoutTexts.checkConnection);
    }
  }

  /** Wallet and coins cover the order, so the confirmation alone places it. */
  function payFromBalance(initiating: Promise<Outcome>) {
    const byWallet = selectCartTotals(getState()).walletDiscount > 0;
    return payOrder(store, {
      payment_gateway: byWallet ? 'wallet' : 'coins',
      payment_name: byWallet ? 'wallet' : undefined,
      async handOver() {
        await initiating;
        const { initiation } = getState().newOrder;
        if (initiation?.amount !== 0) throw new Error('The order was not initiated');
        return { initiation };
      },
      async onRefused() {
        closePendingPage();
        reportProblem(await initiating);
      },
    });
  }

  async function startCheckout(address: DeliveryAddress) {
    if (getState().newOrder.paymentLoading || !navigation.isFocused()) return;
    // A change of address can leave the choice of quick delivery without any line that it applies to.
    if (!selectCartTotals(getState()).hasQuickComProducts) dispatch(setIsQuickComSelected(null));
    const pincode = (!fromScreen && getState().global.pinCode) || address.zip;
    const initiating = dispatchAndWait(dispatch, fetchInitiatePayment({ address, pincode }));
    if (selectCartTotals(getState()).grandTotal === 0) return payFromBalance(initiating);

    const outcome = await initiating;
    if (!navigation.isFocused() || outcome.status === 'dropped') return;
    const { initiation } = getState().newOrder;
    if (!initiation) return reportProblem(outcome);
    // The bag stays editable during the request.
    if (initiation.amount !== selectCartTotals(getState()).grandTotal) {
      refreshBag();
      return showAlert(checkoutTexts.notStarted, checkoutTexts.bagChanged);
    }
    if (fromScreen) replaceByPayment();
    else navigate(routes.Payment);
  }

  return { startCheckout, isBusy };
}
