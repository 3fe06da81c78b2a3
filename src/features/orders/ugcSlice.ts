import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { PostedReview } from '#/features/cart/walletState';
import type { UGCProduct } from './feedbackTypes';

const initialState = {
  ugcData: [] as UGCProduct[],
  ugcDataLoading: false,
  /** The last request failed. */
  hasFailed: false,
};

export const ugcSlice = createSlice({
  name: 'ugc',
  initialState,
  reducers: {
    fetchUGCData(state, _action: PayloadAction<{ jwtToken: string }>) {
      state.ugcDataLoading = true;
      state.hasFailed = false;
    },
    fetchUGCDataSuccess(state, { payload }: PayloadAction<{ products: UGCProduct[] }>) {
      // A review accepted while the request ran is newer than the response.
      const reviewed = state.ugcData.filter(({ review_status }) => review_status === 'edit');
      state.ugcData = payload.products.map(
        (product) => reviewed.find(({ product_id }) => product_id === product.product_id) ?? product,
      );
      state.ugcDataLoading = false;
    },
    fetchUGCDataFailure(state) {
      state.ugcDataLoading = false;
      state.hasFailed = true;
    },
    updateUGCProductReview(state, { payload }: PayloadAction<PostedReview>) {
      const { shopify_product_id, id, rating, review, review_images = [] } = payload;
      const product = state.ugcData.find((each) => String(each.product_id) === String(shopify_product_id));
      if (!product) return;
      product.review_status = 'edit';
      product.review_details = { id, rating: Number(rating), review, review_images };
    },
  },
});

export const { fetchUGCData, fetchUGCDataSuccess, fetchUGCDataFailure, updateUGCProductReview } =
  ugcSlice.actions;
