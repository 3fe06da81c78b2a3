import {
  addClevertapEvent,
  addFirebaseEvent,
  addFirebaseScreen,
  eventName,
  facebookEventName,
  logFacebookEvent,
  screenName,
} from '#/core/analytics';

/** Reports the opening of a payment page. `value` and `discount` are rupees. */
export function logBeginCheckout(order: { quantity: number; value: number; discount: number }) {
  addFirebaseEvent(eventName.Begin_Checkout);
  logFacebookEvent(facebookEventName.Initiate_Checkout);
  addClevertapEvent(eventName.Begin_Checkout, order);
  addFirebaseScreen(screenName.Payment);
}
