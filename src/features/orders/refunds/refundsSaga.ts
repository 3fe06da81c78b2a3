/*
 * Answers `fetchRefundData` with a request and then the success or failure action, handing over
 * the slice's `query` counter to tell requests apart.
 */
import { backgroundTask, on, type Worker } from '#/core/store';
import { RefundsApi } from './refundsApi';
import { fetchRefundData, fetchRefundDataFailure, fetchRefundDataSuccess } from './refundsSlice';

const loadRefunds: Worker<{ jwtToken: string }> = async ({ jwtToken }) =>
  fetchRefundDataSuccess(await RefundsApi.fetchRefundsData(jwtToken));

export const RefundsSaga = backgroundTask(
  on(fetchRefundData, loadRefunds, fetchRefundDataFailure, { query: (state) => state.Refunds.query }),
);
