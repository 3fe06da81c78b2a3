import { useNavigation } from '@react-navigation/native';
import { shallowEqual } from 'react-redux';
import { getRouteName, goBack, navigate, onScreenFocus } from '#/core/navigation';
import { dispatchAndWait, isOld, type Outcome, useAppStore } from '#/core/store';
import { waitFor } from '#/core/utils/waitFor';
import { navigationRoutes as routes, stringConstants } from '#/core/vocabulary';
import { changeBag } from '#/features/cart/bagChanges';
import {
  balanceRefused,
  fetchWalletBalance,
  setIsQuickComSelected,
  setShowOOSErrorToast,
} from '#/features/cart/cartSlice';
import { selectHasGoods } from '#/features/cart/lines';
import { selectCartTotals } from '#/features/cart/prices';
import { refreshPurchase } from '#/features/cart/refreshPurchase';
import { hasBagGrown, isCoverUnseen, rememberBag } from '#/features/cart/seenBag';
import { isRefusal, refusalMessage } from '#/net';
import { showAlert } from '#/platform/showAlert';
import { refusalCode } from './checkoutApi';
import { closePendingPage, replaceByPayment, returnToBag, showGrownBag } from './checkoutNavigation';
import { checkoutTexts } from './checkoutTexts';
import {
  fetchInitiatePayment,
  fetchInitiatePaymentOutOfStock,
  fetchPaymentInfo,
  resetInitiateStates,
} from './newOrderSlice';
import { payOrder } from './payOrder';
import type { InitiateRefusal } from './types';
import type { OrderPress } from './useOrderPress';
import { reportSoldOut } from './usePrePaymentChecks';

type Options = {
  /** The step of checkout that calls, if it is not the bag. */
  fromScreen?: 'SavedAddress' | 'Shipping';
  /**
   * The press is on "Pay", with the address beside it. No other one places an order that wallet and coins cover, since no
   * payment page follows. Nor does this one until the bag, or a message, has shown that they do.
   */
  placesOrder?: boolean;
  /** Runs before the order is started, and resolves to whether it may be. */
  prepare?: (press: OrderPress) => Promise<boolean>;
  /** The services refused the order, so what the page shows may be old. */
  onRefused?: () => void;
};

/**
 * Leads on from a checked address: to the shipping page, or to the payment of the order, which it initiates. For the
 * footer of the bag and the shipping page, and for the address step.
 * Every return to the calling screen forgets the last initiation.
 */
