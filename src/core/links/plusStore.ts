import { setIsPlusStore } from '#/core/globalSlice';
import { updateLocalStorageItem } from '#/core/storage';
import { type AppDispatch } from '#/core/store';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { fetchFeaturedCategories, fetchHeroCarouselData } from '#/features/home/homeApi';
import { setFeaturedCategories, setHeroCarouselData, setRefetchNP } from '#/features/home/homeSlice';
import { fetchShopList } from '#/features/home/shopSlice';
import { logFailure } from '#/net/log';

/** Takes the shopper into the plus store. Until all that it shows has come, the app stays where it is. */
export async function fetchPlusData(dispatch: AppDispatch) {
  try {
    const [tiles, categories] = await Promise.all([
      fetchHeroCarouselData(true),
      fetchFeaturedCategories(true),
    ]);
    dispatch(setIsPlusStore(true));
    dispatch(setRefetchNP(true));
    dispatch(fetchShopList({ isXUser: false, isPlusStore: true }));
    dispatch(setHeroCarouselData(tiles));
    dispatch(setFeaturedCategories({ data: categories }));
    updateLocalStorageItem(keysOfAsyncStorage.app, keysOfAsyncStorage.isPlusStore, true);
  } catch (error) {
    logFailure('Error switching store:', error);
  }
}
