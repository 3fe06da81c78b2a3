import { backgroundTask, on, type Worker } from '#/core/store';
import { fetchPastPurchases } from './feedbackApi';
import { fetchUGCData, fetchUGCDataFailure, fetchUGCDataSuccess } from './ugcSlice';

const loadUGCData: Worker<{ jwtToken: string }> = async ({ jwtToken }) =>
  fetchUGCDataSuccess({ products: await fetchPastPurchases(jwtToken) });

export const ugcSaga = backgroundTask(
  on(fetchUGCData, loadUGCData, fetchUGCDataFailure, { ignoreWhileRunning: true }),
);
