import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** The product that the next size sheet, or a wishlist add put off until after sign-in, is about. */
export type SelectedProduct = {
  /** The record's own id, as the caller holds it. */
  id: string | number;
  productId: string | number;
  productVariantId?: string | number;
  productType?: string;
  productTitle?: string;
  sellingPrice?: number;
  size?: string;
  quantity?: number;
};

const initialState = {
  /** Units in the bag. */
  quantity: 0,
  selectedProduct: null as SelectedProduct | null,
};

export const cartSlice = createSlice({
  name: 'cart',
  initialState,
  reducers: {
    setSelectedProduct(state, { payload }: PayloadAction<SelectedProduct | null>) {
      state.selectedProduct = payload;
    },
  },
});

export const { setSelectedProduct } = cartSlice.actions;
