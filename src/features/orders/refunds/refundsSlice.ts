/*
 * Keeps the refunds, the wallet and the progress of their request. `fetchRefundData` starts a
 * request, and one of the other two actions ends it. Earlier data stays in place during a reload
 * and after a failure, so null means that no request has succeeded yet.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RefundRecord, RefundsReply, RefundWallet } from './types';

const initialState = {
  isFetchRefundsDataLoading: false,
  /** The last request failed. */
  hasFailed: false,
  /** Request counter, used to ignore stale responses. */
  query: 0,
  RefundsData: null as RefundRecord[] | null,
  walletData: null as RefundWallet | null,
};

export const refundsSlice = createSlice({
  name: 'refunds',
  initialState,
  reducers: {
    // The token is not stored here; the payload type is declared for `loadRefunds`, which reads it
    // from the action.
    fetchRefundData(state, _action: PayloadAction<{ jwtToken: string }>) {
      state.isFetchRefundsDataLoading = true;
      state.hasFailed = false;
      state.query += 1;
    },
    fetchRefundDataSuccess(state, { payload }: PayloadAction<RefundsReply>) {
      state.isFetchRefundsDataLoading = false;
      state.RefundsData = payload.refunds;
      state.walletData = payload.wallet;
    },
    fetchRefundDataFailure(state) {
      state.isFetchRefundsDataLoading = false;
      state.hasFailed = true;
    },
  },
});

export const { fetchRefundData, fetchRefundDataSuccess, fetchRefundDataFailure } = refundsSlice.actions;
