/*
 * Connects the request actions of the slice to the API calls. A worker fetches, then returns the
 * success action that stores the result; the failure action is registered beside it. Requests for
 * lists go through `onPage`, which also gets the list's paging state, since the actions carry no
 * page number. The carousel and the offer have no pages and use `on`.
 */
import { backgroundTask, on, type Worker } from '#/core/store';
import { onPage } from '#/core/store/paging';
import { setSaleInfo } from '#/features/sale/SaleHomeSlice';
import {
  fetchDropOffer,
  fetchDropProducts,
  fetchDropSimilar,
  fetchNewArrivalsCarousel,
  fetchNewFeed,
  type PageRequest,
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
} from './wtwSlice';

/**
 * The store is read when the worker runs, so the action need not say which one is meant.
 */
const loadNewArrivals: Worker<PageRequest> = async (request, { getState }) =>
  fetchNewArrivalsSuccess(await fetchNewFeed({ ...request, isPlusStore: getState().global.isPlusStore }));

const loadBanner: Worker<void> = async () =>
  fetchNewArrivalsCarouselDataSuccess(await fetchNewArrivalsCarousel());

const loadDrop: Worker<PageRequest> = async (request) =>
  fetchLaunchingSoonSuccess(await fetchDropProducts(request));

const loadSimilar: Worker<PageRequest> = async (request) =>
  fetchLaunchingSoonSimilarSuccess(await fetchDropSimilar(request));

/** The sale's details come in the same response. */
const loadOffer: Worker<boolean | undefined> = async (_keep, { dispatch }) => {
  // If this rejects, neither dispatch below happens, so sale and drop both keep what they had.
  const offer = await fetchDropOffer();
  // The sale is set before the success action is returned, so it is already in place when the
  // offer stops being pending. A response without sale details leaves the stored sale alone.
  if (offer.saleInfo) dispatch(setSaleInfo(offer.saleInfo));
  return fetchLaunchingSoonOfferSuccess(offer);
};

/**
 * Each list names its own paging state, so loading one does not hold up another.
 */
export const wtwSaga = backgroundTask(
  onPage(fetchNewArrivals, loadNewArrivals, fetchNewArrivalsFailure, ({ wtw }) => wtw.newArrivalsPaging),
  on(fetchNewArrivalsCarouselData, loadBanner, fetchNewArrivalsCarouselDataFailure),
  onPage(fetchLaunchingSoon, loadDrop, fetchLaunchingSoonFailure, ({ wtw }) => wtw.launchingSoonPaging),
  onPage(
    fetchLaunchingSoonSimilar,
    loadSimilar,
    fetchLaunchingSoonSimilarFailure,
    ({ wtw }) => wtw.launchingSoonSimilarPaging,
  ),
  on(fetchLaunchingSoonOffer, loadOffer, fetchLaunchingSoonOfferFailure),
);
