import { setIsPlusStore } from '#/core/globalSlice';
import { updateLocalStorageItem } from '#/core/storage';
import { type AppDispatch } from '#/core/store';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { fetchShopList } from '#/features/shop/shopSlice';
import { fetchFeaturedCategories, fetchHeroCarouselData } from './homeApi';
import { setFeaturedCategories, setHeroCarouselData, setRefetchNP } from './homeSlice';

/** Takes the shopper into the other store, once all that its home screen begins with has come. */
export async function openStore(dispatch: AppDispatch, isPlusStore: boolean, isXUser: boolean) {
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
}