export function useCheckoutStart({ fromScreen, placesOrder, prepare, onRefused }: Options = {}) {
  const store = useAppStore();
  const { dispatch, getState } = store;
  const navigation = useNavigation();
  const isAddressStep = fromScreen === 'SavedAddress';
  onScreenFocus(() => {
    dispatch(resetInitiateStates());
    const jwtToken = getState().login.loginAccessToken;
    if (jwtToken) dispatch(fetchPaymentInfo({ jwtToken }));
    return undefined;
  });

  const walletRequest = () => fetchWalletBalance({ jwtToken: getState().login.loginAccessToken });

  const isBalanceLost = () => isOld(store, walletRequest()) || getState().cart.isXEligibilityLoading;

  /** Wallet and coins pay for everything, so no payment page will say what is taken. */
  const isCovered = () => selectCartTotals(getState()).grandTotal === 0;

  /**
   * For the shipping page, since a return to the bag would forget the chosen delivery: tells what wallet and coins will pay
   * if they cover the order only since the bag was seen. The next press then places it.
   */
  function tellCover() {
    const isNews = isCovered() && isCoverUnseen(store) && !hasBagGrown(store) && selectHasGoods(getState());
    if (fromScreen !== 'Shipping' || !isNews || !navigation.isFocused()) return false;
    rememberBag(store);
    const { walletDiscount, appliedXCoins } = selectCartTotals(getState());
    showAlert(checkoutTexts.covered(walletDiscount + appliedXCoins), checkoutTexts.payAgain);
    return true;
  }

  /**
   * The next press waits for it. A bag that was paid for on another device leaves nothing to check out: its own page says
   * so. One that has grown, or that the wallet now pays for, must be seen before the next press.
   */
  async function refreshBag(code?: InitiateRefusal['code']) {
    const { grandTotal } = selectCartTotals(getState());
    await changeBag(store, async () => {
      await waitFor(refreshPurchase(store), 10);
      if (code === 'wallet_changed' || code === 'coins_changed' || code === 'benefits_missing') {
        const isLost = isBalanceLost();
        const isSame = selectCartTotals(getState()).grandTotal === grandTotal;
        // A renewed balance is judged anew. One that stays as it is would be refused for ever.
        if (isLost || isSame) dispatch(balanceRefused({ code, isLost }));
      }
      // Fails a press that has waited for this: the message came after it.
      return !tellCover();
    });
    const isEmpty = !getState().cart.cartProductList.length;
    const isUnseen = hasBagGrown(store) || (isCovered() && isCoverUnseen(store));
    if (navigation.isFocused() && (isEmpty || isUnseen)) returnToBag();
  }

  function reportProblem(outcome: Outcome) {
    if (outcome.status === 'dropped') return;
    if (outcome.status === 'success') {
      if (!fetchInitiatePaymentOutOfStock.match(outcome.action)) return;
      reportSoldOut(store, outcome.action.payload.outOfStockItems);
      if (isAddressStep && getRouteName() === fromScreen) goBack();
    } else if (refusalCode(outcome.error) === 'unserviceable_pincode') {
      showAlert(stringConstants.CheckoutPinServicableError);
      if (!isAddressStep) navigate(routes.SavedAddress);
    } else if (isRefusal(outcome.error)) {
      refreshBag(refusalCode(outcome.error));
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

  async function startCheckout(press: OrderPress): Promise<void> {
    // The lines decide on the next step, too. A change that fails has its own words.
    if (!(await press.bagChanged()) || !press.goesOn()) return;
    if (!selectHasGoods(getState())) return returnToBag();
    const { hasOOSProducts, hasQuickComProducts } = selectCartTotals(getState());
    if (hasOOSProducts) {
      dispatch(setShowOOSErrorToast(true));
      if (isAddressStep) goBack();
      return;
    }
    if (hasQuickComProducts && fromScreen !== 'Shipping') {
      // After a sign-in. The shipping page does not name the wallet.
      return isAddressStep && isCoverUnseen(store) ? returnToBag() : navigate(routes.Shipping);
    }
    if (prepare && !(await prepare(press))) return;
    const isBalanceConfirmed = getState().cart.wasBalanceRefused;
    // One lost response is no outage.
    if (isBalanceConfirmed && isBalanceLost()) await waitFor(dispatchAndWait(dispatch, walletRequest()), 5);
    const address = press.address();
    if (!address) return;

    // A change of address can leave the choice of quick delivery without any line that it applies to.
    if (!selectCartTotals(getState()).hasQuickComProducts) dispatch(setIsQuickComSelected(null));
    if (isCovered()) {
      if (!placesOrder) return returnToBag();
      // Quick delivery can have become dearer or impossible during the press, and the address can have moved.
      const isMoved = fromScreen === 'Shipping' && getState().global.pinCode !== press.shown.pincode;
      if (isMoved || selectCartTotals(getState()).shippingFee !== press.shown.fee)
        return showAlert(checkoutTexts.notStarted, checkoutTexts.deliveryChanged);
      if (isCoverUnseen(store)) {
        if (!tellCover()) showGrownBag();
        return;
      }
    }
    const pincode = (!isAddressStep && getState().global.pinCode) || address.zip;
    const { unitsByVariant } = getState().cart;
    const initiating = dispatchAndWait(
      dispatch,
      fetchInitiatePayment({ address, pincode, isBalanceConfirmed }),
    );
    const { initiateQuery } = getState().newOrder;
    // Not awaited: it goes on while its own page is open.
    if (isCovered()) return void payFromBalance(initiating);

    const outcome = await initiating;
    // The bag stays editable during the request.
    if (!(await press.bagChanged()) || !press.goesOn()) return;
    const { initiation, initiateQuery: newestQuery } = getState().newOrder;
    // A look at another step of checkout has dropped the initiation.
    if (newestQuery !== initiateQuery) return startCheckout(press);
    if (!initiation) return reportProblem(outcome);
    const isSameBag = shallowEqual(getState().cart.unitsByVariant, unitsByVariant);
    if (!isSameBag || initiation.amount !== selectCartTotals(getState()).grandTotal) {
      refreshBag();
      return showAlert(checkoutTexts.notStarted, checkoutTexts.bagChanged);
    }
    if (isAddressStep) replaceByPayment();
    else navigate(routes.Payment);
  }

  return startCheckout;
}
