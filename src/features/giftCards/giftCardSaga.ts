/*
 * Connects the request for past purchases to the API and hands the result, or the failure, back to
 * the slice.
 */
import { backgroundTask, type Worker } from '#/core/store';
import { onPage } from '#/core/store/paging';
import { giftCardApi } from './giftCardApi';
import {
  fetchGiftCardPastPurchases,
  fetchGiftCardPastPurchasesFailure,
  setGiftCardPastPurchases,
} from './giftCardSlice';

/**
 * The token is read when the worker runs, so it is the one current at that moment.
 */
const pastPurchasesSaga: Worker<{ page: number }> = async ({ page }, { getState }) =>
  setGiftCardPastPurchases(
    await giftCardApi.fetchGiftCardPastPurchases(getState().login.loginAccessToken, page),
  );

export const giftCardSaga = backgroundTask(
  onPage(
    fetchGiftCardPastPurchases,
    pastPurchasesSaga,
    fetchGiftCardPastPurchasesFailure,
    (state) => state.giftCard.pastPurchasesPaging,
  ),
);
