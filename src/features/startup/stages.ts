/*
 * Provides the separate steps of startup, which take the store's tools and leave their order to
 * the caller. Some wait for the backend before they dispatch and can therefore reject, while
 * others dispatch at once from stored choices or remote config. Wrapping a step's promise in
 * attempt turns a rejection into a log entry, so awaiting it does not stop the steps after it.
 */
import { addFirebaseEvent, eventName } from '#/core/analytics';
import {
  setAddedToBagSuccessVariant,
  setAppStartState,
  setShowAppUpdateScreen,
  setShowImageSearch,
} from '#/core/globalSlice';
import { checkNotificationPermission } from '#/core/notifications';
import { getMultipleRemoteConfigData, getRemoteConfigData } from '#/core/remoteConfig';
import type { TaskTools } from '#/core/store';
import { isGreaterVersion } from '#/core/utils/versions';
import { setGiftWrapData } from '#/features/cart/cartSlice';
import { fetchAppUpdateDetails, fetchMessageBarData } from '#/features/home/homeApi';
import { setMessageBarData } from '#/features/home/homeSlice';
import { fetchTopSearches } from '#/features/search/searchSlice';
import { fetchShopList } from '#/features/shop/shopSlice';
import { logFailure } from '#/net/log';
import { appVersion } from '#/platform/deviceInfo';
import type { StoredChoices } from './choices';

/** Logs a failed startup step, so that the others still run. */
export const attempt = (what: string, step: Promise<unknown>) =>
  step.catch((error) => logFailure(`start: ${what}`, error));

/** Shows the update prompt when the backend reports a newer version. */
export async function checkAppUpdate({ dispatch }: TaskTools) {
  // A null response becomes {}, so the destructuring does not throw and both versions are simply
  // undefined.
  const { hard, soft } = (await fetchAppUpdateDetails()) ?? {};
  const isHardUpdate = !!isGreaterVersion(hard?.update_version, appVersion);
  // With 3.49.0 installed, a hard version of 3.48.0 and a soft one of 3.50.0 show a prompt that
  // can be skipped. A hard version of 3.50.0 makes it one that cannot.
  if (isHardUpdate || isGreaterVersion(soft?.update_version, appVersion)) {
    dispatch(setShowAppUpdateScreen({ showAppUpdateScreen: true, isHardUpdate }));
  }
}

export async function loadMessageBar({ dispatch }: TaskTools) {
  // The dispatch comes after the response, so a rejected request leaves the current message bar as
  // it was.
  dispatch(setMessageBarData(await fetchMessageBarData()));
}

/**
 * Expects the result of readChoices, whose grid names are already checked. The stored theme and
 * isPlusStore are not part of this action.
 */
export const restoreChoices = ({ dispatch }: TaskTools, choices: StoredChoices) =>
  dispatch(
    setAppStartState({
      sound: choices.sound,
      plpGrid: choices.plpGrid,
      newArrivalsGrid: choices.newArrivalsGrid,
      luckySizeGrid: choices.luckySizeGrid,
      pinCode: choices.pinCode,
      deliveryPromiseArea: choices.area,
    }),
  );

/** Loads data for the other screens: search, the shop tab and bag offers. */
export function loadShop({ dispatch }: TaskTools, isPlusStore: boolean) {
  const config = getMultipleRemoteConfigData(
    ['SearchProductTypes', 'SearchRedirection', 'TopSearches', 'GiftWrapData', 'AddedToBagSuccessVariant'],
    ['AddedToBagSuccessVariant'],
  );
  dispatch(
    fetchTopSearches({
      topSearchedKeys: config.TopSearches,
      searchProductTypeMapping: config.SearchProductTypes,
      searchRedirectionMapping: config.SearchRedirection,
    }),
  );
  // A visit to the shop tab finds these cards, or this request still loading, and sends none of
  // its own.
  dispatch(fetchShopList({ isPlusStore }));
  dispatch(setGiftWrapData(config.GiftWrapData));
  dispatch(setAddedToBagSuccessVariant(config.AddedToBagSuccessVariant));
  // The value is compared as text, so anything but exactly 'true', such as 'TRUE' or '1', leaves
  // image search off.
  dispatch(setShowImageSearch(getRemoteConfigData('showImageSearch') === 'true'));
}

export async function countNotifications() {
  if (await checkNotificationPermission()) addFirebaseEvent(eventName.session_start_notification_enabled);
}
