/*
 * Loads the launching-soon offer in the background and splits the response between the offer state
 * and the sale state.
 */
import { backgroundTask, on, type Worker } from '#/core/store';
import { fetchLaunchingSoon } from './homeApi';
import { setSaleInfo } from './SaleHomeSlice';
import {
  fetchLaunchingSoonOffer,
  fetchLaunchingSoonOfferFailure,
  fetchLaunchingSoonOfferSuccess,
} from './wtwSlice';

/** The drop; the news of the sale comes with it. */
const loadOffer: Worker<boolean | undefined> = async (_keep, { dispatch }) => {
  // saleInfo is taken out so that the offer's success action does not carry it.
  const { saleInfo, ...offer } = await fetchLaunchingSoon();
  dispatch(fetchLaunchingSoonOfferSuccess(offer));
  return saleInfo && setSaleInfo(saleInfo);
};

export const wtwSaga = backgroundTask(on(fetchLaunchingSoonOffer, loadOffer, fetchLaunchingSoonOfferFailure));
