import type { TaskTools } from '#/core/store';
import { fetchFeaturedCategories, fetchHeroCarouselData } from './homeApi';
import { setFeaturedCategories, setHeroCarouselData, updateHeroCarouselData } from './homeSlice';

// By the time of the answer it may be known who the shopper is, and what quick delivery can do. Tiles of a store that
// the shopper has left meanwhile are dropped.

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
