import { backgroundTask, on, type Worker } from '#/core/store';
import { fetchSaleHeroCarousel } from './homeApi';
import {
  fetchSaleHeroCarouselData,
  fetchSaleHeroCarouselDataFailure,
  fetchSaleHeroCarouselDataSuccess,
} from './SaleHomeSlice';

const loadHero: Worker<{ isXUser: boolean }> = async ({ isXUser }) =>
  fetchSaleHeroCarouselDataSuccess({ data: await fetchSaleHeroCarousel(), isXUser });

export const SaleHomepageSaga = backgroundTask(
  on(fetchSaleHeroCarouselData, loadHero, fetchSaleHeroCarouselDataFailure),
);
