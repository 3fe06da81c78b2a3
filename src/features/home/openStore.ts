import { setIsPlusStore } from '#/core/globalSlice';
import { updateLocalStorageItem } from '#/core/storage';
import type { AppDispatch } from '#/core/store';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { fetchShopList } from '#/features/shop/shopSlice';
import { logFailure } from '#/net/log';
import { showAlert } from '#/platform/showAlert';
import { fetchFeaturedCategories, fetchHeroCarouselData } from './homeApi';
import { setFeaturedCategories, setHeroCarouselData, setRefetchNP } from './homeSlice';

/** Switches stores once the other store's home data has loaded; shows an error otherwise. */
export async function openStore(dispatch: AppDispatch, isPlusStore: boolean, isXUser: boolean) {
  try {
    const [tiles, categories] = await Promise.all([
      fetchHeroCarouselData(isPlusStore),
      fetchFeaturedCategories(isPlusStore),
    ]);
    dispatch(setIsPlusStore(isPlusStore));
    dispatch(setRefetchNP(true));
    dispatch(fetchShopList({ isXUser, isPlusStore }));
    dispatch(setHeroCarouselData(tiles));
    dispatch(setFeaturedCategories({ data: categories }));
    updateLocalStorageItem(keysOfAsyncStorage.app, keysOfAsyncStorage.isPlusStore, isPlusStore);
  } catch (error) {
    logFailure('Error switching store:', error);
    showAlert('That did not work', 'We could not open the other store. Please try again.');
  }
}
