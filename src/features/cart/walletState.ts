import type { PayloadAction } from '@reduxjs/toolkit';
import type { BalanceRefusal } from '#/features/checkout/types';
import type { ClubStatus, FloatingWidgetData, LoyaltyStatus, WalletQuery } from './types';

export type WalletUpdate = Omit<LoyaltyStatus, 'x_info'> & { x_info?: ClubStatus };

export type PostedReview = {
  shopify_product_id: number | string;
  id: number | string;
  rating: number | string;
  review: string;
  review_images?: string[];
};

export const noClubStatus: ClubStatus = {
  is_eligible: false,
  is_active: false,
  amount_left: null,
  coins_balance: null,
  net_spent: null,
  amount_saved: null,
  gift_eligibility: false,
  gift_ids: [],
  streak_gift_ids: [],
  welcome_gift_flag: false,
  squence_number: 0,
  next_order_dif: 0,
  gift_redeemed_streaks: [],
  streak_pattern: [],
  streak_count: 1,
  welcome_coins: 0,
  min_mov_for_free_gift: 1500,
};

/** The part of the `cart` slice that the wallet response fills. */
export const walletState = {
  isXEligibilityLoading: false,
  /** No request has succeeded since the session began or the shopper joined the club. */
  isClubStatusOld: true,
  /** The services refused an order over the wallet, the coins or the club's benefits, and renewing them has not helped. */
  wasBalanceRefused: false,
  walletBalance: 0,
  profileThreshold: 0,
  profileBackground: '',
  xEligibility: noClubStatus,
  /** Tells the profile to fetch the wallet again. */
  callWalletApiOnProfile: false,
  floatingProductsData: null as FloatingWidgetData | null,
  /** Products of the last order whose review prompt was dismissed or answered. */
  hideProductsFloatingWidget: [] as number[],
};

type State = typeof walletState;

export const walletReducers = {
  fetchWalletBalance(state: State, _action: PayloadAction<WalletQuery>) {
    state.isXEligibilityLoading = true;
  },
  fetchWalletBalanceSuccess(state: State, { payload }: PayloadAction<WalletUpdate>) {
    state.isXEligibilityLoading = false;
    state.isClubStatusOld = false;
    state.wasBalanceRefused = false;
    state.walletBalance = Number(payload.wallet_balance) || 0;
    state.profileThreshold = payload.profile_thresold;
    state.profileBackground = payload.profile_backgroud_image;
    state.xEligibility = payload.x_info ?? state.xEligibility;
    const lastOrder = payload.products_data;
    if (!lastOrder?.products.length) return;
    if (lastOrder.order_id !== state.floatingProductsData?.order_id) state.hideProductsFloatingWidget = [];
    state.floatingProductsData = lastOrder;
  },
  fetchWalletBalanceFailure(state: State) {
    state.isXEligibilityLoading = false;
  },
  setWalletBalance(state: State, { payload }: PayloadAction<number>) {
    state.walletBalance = payload;
  },
  /** After a purchase. The next order that leaves out benefits is refused again, so that the shopper hears of it. */
  resetWallet(state: State) {
    state.walletBalance = 0;
    state.wasBalanceRefused = false;
  },
  /** `isLost`: it could not be renewed, so what was refused would hold back every further order. */
  balanceRefused(state: State, { payload }: PayloadAction<{ code: BalanceRefusal; isLost: boolean }>) {
    const { code, isLost } = payload;
    state.wasBalanceRefused = true;
    if (isLost && code === 'wallet_changed') state.walletBalance = 0;
    if (isLost && code === 'coins_changed') state.xEligibility.coins_balance = 0;
  },
  callWalletDataOnProfile(state: State, { payload }: PayloadAction<boolean>) {
    state.callWalletApiOnProfile = payload;
  },
  updateFloatingWidgetData(state: State, { payload }: PayloadAction<PostedReview>) {
    const { shopify_product_id, id, rating, review, review_images = [] } = payload;
    const product = state.floatingProductsData?.products.find(
      (each) => String(each.product_id) === String(shopify_product_id),
    );
    if (product) product.review_details = { id, rating: Number(rating), review, review_images };
  },
  hideProductsFloatingWidget(state: State, { payload }: PayloadAction<number>) {
    state.hideProductsFloatingWidget.push(payload);
  },
};
