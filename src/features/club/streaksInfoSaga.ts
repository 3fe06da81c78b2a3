/*
 * Ties the fetch actions of the streak and its rules to the club's API calls. A worker returns the
 * success action with the answer, while the matching failure action is registered beside it.
 */
import { backgroundTask, on, type Worker } from '#/core/store';
import { getStreakRules, getStreaks } from './clubApi';
import {
  fetchStreaksInfo,
  fetchStreaksInfoFailure,
  fetchStreaksInfoSuccess,
  fetchStreaksInfoTAndC,
  fetchStreaksInfoTAndCFailure,
  fetchStreaksInfoTAndCSuccess,
} from './streaksInfoSlice';

const fetchStreaksInfoSaga: Worker<{ jwtToken: string }> = async ({ jwtToken }) =>
  fetchStreaksInfoSuccess(await getStreaks(jwtToken));

/**
 * Unlike the streak, the rules are requested without a token.
 */
const fetchStreaksInfoTAndCSaga = async () => fetchStreaksInfoTAndCSuccess(await getStreakRules());

export const streaksInfoSaga = backgroundTask(
  on(fetchStreaksInfo, fetchStreaksInfoSaga, fetchStreaksInfoFailure, { queue: 'streaks' }),
  on(fetchStreaksInfoTAndC, fetchStreaksInfoTAndCSaga, fetchStreaksInfoTAndCFailure, {
    ignoreWhileRunning: true,
  }),
);
