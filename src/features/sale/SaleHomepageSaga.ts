/*
 * Loads the sale page's hero tiles, offers and trending products in the background. Each worker
 * awaits its API call and returns the success action with the result; the registration pairs it
 * with the action that starts it and the one that reports a failure.
 */
import { backgroundTask, on, type Worker } from '#/core/store';
import { onPage } from '#/core/store/paging';
import {
  fetchSaleHeroCarouselData,
  fetchSaleHeroCarouselDataFailure,
  fetchSaleHeroCarouselDataSuccess,
  fetchTrendingOffers,
  fetchTrendingOffersFailure,
  fetchTrendingOffersSuccess,
  fetchTrendingProducts,
  fetchTrendingProductsFailure,
  fetchTrendingProductsSuccess,
  type TrendingRequest,
} from './SaleHomeSlice';
import { fetchSaleFeed, fetchSaleHeroCarousel, fetchSaleOffers } from './saleApi';

const loadHero: Worker<void> = async () =>
  fetchSaleHeroCarouselDataSuccess({ data: await fetchSaleHeroCarousel() });

const loadOffers: Worker<void> = async () => fetchTrendingOffersSuccess(await fetchSaleOffers());

/**
 * The dispatched request has no page number, yet the worker needs one, so this task is registered
 * through onPage with the rail's paging state.
 */
const loadTrending: Worker<TrendingRequest & { page: number }> = async (request) =>
  fetchTrendingProductsSuccess(await fetchSaleFeed(request));

export const SaleHomepageSaga = backgroundTask(
  on(fetchSaleHeroCarouselData, loadHero, fetchSaleHeroCarouselDataFailure),
  on(fetchTrendingOffers, loadOffers, fetchTrendingOffersFailure),
  onPage(
    fetchTrendingProducts,
    loadTrending,
    fetchTrendingProductsFailure,
    (state) => state.SaleHome.topProductsPaging,
  ),
);
