import type { TaskTools } from '#/core/store';
import { fetchFeaturedCategories, fetchHeroCarouselData } from './homeApi';
import { setFeaturedCategories, setHeroCarouselData, updateHeroCarouselData } from './homeSlice';

// State is read after the response: membership and quick-delivery eligibility may have changed meanwhile. Tiles are
// dropped if the shopper has switched stores.

export async function loadCarousel({ dispatch, getState }: TaskTools, isPlusStore: boolean) {
  const tiles = await fetchHeroCarouselData(isPlusStore);
  const { clickPost, global } = getState();
  if (global.isPlusStore !== isPlusStore) return;
  dispatch(setHeroCarouselData(tiles));
  dispatch(updateHeroCarouselData({ isXUser: global.isXUser, isQCEligible: clickPost.qcServiceable }));
}

export async function loadCategories({ dispatch, getState }: TaskTools, isPlusStore: boolean) {
  const data = await fetchFeaturedCategories(isPlusStore);
  const { clickPost, global } = getState();
  if (global.isPlusStore !== isPlusStore) return;
  dispatch(setFeaturedCategories({ data, isQCEligible: clickPost.qcServiceable }));
}
