import { backgroundTask, on, type Worker } from '#/core/store';
import { setSaleInfo } from '#/features/sale/SaleHomeSlice';
import {
  fetchDropOffer,
  fetchDropProducts,
  fetchDropSimilar,
  fetchNewArrivalsCarousel,
  fetchNewFeed,
} from './wtwApi';
import {
  fetchLaunchingSoon,
  fetchLaunchingSoonFailure,
  fetchLaunchingSoonOffer,
  fetchLaunchingSoonOfferFailure,
  fetchLaunchingSoonOfferSuccess,
  fetchLaunchingSoonSimilar,
  fetchLaunchingSoonSimilarFailure,
  fetchLaunchingSoonSimilarSuccess,
  fetchLaunchingSoonSuccess,
  fetchNewArrivals,
  fetchNewArrivalsCarouselData,
  fetchNewArrivalsCarouselDataFailure,
  fetchNewArrivalsCarouselDataSuccess,
  fetchNewArrivalsFailure,
  fetchNewArrivalsSuccess,
  type ProductsRequest,
} from './wtwSlice';

const loadNewArrivals: Worker<ProductsRequest> = async (request, { getState }) =>
  fetchNewArrivalsSuccess(await fetchNewFeed(request, getState().global.isPlusStore));

const loadBanner: Worker<void> = async () =>
  fetchNewArrivalsCarouselDataSuccess(await fetchNewArrivalsCarousel());

const loadDrop: Worker<ProductsRequest> = async (request) =>
  fetchLaunchingSoonSuccess(await fetchDropProducts(request));

const loadSimilar: Worker<ProductsRequest> = async (request) =>
  fetchLaunchingSoonSimilarSuccess(await fetchDropSimilar(request));

/** The sale's details come in the same response. */
const loadOffer: Worker<boolean | undefined> = async (_keep, { dispatch }) => {
  const offer = await fetchDropOffer();
  if (offer.saleInfo) dispatch(setSaleInfo(offer.saleInfo));
  return fetchLaunchingSoonOfferSuccess(offer);
};

export const wtwSaga = backgroundTask(
  on(fetchNewArrivals, loadNewArrivals, fetchNewArrivalsFailure, {
    query: (state) => state.wtw.newArrivalsQuery,
  }),
  on(fetchNewArrivalsCarouselData, loadBanner, fetchNewArrivalsCarouselDataFailure),
  on(fetchLaunchingSoon, loadDrop, fetchLaunchingSoonFailure, {
    query: (state) => state.wtw.launchingSoonQuery,
  }),
  on(fetchLaunchingSoonSimilar, loadSimilar, fetchLaunchingSoonSimilarFailure, {
    query: (state) => state.wtw.launchingSoonSimilarQuery,
  }),
  on(fetchLaunchingSoonOffer, loadOffer, fetchLaunchingSoonOfferFailure),
);
