import type { TaskTools } from '#/core/store';
import { fetchFeaturedCategories, fetchHeroCarouselData } from './homeApi';
import { setFeaturedCategories, setHeroCarouselData } from './homeSlice';

// Tiles are dropped if the shopper has switched stores meanwhile.

export async function loadCarousel({ dispatch, getState }: TaskTools, isPlusStore: boolean) {
  const tiles = await fetchHeroCarouselData(isPlusStore);
  if (getState().global.isPlusStore === isPlusStore) dispatch(setHeroCarouselData(tiles));
}

export async function loadCategories({ dispatch, getState }: TaskTools, isPlusStore: boolean) {
  const data = await fetchFeaturedCategories(isPlusStore);
  if (getState().global.isPlusStore === isPlusStore) dispatch(setFeaturedCategories({ data }));
}
