import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { UserFeedback } from './types';

export type FeedbackRequest = { jwtToken: string; request: UserFeedback };

const initialState = { loading: false, reviewSubmitted: false };

export const userFeedbackSlice = createSlice({
  name: 'userFeedback',
  initialState,
  reducers: {
    postUserFeedback: (_state, _action: PayloadAction<FeedbackRequest>) => ({
      ...initialState,
      loading: true,
    }),
    /** A response that arrives after a reset belongs to an earlier order. */
    postUserFeedbackSuccess: ({ loading }) => ({ loading: false, reviewSubmitted: loading }),
    postUserFeedbackFailure: () => initialState,
    resetUserFeedback: () => initialState,
  },
});

export const { postUserFeedback, postUserFeedbackSuccess, postUserFeedbackFailure, resetUserFeedback } =
  userFeedbackSlice.actions;
