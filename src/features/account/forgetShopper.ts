import { setLocalStorageItem, updateLocalStorageItem } from '#/core/storage';
import { keysOfAsyncStorage as keys } from '#/core/vocabulary';
import { forgetSavedAddressPlace } from '#/features/delivery/storedPlace';

const shopperRecords = [
  keys.streaks,
  keys.lastOrderData,
  keys.queltoX,
  keys.searchResults,
  keys.luckySizes,
  keys.payment,
];

/** Lets the next sign-in introduce its customer to CleverTap again. */
const handleUserLogout = () => updateLocalStorageItem(keys.app, keys.userLoginInfo, null);

/** Removes the shopper's traces from local storage. All writes are queued at once, ahead of any later read. */
export function forgetShopper() {
  forgetSavedAddressPlace();
  handleUserLogout();
  for (const key of shopperRecords) setLocalStorageItem(key, null);
}
