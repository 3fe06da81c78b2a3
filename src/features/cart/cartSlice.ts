import { createSlice } from '@reduxjs/toolkit';
import { fetchActivateUserXSuccess } from '#/features/club/queltoXHistorySlice';
import { setAppliedCouponDetails } from '#/features/coupons/couponSlice';
import { linesReducers, linesState } from './linesState';
import { productsReducers, productsState } from './productsState';
import { walletReducers, walletState } from './walletState';

export const cartSlice = createSlice({
  name: 'cart',
  initialState: { ...linesState, ...walletState, ...productsState },
  reducers: {
    ...linesReducers,
    ...walletReducers,
    ...productsReducers,
    /** A sale or drop began or ended. The new state object makes every subscriber read the totals again. */
    priceRulesChanged: (state) => ({ ...state, areCoinsApplied: false }),
  },
  extraReducers: (builder) =>
    builder
      .addCase(setAppliedCouponDetails, (state) => {
        state.areCoinsApplied = false;
      })
      .addCase(fetchActivateUserXSuccess, (state) => {
        state.isClubStatusOld = true;
      }),
});

export const {
  fetchCartItem,
  fetchCartItemSuccess,
  fetchCartItemFailure,
  setCartItems,
  setIsBagHeld,
  mergeGuestBag,
  mergeGuestBagFailure,
  addCartItem,
  addCartItemSuccess,
  addCartItemFailure,
  deleteCartItem,
  deleteCartItemSuccess,
  deleteCartItemFailure,
  markCartLines,
  acceptCartLines,
  setOOSForStaleInventory,
  setShowOOSErrorToast,
  setSelectedProduct,
  setAreCoinsApplied,
  setIsQuickComSelected,
  setFreeGiftVariant,
  fetchWalletBalance,
  fetchWalletBalanceSuccess,
  fetchWalletBalanceFailure,
  setWalletBalance,
  resetWallet,
  balanceRefused,
  callWalletDataOnProfile,
  updateFloatingWidgetData,
  hideProductsFloatingWidget,
  fetchCartProducts,
  fetchCartProductsSuccess,
  fetchCartProductsFailure,
  fetchFreeGiftProductList,
  fetchFreeGiftProductListSuccess,
  fetchFreeGiftProductListFailure,
  setGiftWrapData,
  fetchCartRecommendations,
  fetchCartRecommendationsSuccess,
  fetchCartRecommendationsFailure,
  fetchAddOnWidgetData,
  fetchAddOnWidgetDataSuccess,
  fetchAddOnWidgetDataFailure,
  priceRulesChanged,
} = cartSlice.actions;
