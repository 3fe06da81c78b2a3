import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { endSession } from '#/core/session';
import type { CapsuleFeedPage, CapsuleId, CapsuleRecord } from './types';

type ById<Value> = Partial<Record<CapsuleId, Value>>;
type Received = { data: CapsuleFeedPage; request: { refetch: boolean } };
type Target = { capsuleId: CapsuleId };

const initialState = {
  /** In feed order. The feed starts over after the last capsule, so one can come more than once. */
  queltoItCapsules: [] as CapsuleRecord[],
  /** Page requests that are running or waiting. */
  pendingFetches: 0,
  /** The last request failed, or left the feed empty. */
  hasFailed: false,
  queltoItLikes: {} as ById<boolean>,
  queltoItLikeCounts: {} as ById<number>,
  queltoItShareCounts: {} as ById<number>,
  /** Videos that were watched to the end. */
  queltoItViewed: {} as ById<boolean>,
};

export const reelsSlice = createSlice({
  name: 'reels',
  initialState,
  // The feed outlives a session, what the shopper did there does not. The counts are those of all shoppers.
  extraReducers: (builder) =>
    builder.addCase(endSession, (state) => {
      state.queltoItLikes = {};
      state.queltoItViewed = {};
    }),
  reducers: {
    fetchQueltoItCapsules(state) {
      state.pendingFetches += 1;
      state.hasFailed = false;
    },
    fetchQueltoItCapsulesSuccess(state, { payload: { data, request } }: PayloadAction<Received>) {
      if (request.refetch) state.queltoItCapsules = [];
      const list = state.queltoItCapsules;
      // A repeat shares the first record, so that an endless feed holds each capsule's products once.
      list.push(...data.collections.map((each) => list.find(({ id }) => id === each.id) ?? each));
      state.pendingFetches -= 1;
      state.hasFailed = !list.length;
      for (const { id, engagement_metrics } of data.collections) {
        state.queltoItLikeCounts[id] ||= engagement_metrics.likes;
        state.queltoItShareCounts[id] ||= engagement_metrics.shares;
      }
    },
    fetchQueltoItCapsulesFailure(state) {
      state.pendingFetches -= 1;
      state.hasFailed = true;
    },
    setQueltoItLike(
      state,
      { payload: { capsuleId, isLiked } }: PayloadAction<Target & { isLiked: boolean }>,
    ) {
      state.queltoItLikes[capsuleId] = isLiked;
      state.queltoItLikeCounts[capsuleId] = (state.queltoItLikeCounts[capsuleId] ?? 0) + (isLiked ? 1 : -1);
    },
    setQueltoItShare(state, { payload: { capsuleId } }: PayloadAction<Target>) {
      state.queltoItShareCounts[capsuleId] = (state.queltoItShareCounts[capsuleId] ?? 0) + 1;
    },
    setQueltoItViewed(state, { payload: { capsuleId } }: PayloadAction<Target>) {
      state.queltoItViewed[capsuleId] = true;
    },
  },
});

export const {
  fetchQueltoItCapsules,
  fetchQueltoItCapsulesSuccess,
  fetchQueltoItCapsulesFailure,
  setQueltoItLike,
  setQueltoItShare,
  setQueltoItViewed,
} = reelsSlice.actions;
