import {
  addFirebaseEvent,
  addFirebaseScreen,
  callCleverTap,
  eventName,
  logFacebookPurchase,
  screenName,
  trackPurchaseEvent,
} from '#/core/analytics';
import type { RootState, TaskTools } from '#/core/store';
import { calculateXCoins, roundOff } from '#/core/utils/prices';
import { isIos } from '#/core/vocabulary';
import { resetSetRegistered } from '#/features/account/loginSlice';
import {
  callWalletDataOnProfile,
  deleteCartItem,
  fetchWalletBalance,
  resetWallet,
  setCartItems,
} from '#/features/cart/cartSlice';
import { selectCartTotals } from '#/features/cart/prices';
import { callStreaksInfo, fetchStreaksInfo } from '#/features/club/streaksInfoSlice';
import { fetchCouponItem, setAppliedCouponDetails } from '#/features/coupons/couponSlice';
import { appVersion } from '#/platform/deviceInfo';
import { resetInitiateStates, setIsPaying } from './newOrderSlice';
import { resetUserFeedback } from './userFeedbackSlice';

/** The order that was just placed. Read it before `completePurchase`, which clears what it is read from. */
export function readPurchase(state: RootState) {
  const { cart, newOrder, login } = state;
  const { is_eligible, is_active, cashback_percentage } = cart.xEligibility;
  const ordered = newOrder.initiation?.lineItems.map((line) => line.variant_id) ?? [];
  const lines = cart.cartProductList.filter((line) => ordered.includes(line.product_variant_id));
  const orderedBag = { ...state, cart: { ...cart, cartProductList: lines } };
  const { payable, discountValue, couponTotal, appliedXCoins } = selectCartTotals(orderedBag);
  return {
    confirmation: newOrder.orderConfirmationStatus,
    orderId: newOrder.order_numbers.at(0),
    paymentOrderId: newOrder.initiation?.order_id,
    lines,
    grandTotal: newOrder.initiation?.amount ?? 0,
    isMember: is_eligible && is_active,
    isClubActive: is_active,
    /** What the order earns a member. */
    coins: calculateXCoins(Math.max(roundOff(payable - couponTotal), 0), cashback_percentage ?? undefined),
    amountSaved: roundOff(discountValue + couponTotal + appliedXCoins),
    phone: login.customersData?.phone?.slice(-10) ?? '',
  };
}

export type Purchase = ReturnType<typeof readPurchase>;

function reportPurchase({ lines, grandTotal, coins, ...purchase }: Purchase, jwtToken: string) {
  // The services may create the order a moment after the payment.
  const orderId = purchase.orderId ?? purchase.paymentOrderId;
  const contentIds = JSON.stringify(lines.map((line) => String(line.product_id)));
  const items = lines.map((line) => ({
    product_id: line.product_id,
    quantity: line.quantity,
    product_name: line.title ?? '',
    selling_price: line.selling_price ?? 0,
    item_revenue: line.selling_price,
    product_type: line.shopify_product_type,
  }));
  const charge = { transaction_id: orderId, value: grandTotal, currency: 'INR' };

  logFacebookPurchase(grandTotal, 'INR', {
    fb_order_number: orderId,
    fb_order_name: orderId,
    fb_raw_order_id: orderId,
    fb_sub_total: grandTotal,
    sub_total: grandTotal,
    _valueToSum: grandTotal,
    fb_content_type: 'product',
    fb_content_id: contentIds,
    event_id: String(orderId),
  });
  trackPurchaseEvent(
    {
      actionSource: 'app',
      eventId: String(orderId),
      eventName: 'Purchase',
      productId: contentIds,
      quantity: lines.length,
      currency: 'INR',
      value: grandTotal,
      extinfo_version: isIos ? 'i2' : 'a2',
      app_data: {
        app_version: appVersion,
        application_tracking_enabled: true,
        advertiser_tracking_enabled: true,
        extinfo: [appVersion, isIos ? 'ios' : 'android'],
      },
      x_info: {
        is_active: purchase.isClubActive,
        phone: purchase.phone,
        x_coins: coins,
        amount_saved: purchase.amountSaved,
      },
    },
    jwtToken,
  );
  addFirebaseEvent(eventName.Purchase, { ...charge, items });
  const charged = purchase.isMember ? { ...charge, points_on_the_way: coins } : charge;
  callCleverTap((kit) => kit.recordChargedEvent(charged, items));
  addFirebaseScreen(screenName.Thank_You_Page);
}

/** Clears what the order used up and reports it. Ends the initiation, so that a second call does nothing. */
export function completePurchase(purchase: Purchase, { dispatch, getState }: TaskTools) {
  const { newOrder, cart, login } = getState();
  if (!newOrder.initiation) return;
  const jwtToken = login.loginAccessToken;
  const params = purchase.lines.map(({ product_variant_id, quantity }) => ({
    type: 'cart' as const,
    product_variant_id,
    quantity,
  }));
  const isOrdered = (variantId: number) => params.some((line) => line.product_variant_id === variantId);

  dispatch(resetSetRegistered());
  dispatch(resetInitiateStates());
  dispatch(setIsPaying(false));
  dispatch(resetUserFeedback());
  dispatch(setAppliedCouponDetails({ code: '' }));
  if (params.length) dispatch(deleteCartItem({ params, jwtToken }));
  dispatch(setCartItems(cart.cartProductList.filter((line) => !isOrdered(line.product_variant_id))));
  dispatch(resetWallet());
  dispatch(callWalletDataOnProfile(true));
  // Coins, the gift, the club's progress and the coupons have changed too, and every screen may show them.
  dispatch(fetchWalletBalance({ jwtToken }));
  dispatch(callStreaksInfo(true));
  dispatch(fetchStreaksInfo({ jwtToken }));
  dispatch(fetchCouponItem({ jwtToken }));
  reportPurchase(purchase, jwtToken);
}
