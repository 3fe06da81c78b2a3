import { backgroundTask, on } from '#/core/store';
import { getStreakRules } from './clubApi';
import {
  fetchStreaksInfoTAndC,
  fetchStreaksInfoTAndCFailure,
  fetchStreaksInfoTAndCSuccess,
} from './streaksInfoSlice';

const fetchStreaksInfoTAndCSaga = async () => fetchStreaksInfoTAndCSuccess(await getStreakRules());

export const streaksInfoSaga = backgroundTask(
  on(fetchStreaksInfoTAndC, fetchStreaksInfoTAndCSaga, fetchStreaksInfoTAndCFailure, {
    ignoreWhileRunning: true,
  }),
);
