import { backgroundTask, on, type Worker } from '#/core/store';
import { fetchLuckySizes } from './cartApi';
import {
  fetchLuckySizeItems,
  fetchLuckySizeItemsonFailure,
  fetchLuckySizeItemsonSucess,
} from './luckySizeSlice';

const loadDeals: Worker<undefined> = async (_request, { getState }) => {
  const { global, login } = getState();
  return fetchLuckySizeItemsonSucess(await fetchLuckySizes(global.userId, login.loginAccessToken));
};

export const luckySizeSaga = backgroundTask(
  on(fetchLuckySizeItems, loadDeals, fetchLuckySizeItemsonFailure, {
    query: (state) => state.global.userId,
    ignoreWhileRunning: true,
  }),
);
