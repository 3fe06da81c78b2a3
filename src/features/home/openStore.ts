import { setIsPlusStore } from '#/core/globalSlice';
import { watchScreen } from '#/core/navigation';
import { updateLocalStorageItem } from '#/core/storage';
import type { AppDispatch } from '#/core/store';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { fetchShopList } from '#/features/shop/shopSlice';
import { logFailure } from '#/net/log';
import { showAlert } from '#/platform/showAlert';
import { fetchFeaturedCategories, fetchHeroCarouselData } from './homeApi';
import { setFeaturedCategories, setHeroCarouselData, setIsHomeLoading, setRefetchNP } from './homeSlice';

let calls = 0;

/**
 * Switches stores once the other store's home data has loaded; shows an error otherwise. Resolves to whether it did.
 * The home screen shows its loader meanwhile, so that nothing changes under a tap. A newer call ends an older one.
 */
export async function openStore(dispatch: AppDispatch, isPlusStore: boolean, started?: Promise<unknown>) {
  calls += 1;
  const call = calls;
  const isThere = watchScreen();
  dispatch(setIsHomeLoading(true));
  try {
    await started;
    const [tiles, categories] = await Promise.all([
      fetchHeroCarouselData(isPlusStore),
      fetchFeaturedCategories(isPlusStore),
    ]);
    if (call !== calls) return false;
    dispatch(setIsPlusStore(isPlusStore));
    dispatch(setRefetchNP(true));
    dispatch(fetchShopList({ isPlusStore }));
    dispatch(setHeroCarouselData(tiles));
    dispatch(setFeaturedCategories({ data: categories }));
    updateLocalStorageItem(keysOfAsyncStorage.app, keysOfAsyncStorage.isPlusStore, isPlusStore);
    return true;
  } catch (error) {
    logFailure('Error switching store:', error);
    if (call === calls && isThere()) {
      showAlert('That did not work', 'We could not open the other store. Please try again.');
    }
    return false;
  } finally {
    if (call === calls) dispatch(setIsHomeLoading(false));
  }
}
