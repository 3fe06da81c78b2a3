import type { PayloadAction } from '@reduxjs/toolkit';
import { failPage, initialPaging, requestPage } from '#/core/store/paging';
import { receiveProducts } from '#/core/utils/productPages';
import { createMarkedSelector } from '#/features/delivery/quickDelivery';
import type { ListingResponse, ProductSummary } from '#/features/listing/types';
import type { CartProductRecord, GiftWrap } from './types';

export type ProductsQuery = { productIds: (number | string)[] };
export type RecommendationsQuery = {
  refetch: boolean;
  /** Empty for all types. */
  shopify_product_type: string;
  isPlusStore: boolean;
};
export type AddOnsQuery = { refetch?: boolean; productTypes: string };

/** The part of the `cart` slice that holds products which are not bag lines. */
export const productsState = {
  /** Records by product id; null for a product that has left the catalogue. */
  cartProductDetails: {} as Record<string, CartProductRecord | null | undefined>,
  freeGiftProductList: [] as CartProductRecord[],
  giftWrapData: { eligible: false } as GiftWrap,

  cartRecommendations: [] as ProductSummary[],
  recommendationsPaging: initialPaging,
  /** The product type of the selected chip; empty for all. */
  recommendationsType: '',
  totalCount: 0,
  /** Taken from the first response and kept, so that choosing a chip does not change the row. */
  topProductsChips: null as ListingResponse['product_types'] | null,

  cartAddOns: [] as ProductSummary[],
  addOnsPaging: initialPaging,
};

type State = typeof productsState;

export const productsReducers = {
  fetchCartProducts(_state: State, _action: PayloadAction<ProductsQuery>) {},
  fetchCartProductsSuccess(
    state: State,
    { payload }: PayloadAction<ProductsQuery & { data: CartProductRecord[] }>,
  ) {
    for (const id of payload.productIds) state.cartProductDetails[id] = null;
    for (const record of payload.data) state.cartProductDetails[record.shopify_product_id] = record;
  },
  fetchCartProductsFailure() {},

  fetchFreeGiftProductList(state: State, _action: PayloadAction<ProductsQuery>) {
    state.freeGiftProductList = [];
  },
  fetchFreeGiftProductListSuccess(state: State, { payload }: PayloadAction<CartProductRecord[]>) {
    state.freeGiftProductList = payload;
  },
  fetchFreeGiftProductListFailure() {},

  setGiftWrapData(state: State, { payload }: PayloadAction<GiftWrap | undefined>) {
    state.giftWrapData = payload ?? state.giftWrapData;
  },

  fetchCartRecommendations(state: State, { payload }: PayloadAction<RecommendationsQuery>) {
    requestPage(state.recommendationsPaging, payload.refetch);
    if (!payload.refetch) return;
    state.recommendationsType = payload.shopify_product_type;
    state.cartRecommendations = [];
    state.totalCount = 0;
  },
  fetchCartRecommendationsSuccess(state: State, { payload }: PayloadAction<ListingResponse>) {
    const { list, total } = receiveProducts(state.recommendationsPaging, state.cartRecommendations, payload);
    state.cartRecommendations = list;
    state.totalCount = total;
    state.topProductsChips ??= payload.product_types;
  },
  fetchCartRecommendationsFailure(state: State) {
    failPage(state.recommendationsPaging);
  },
  fetchAddOnWidgetData(state: State, { payload }: PayloadAction<AddOnsQuery>) {
    requestPage(state.addOnsPaging, payload.refetch);
    if (payload.refetch) state.cartAddOns = [];
  },
  fetchAddOnWidgetDataSuccess(state: State, { payload }: PayloadAction<ListingResponse>) {
    state.cartAddOns = receiveProducts(state.addOnsPaging, state.cartAddOns, payload).list;
  },
  fetchAddOnWidgetDataFailure(state: State) {
    failPage(state.addOnsPaging);
  },
};

export const selectRecommendations = createMarkedSelector(({ cart }) => cart.cartRecommendations);
