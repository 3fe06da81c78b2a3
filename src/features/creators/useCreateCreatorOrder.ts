/*
 * Turns the picked products into one order as soon as the calling screen mounts. The picks, the
 * gig application and the way of paying come from the store, and only the address comes from the
 * caller. The outcome then decides the navigation: the success page, the product grid for a new
 * choice, or merely closing the pending screen. Back navigation is held from before the request
 * until its result arrives.
 */
import { useEffect, useRef } from 'react';
import { closeScreens, navigationRef } from '#/core/navigation';
import { type RootState, type TaskTools, useAppStore } from '#/core/store';
import { roundOff } from '#/core/utils/prices';
import { isIos, navigationRoutes as routes } from '#/core/vocabulary';
import type { AddressId, DeliveryAddress } from '#/features/address/types';
import { callWalletDataOnProfile } from '#/features/cart/cartSlice';
import {
  generateOrderDetails,
  generateShopifyOrder,
  generateTransactions,
} from '#/features/checkout/generateOrder';
import { getCreatorStrings } from '#/features/creatorOnboarding/creatorRegistrationApi';
import {
  expireCreatorMetaData,
  setCreatorMetaData,
} from '#/features/creatorOnboarding/creatorRegistrationSlice';
import { isRefusal, logFailure, statusOf } from '#/net';
import { showAlert } from '#/platform/showAlert';
import { gigRefusal } from './adminRequest';
import { setPaymentSuccess, setRefetchGigs } from './creatorsSlice';
import { type CreatorOrderBody, GigPLPApi } from './gigsApi';
import type { GigPLPRoute } from './types';
import { useHoldScreen } from './useHoldScreen';

/** Safe to repeat: the service keeps one order for an application. */
const notConfirmed =
  'We could not confirm your order. Please check your connection and try again. You will not be charged twice.';

/**
 * Builds the request body from a single store snapshot. Nothing goes through the payment gateway,
 * so its amount is 0 and a balance covers the whole sum.
 */
function generateCreatorOrder(
  { creators, creatorRegistration }: RootState,
  addressId?: AddressId,
): CreatorOrderBody {
  const lines = creators.creatorProducts.map((line) => ({ line, price: line.selling_price }));
  const { orders, inventoryData } = generateShopifyOrder(lines);
  const amount = roundOff(lines.reduce((sum, { price }) => sum + price, 0));
  // One balance carries everything. Picks of 499 and 300 make 799: in coins mode coins_used is 799
  // and wallet_balance_used is 0, while in any other mode, or with none set, it is the reverse.
  const coins_used = creatorRegistration.creatorMetaData.payment_mode === 'coins' ? amount : 0;
  const wallet_balance_used = amount - coins_used;
  return {
    order_json: {
      os: isIos ? 'ios' : 'android',
      amount,
      currency: 'INR',
      payment_gateway_amount: 0,
      wallet_balance_used,
      coins_used,
      omni_items: inventoryData,
      order: generateOrderDetails({
        tags: ['QueltoCreators'],
        line_items: orders,
        addressId,
        transactions: generateTransactions(0, wallet_balance_used, coins_used),
      }),
    },
    gig_application_id: creators.currentGigApplicationId,
  };
}

async function placeOrder({ dispatch, getState }: TaskTools, addressId?: AddressId) {
  // The configuration says which balance pays.
  if (!getState().creatorRegistration.isMetaDataLoaded)
    dispatch(setCreatorMetaData(await getCreatorStrings()));
  // The state is read again after the dispatch above; a snapshot taken before it would lack the
  // payment mode just loaded.
  const state = getState();
  return GigPLPApi.createCreatorOrder(generateCreatorOrder(state, addressId), state.login.loginAccessToken);
}

/** Refusals about the address. Any other is about the products, their prices or the way of paying. */
const addressStatuses: unknown[] = [404, 422];

/** The grid opens anew, without picks and with the prices, sizes and way of paying that hold now. */
function pickAgain({ dispatch }: TaskTools) {
  dispatch(expireCreatorMetaData());
  // The route's params must be read before closeScreens changes the stack, so that the new grid
  // shows the same products.
  const params = navigationRef.getRootState()?.routes.find(({ name }) => name === routes.GigPLP)?.params;
  closeScreens([routes.GigPLP, routes.SavedAddress, routes.CreatorsPaymentPending], {
    name: routes.GigPLP,
    params: params as GigPLPRoute,
  });
}

/** Orders the picks once, keeps the calling screen open meanwhile, and then leads to the outcome. */
export function useCreateCreatorOrder({ defaultAddress }: { defaultAddress?: DeliveryAddress }) {
  const store = useAppStore();
  const holdScreen = useHoldScreen();
  // The effect depends on `defaultAddress`, so a new address object would run it again; this flag
  // keeps that from placing a second order.
  const hasStarted = useRef(false);

  useEffect(() => {
    if (hasStarted.current) return;
    hasStarted.current = true;
    const { dispatch, getState } = store;
    // Remembers who is ordering. If the session has changed by the time the response arrives,
    // finish neither touches the new session's state nor navigates.
    const { sessionId } = getState().global;
    const releaseBack = holdScreen();

    function finish(showOutcome: () => void) {
      // Comes before the session check, since the hold must end whichever way the order turns out.
      releaseBack();
      if (getState().global.sessionId !== sessionId) return;
      // Also after a failure: the order may exist although its response was lost.
      dispatch(setRefetchGigs());
      dispatch(callWalletDataOnProfile(true));
      showOutcome();
    }

    placeOrder(store, defaultAddress?.id).then(
      ({ order_number }) =>
        finish(() => {
          dispatch(setPaymentSuccess(true));
          closeScreens([routes.GigPLP, routes.SavedAddress, routes.CreatorsPaymentPending], {
            name: routes.CreatorsPaymentSuccessPage,
            params: { orderNumber: order_number },
          });
        }),
      (error) => {
        logFailure('gig order', error);
        finish(() => {
          // A refusal with status 409, say, reopens the grid, while 404 or 422 closes only the
          // pending screen, so that the address can be changed. An error that is no refusal, such
          // as a lost connection, also closes just that screen and keeps the picks for another
          // try.
          if (isRefusal(error) && !addressStatuses.includes(statusOf(error))) pickAgain(store);
          else closeScreens([routes.CreatorsPaymentPending]);
          showAlert('Error', gigRefusal(error) ?? notConfirmed);
        });
      },
    );
  }, [store, holdScreen, defaultAddress]);
}
