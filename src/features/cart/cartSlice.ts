import { createSlice } from '@reduxjs/toolkit';
import { fetchActivateUserXSuccess } from '#/features/club/queltoXHistorySlice';
import { setAppliedCouponDetails } from '#/features/coupons/couponSlice';
import { placeChosen } from '#/features/delivery/clickPostSlice';
import { linesReducers, linesState } from './linesState';
import { productsReducers, productsState } from './productsState';
import { checkOOS } from './stock';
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
      })
      .addCase(placeChosen, (state) => {
        // What only nearby stores hold may be within reach of the new place.
        for (const { product_variant_id: id, variants, size, quantity } of state.cartProductList) {
          if (checkOOS(variants, size, false, quantity)) delete state.refusedUnits[id];
        }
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
