/*
 * Connects the coin history's actions to the club API: a worker awaits its request and returns the
 * success action, while the failure action is registered beside it. The two lists go through
 * `onPage` with the paging state that the slice keeps, the other requests through `on`. Confirming
 * a redemption also dispatches the list actions again, so that worker sets the list workers going.
 */
import { backgroundTask, on, type Worker } from '#/core/store';
import { onPage } from '#/core/store/paging';
import { fetchCartProducts, fetchWalletBalance } from '#/features/cart/cartSlice';
import { activateMembership, confirmRedeemRequest, getCoinsPage, getRedeemRequest } from './clubApi';
import * as club from './queltoXHistorySlice';

const fetchAllPointsSaga: Worker<club.AllPointsQuery & { page: number }> = async ({ arg, page, jwtToken }) =>
  club.fetchAllPointsSuccess(await getCoinsPage(arg, page, jwtToken));

/**
 * Uses the same call as the full history with a fixed 'pending' filter, so its query carries no
 * `arg`.
 */
const fetchOnTheWaySaga: Worker<club.CoinsQuery & { page: number }> = async ({ page, jwtToken }) =>
  club.fetchOnTheWaySuccess(await getCoinsPage('pending', page, jwtToken));

const fetchRedeemRequestSaga: Worker<club.RedeemQuery> = async ({ params, jwtToken }, { dispatch }) => {
  const request = await getRedeemRequest(params.order_number, jwtToken);
  // Not awaited, so the redeem request can succeed before the product records arrive.
  dispatch(
    fetchCartProducts({ productIds: Object.values(request.order_info).map((item) => item.product_id) }),
  );
  return club.fetchRedeemRequestSuccess(request);
};

/** The lists and the balance are refreshed here, because the sheet may be closed before the response arrives. */
const fetchConfirmRedeemRequestSaga: Worker<club.RedeemWrite> = async (
  { params, jwtToken },
  { dispatch },
) => {
  // Awaited before the reloads, which would otherwise read the coins as they were before the
  // confirmation. A rejection here skips them.
  await confirmRedeemRequest(params, jwtToken);
  dispatch(club.fetchOnTheWay({ refetch: true, jwtToken }));
  // A refetch with 'all' also moves the selected chip back to 'all', because the reducer stores
  // `arg`.
  dispatch(club.fetchAllPoints({ arg: 'all', refetch: true, jwtToken }));
  dispatch(fetchWalletBalance({ jwtToken }));
  return club.fetchConfirmRedeemRequestSuccess();
};

const fetchActivateUserXSaga: Worker<{ jwtToken: string }> = async ({ jwtToken }) =>
  club.fetchActivateUserXSuccess(await activateMembership(jwtToken));

/**
 * Shared by the two writes, so that a repeat during a running request is ignored.
 */
const once = { ignoreWhileRunning: true };

export const queltoXHistorySaga = backgroundTask(
  onPage(
    club.fetchAllPoints,
    fetchAllPointsSaga,
    club.fetchAllPointsFailure,
    (state) => state.queltoXHistory.allPointsPaging,
  ),
  onPage(
    club.fetchOnTheWay,
    fetchOnTheWaySaga,
    club.fetchOnTheWayFailure,
    (state) => state.queltoXHistory.onTheWayPaging,
  ),
  on(club.fetchRedeemRequest, fetchRedeemRequestSaga, club.fetchRedeemRequestFailure, {
    // The reducer stores the number as the request is dispatched, so this reads the order that was
    // asked for last.
    query: (state) => state.queltoXHistory.redeemOrderNumber,
  }),
  on(
    club.fetchConfirmRedeemRequest,
    fetchConfirmRedeemRequestSaga,
    club.fetchConfirmRedeemRequestFailure,
    once,
  ),
  on(club.fetchActivateUserX, fetchActivateUserXSaga, club.fetchActivateUserXFailure, once),
);
