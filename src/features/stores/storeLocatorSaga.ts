/*
 * Turns `fetchStores` into a download of the store list and reports the result or the failure to
 * the slice.
 */
import { backgroundTask, on } from '#/core/store';
import { fetchStores, fetchStoresFailure, fetchStoresSuccess } from './storeLocatorSlice';
import { fetchStoreList } from './storesApi';

export const storeLocatorSaga = backgroundTask(
  on(fetchStores, async () => fetchStoresSuccess(await fetchStoreList()), fetchStoresFailure, {
    ignoreWhileRunning: true,
  }),
);
