/*
 * Holds the shopper's streak, the streak rules and the loading flags of both. A fetch action marks
 * its part as loading, and the success or failure action that follows ends this. The two parts do
 * not touch each other's fields.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { StreakOrder, Streaks } from './types';

const noStreak = {
  currentStreakCount: 0,
  streakGiftEligibility: false,
  streaksItemInfo: [] as StreakOrder[],
  /** The numbers of the orders that earn a gift. */
  streaksPattern: [] as number[],
};

const initialState = {
  ...noStreak,
  streaksInfoLoading: false,
  hasStreaksInfoFailed: false,
  /** The streak is stale: its screen fetches it at the next opening. */
  callStreaksInfoApi: false,
  streaksTAndC: [] as string[],
  streaksTAndCLoading: false,
};

export const streaksInfoSlice = createSlice({
  name: 'streaksInfo',
  initialState,
  reducers: {
    fetchStreaksInfo(state, _action: PayloadAction<{ jwtToken: string }>) {
      // Clears the old streak at once, so outdated counts are not shown during loading or after a
      // failure. The stale flag is not reset here; it changes through callStreaksInfo alone.
      Object.assign(state, noStreak, { streaksInfoLoading: true, hasStreaksInfoFailed: false });
    },
    fetchStreaksInfoSuccess(state, { payload }: PayloadAction<Streaks>) {
      state.currentStreakCount = payload.current_streak_count;
      state.streakGiftEligibility = payload.gift_eligibility;
      state.streaksItemInfo = payload.item_info;
      state.streaksPattern = payload.streak_pattern;
      state.streaksInfoLoading = false;
      state.hasStreaksInfoFailed = false;
    },
    fetchStreaksInfoFailure(state) {
      Object.assign(state, noStreak, { streaksInfoLoading: false, hasStreaksInfoFailed: true });
    },
    callStreaksInfo(state, { payload }: PayloadAction<boolean>) {
      state.callStreaksInfoApi = payload;
    },

    fetchStreaksInfoTAndC(state) {
      // The old rules go as soon as a new request starts.
      state.streaksTAndC = [];
      state.streaksTAndCLoading = true;
    },
    fetchStreaksInfoTAndCSuccess(state, { payload }: PayloadAction<string[]>) {
      state.streaksTAndC = payload;
      state.streaksTAndCLoading = false;
    },
    fetchStreaksInfoTAndCFailure(state) {
      // No failure flag is kept for the rules. The list, emptied at the start, simply stays empty,
      // which looks the same as an answer without rules.
      state.streaksTAndCLoading = false;
    },
  },
});

export const {
  fetchStreaksInfo,
  fetchStreaksInfoSuccess,
  fetchStreaksInfoFailure,
  callStreaksInfo,
  fetchStreaksInfoTAndC,
  fetchStreaksInfoTAndCSuccess,
  fetchStreaksInfoTAndCFailure,
} = streaksInfoSlice.actions;
