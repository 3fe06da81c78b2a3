import { backgroundTask, on, type Worker } from '#/core/store';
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

const loadHero: Worker<{ isXUser: boolean }> = async ({ isXUser }, { getState }) => {
  const data = await fetchSaleHeroCarousel();
  // The wallet response may have marked the shopper as a member meanwhile.
  return fetchSaleHeroCarouselDataSuccess({ data, isXUser: isXUser || getState().global.isXUser });
};

const loadOffers: Worker<void> = async () => fetchTrendingOffersSuccess(await fetchSaleOffers());

const loadTrending: Worker<TrendingRequest> = async (request) =>
  fetchTrendingProductsSuccess(await fetchSaleFeed(request));

export const SaleHomepageSaga = backgroundTask(
  on(fetchSaleHeroCarouselData, loadHero, fetchSaleHeroCarouselDataFailure),
  on(fetchTrendingOffers, loadOffers, fetchTrendingOffersFailure),
  on(fetchTrendingProducts, loadTrending, fetchTrendingProductsFailure, {
    query: (state) => state.SaleHome.topProductsQuery,
  }),
);
