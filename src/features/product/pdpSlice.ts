import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type ProductSummary } from '#/features/listing/types';

/** Asks to be told about a product: when it is back, or when it launches. */
export type ProductRequest = {
  product_name: string;
  shopify_product_id: number | string;
  variant_id: number | string;
  size: string;
  user_id?: number | string;
  phone_number?: string;
  email?: string;
  request_type: 'notify_me' | 'launching_soon';
};

type ProductEntry =
  | {
      status: 'success';
      details: ProductSummary;
      /** The record of a list: enough for the size sheet, while the product page still asks for the whole one. */
      isPartial?: boolean;
    }
  | { status: 'error' };

const initialState = {
  productDetailsList: {} as Record<string, ProductEntry | undefined>,
  /** What the size sheet shows; null until it has arrived. */
  sizeInfo: null as unknown,
  isDeliveryCollapsibleRequired: false,
  postedProductRequest: false,
  alreadyRequested: false,
  requestLoading: false,
};

export const PDPSlice = createSlice({
  name: 'pdp',
  initialState,
  reducers: {
    setProductDetails({ productDetailsList }, { payload }: PayloadAction<ProductSummary>) {
      const known = productDetailsList[payload.shopify_product_id];
      if (known?.status === 'success' && !known.isPartial) return;
      productDetailsList[payload.shopify_product_id] = {
        status: 'success',
        details: payload,
        isPartial: true,
      };
    },
    fetchSizeInfo(state, _action: PayloadAction<number | string>) {
      state.sizeInfo = null;
    },
    postProductRequest(state, _action: PayloadAction<ProductRequest>) {
      state.postedProductRequest = false;
      state.alreadyRequested = false;
      state.requestLoading = true;
    },
    setDeliveryCollapsibleRequiredStatus(state, { payload }: PayloadAction<boolean>) {
      state.isDeliveryCollapsibleRequired = payload;
    },
  },
});

export const { setProductDetails, fetchSizeInfo, postProductRequest, setDeliveryCollapsibleRequiredStatus } =
  PDPSlice.actions;
