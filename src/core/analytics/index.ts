export { recordLog } from './crashLog';
export { eventName } from './eventNames';
export { facebookEventName, screenName } from './names';
export {
  addClevertapEvent,
  addFirebaseEvent,
  addFirebaseScreen,
  callCleverTap,
  logFacebookEvent,
  logFacebookPurchase,
  type PurchaseConversion,
  trackPurchaseEvent,
} from './receivers';
