import { backgroundTask, on, type Worker } from '#/core/store';
import { activateMembership } from './clubApi';
import {
  fetchActivateUserX,
  fetchActivateUserXFailure,
  fetchActivateUserXSuccess,
} from './queltoXHistorySlice';

const fetchActivateUserXSaga: Worker<{ jwtToken: string }> = async ({ jwtToken }) =>
  fetchActivateUserXSuccess(await activateMembership(jwtToken));

export const queltoXHistorySaga = backgroundTask(
  on(fetchActivateUserX, fetchActivateUserXSaga, fetchActivateUserXFailure, { ignoreWhileRunning: true }),
);
