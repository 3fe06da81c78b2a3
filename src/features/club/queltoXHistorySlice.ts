/*
 * Keeps the state behind the coin history, the redeem sheet and the membership activation. A
 * request action clears old data or sets a loading state, and its success or failure action
 * settles it. Both lists share the paging helpers: `requestPage` and `failPage` work on the paging
 * draft in place, while `receivePage` also returns the list to store. `membershipSuccess` and
 * `membershipVideo` outlast their request and have reset actions of their own.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { failPage, initialPaging, receivePage, requestPage } from '#/core/store/paging';
import type {
  Activation,
  CoinEntry,
  CoinsPage,
  ExpiringCoins,
  RedeemConfirmation,
  RedeemRequest,
} from './types';

/** `refetch` starts the list again; otherwise the next page is loaded. */
export type CoinsQuery = { jwtToken: string; refetch?: boolean };
export type AllPointsQuery = CoinsQuery & { arg: string };
export type RedeemQuery = { params: { order_number: string }; jwtToken: string };
export type RedeemWrite = { params: RedeemConfirmation; jwtToken: string };

const initialState = {
  allPointsList: [] as CoinEntry[],
  allPointsPaging: initialPaging,
  /** The filter that the list was loaded with, and so the selected chip. */
  allPointsArg: 'all',
  allPointsExpiringSoon: null as ExpiringCoins | null,
  onTheWayList: [] as CoinEntry[],
  onTheWayPaging: initialPaging,

  /** The order that `redeemRequestedItems` belongs to. */
  redeemOrderNumber: '',
  redeemRequestedItems: null as RedeemRequest | null,
  hasRedeemRequestFailed: false,
  confirmRedeemRequestLoading: false,

  /** The last activation made the shopper a member, and its welcome has not been closed yet. */
  membershipSuccess: false,
  memberShipLoading: false,
  bonusCoins: 0,
  expiry_days: 0,
  /** Empty when there is no welcome video to play. */
  membershipVideo: '',
};

/**
 * Adapts an API page to the shape that `receivePage` takes, for both lists.
 */
const pageOf = ({ coins_info, pagination }: CoinsPage) => ({
  items: coins_info,
  total: pagination.total_count,
});

export const queltoXHistorySlice = createSlice({
  name: 'queltoXHistory',
  initialState,
  reducers: {
    // A refetch empties the list at once and makes `arg` the selected filter. Without `refetch`
    // the `arg` is not stored, so a next page must be requested with the value already in
    // `allPointsArg`; another one would mix two filters in one list.
    fetchAllPoints(state, { payload }: PayloadAction<AllPointsQuery>) {
      requestPage(state.allPointsPaging, payload.refetch);
      if (!payload.refetch) return;
      state.allPointsList = [];
      state.allPointsArg = payload.arg;
    },
    fetchAllPointsSuccess(state, { payload }: PayloadAction<CoinsPage>) {
      // Entries have no id, and two can read the same, so none counts as a repeat.
      state.allPointsList = receivePage(
        state.allPointsPaging,
        state.allPointsList,
        pageOf(payload),
        (each) => each,
      );
      // The latest successful page decides this value. A refetch leaves the old one in place until
      // its response arrives.
      state.allPointsExpiringSoon = payload.nearest_expiry_info;
    },
    fetchAllPointsFailure(state) {
      failPage(state.allPointsPaging);
    },

    fetchOnTheWay(state, { payload }: PayloadAction<CoinsQuery>) {
      requestPage(state.onTheWayPaging, payload.refetch);
      if (payload.refetch) state.onTheWayList = [];
    },
    fetchOnTheWaySuccess(state, { payload }: PayloadAction<CoinsPage>) {
      // Entries with the same order number count as repeats. One without a number is its own key,
      // so it matches no other entry and stays in the list.
      const keyOf = (entry: CoinEntry) => entry.order_number ?? entry;
      state.onTheWayList = receivePage(state.onTheWayPaging, state.onTheWayList, pageOf(payload), keyOf);
    },
    fetchOnTheWayFailure(state) {
      failPage(state.onTheWayPaging);
    },

    // Drops the former order's items and failure before the response, so they cannot be shown
    // under the new order number.
    fetchRedeemRequest(state, { payload }: PayloadAction<RedeemQuery>) {
      state.redeemOrderNumber = payload.params.order_number;
      state.redeemRequestedItems = null;
      state.hasRedeemRequestFailed = false;
    },
    fetchRedeemRequestSuccess(state, { payload }: PayloadAction<RedeemRequest>) {
      state.redeemRequestedItems = payload;
    },
    // The items are still null from the request, so this flag is what tells a failure from a load
    // that is still running.
    fetchRedeemRequestFailure(state) {
      state.hasRedeemRequestFailed = true;
    },

    // The payload is not used here; the parameter gives the action creator its type, and the
    // saga's worker reads the payload.
    fetchConfirmRedeemRequest(state, _action: PayloadAction<RedeemWrite>) {
      state.confirmRedeemRequestLoading = true;
    },
    fetchConfirmRedeemRequestSuccess(state) {
      state.confirmRedeemRequestLoading = false;
    },
    // Leaves the same state as a success does, so code that needs the outcome must take it from
    // the action.
    fetchConfirmRedeemRequestFailure(state) {
      state.confirmRedeemRequestLoading = false;
    },

    // Clears the outcome of a former activation, so its coins and expiry are not shown while the
    // new one runs.
    fetchActivateUserX(state, _action: PayloadAction<{ jwtToken: string }>) {
      state.membershipSuccess = false;
      state.memberShipLoading = true;
      state.bonusCoins = 0;
      state.expiry_days = 0;
    },
    fetchActivateUserXSuccess(state, { payload }: PayloadAction<Activation>) {
      state.membershipSuccess = true;
      state.memberShipLoading = false;
      state.membershipVideo = payload.membership_video;
      state.bonusCoins = payload.coins;
      state.expiry_days = payload.expiry_days;
    },
    // The request has already set `membershipSuccess` to false, so only the loading flag is left
    // to clear.
    fetchActivateUserXFailure(state) {
      state.memberShipLoading = false;
    },
    // Ends the welcome but keeps the coins and the expiry, which the next activation request sets
    // back to 0.
    resetMembershipStatus(state) {
      state.membershipSuccess = false;
    },
    // Separate from `resetMembershipStatus`, so the video can go while the welcome stays open, or
    // the other way round.
    resetMembershipOnVideoUnmount(state) {
      state.membershipVideo = '';
    },
  },
});

export const {
  fetchAllPoints,
  fetchAllPointsSuccess,
  fetchAllPointsFailure,
  fetchOnTheWay,
  fetchOnTheWaySuccess,
  fetchOnTheWayFailure,
  fetchRedeemRequest,
  fetchRedeemRequestSuccess,
  fetchRedeemRequestFailure,
  fetchConfirmRedeemRequest,
  fetchConfirmRedeemRequestSuccess,
  fetchConfirmRedeemRequestFailure,
  fetchActivateUserX,
  fetchActivateUserXSuccess,
  fetchActivateUserXFailure,
  resetMembershipStatus,
  resetMembershipOnVideoUnmount,
} = queltoXHistorySlice.actions;
