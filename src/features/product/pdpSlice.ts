import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { failPage, initialPaging, type Paging, requestPage, restartPaging } from '#/core/store/paging';
import { receiveProducts } from '#/core/utils/productPages';
import type { Position } from '#/features/delivery/types';
import type { ProductSummary } from '#/features/listing/types';
import { readSizeInfo, withinReach } from './sizes';
import type {
  EmptySizeChart,
  Offer,
  ProductDetailRecord,
  ProductId,
  ProductRequest,
  ProductStore,
  ReturnPolicy,
  ShopTheLookSet,
  SimilarProducts,
  SizeChartRow,
  SizeInfo,
  StoreAnswer,
  StoreQuery,
  StoreTexts,
} from './types';

/** By id, or by the name that a link gives. */
export type ProductQuery = {
  productId?: ProductId;
  productName?: string;
  /** True when the product page opens; otherwise only the record is fetched. */
  refetch?: boolean;
};

type ProductEntry =
  | {
      status: 'success';
      details: ProductDetailRecord;
      /** Only a listing's summary is stored; the full record has not loaded. */
      isPartial?: boolean;
      /** The request for the full record failed. */
      hasFailed?: boolean;
    }
  | {
      status: 'error';
      /** The product does not exist (404), as opposed to any other failure. */
      isGone?: boolean;
    };

export type SimilarQuery = { productId: ProductId; limit: number; a_b_test_param: 0 | 1 };

/** The stores that have a product, and the search that found them. */
export type InStoreEntry = {
  stores: ProductStore[];
  loading: boolean;
  error: string | null;
  /** Time of the last response, in milliseconds. */
  fetchedAt?: number;
  lastQuery?: StoreQuery;
  nearest_store_distance_cutoff_km?: number;
  ui_copies?: StoreTexts;
};

export type InStoreQuery = StoreQuery & { productId: ProductId };

type ByProduct<Value> = Record<ProductId, Value | undefined>;

const initialState = {
  loading: {} as ByProduct<boolean>,
  productDetailsList: {} as ByProduct<ProductEntry>,
  productDetails: undefined as ProductDetailRecord | undefined,

  /** Texts about how a product sells. */
  socialStats: {} as ByProduct<string[]>,
  returnPolicy: {} as ReturnPolicy,
  hasReturnPolicyFailed: false,
  offersData: [] as Offer[],
  couponEligibilityText: '',

  sizeInfoData: {} as ByProduct<SizeInfo>,
  sizeInfoStatus: {} as ByProduct<'loading' | 'error'>,

  /** By product type. */
  sizeChartData: {} as Record<string, SizeChartRow[] | undefined>,
  sizeChartStatus: {} as Record<string, 'loading' | 'error' | undefined>,
  mapProductNameToId: {} as Record<string, number | undefined>,
  /** Product names that failed to load: "gone" for a 404, "failed" otherwise. */
  failedNames: {} as Record<string, 'gone' | 'failed' | undefined>,
  emptySizeChartDataCalled: {} as ByProduct<true>,

  /** Status of the last notify-me request: accepted, already requested, pending. */
  postedProductRequest: false,
  alreadyRequested: false,
  requestLoading: false,

  similarProductsData: {} as ByProduct<ProductSummary[]>,
  similarProductsTotal: {} as ByProduct<number>,
  similarProductsPaging: {} as ByProduct<Paging>,

  /** Hides the delivery row of the details: the chosen size comes by quick delivery. */
  isDeliveryCollapsibleRequired: false,
  shopTheLookLoading: false,
  shopTheLookData: {} as ByProduct<ShopTheLookSet>,
  inStoreByProductId: {} as ByProduct<InStoreEntry>,
};

export const isSameSearch = (a: StoreQuery = {}, b: StoreQuery = {}) =>
  (['lat', 'lon', 'pincode'] as const).every((name) => String(a[name] ?? '') === String(b[name] ?? ''));

const noStores: InStoreEntry = { stores: [], loading: false, error: null };

function similarPagingOf({ similarProductsPaging }: typeof initialState, id: ProductId): Paging {
  similarProductsPaging[id] ??= { ...initialPaging };
  return similarProductsPaging[id];
}

export const PDPSlice = createSlice({
  name: 'pdp',
  initialState,
  reducers: {
    fetchProductDetails(
      state,
      { payload: { productId, productName, refetch } }: PayloadAction<ProductQuery>,
    ) {
      if (!productId) {
        if (productName) delete state.failedNames[productName];
        return;
      }
      state.loading[productId] = true;
      if (!refetch) return;
      state.productDetails = undefined;
      // An empty list stays as it is: its section would not request it again.
      if (!state.similarProductsData[productId]?.length) return;
      state.similarProductsData[productId] = [];
      state.similarProductsTotal[productId] = 0;
      restartPaging(similarPagingOf(state, productId));
    },
    fetchProductDetailsSuccess(
      state,
      {
        payload: { data, refetch, productName },
      }: PayloadAction<{ data: { products: ProductDetailRecord }; refetch?: boolean; productName?: string }>,
    ) {
      const details = data.products;
      const id = details.shopify_product_id;
      state.productDetailsList[id] = { status: 'success', details };
      delete state.loading[id];
      if (!refetch) return;
      state.productDetails = details;
      if (productName) state.mapProductNameToId[productName] = id;
    },
    fetchProductDetailsFailure(
      state,
      {
        payload: { productId, productName, isGone = true },
      }: PayloadAction<ProductQuery & { isGone?: boolean }>,
    ) {
      if (!productId) {
        if (productName) state.failedNames[productName] = isGone ? 'gone' : 'failed';
        return;
      }
      delete state.loading[productId];
      const entry = state.productDetailsList[productId];
      // A failure that can be retried leaves what the shopper already sees.
      if (!isGone && entry?.status === 'success') entry.hasFailed = entry.isPartial;
      else state.productDetailsList[productId] = { status: 'error', isGone };
    },
    /** Stores a listing's summary; never overwrites a full record. */
    setProductDetails({ productDetailsList }, { payload }: PayloadAction<ProductDetailRecord>) {
      const known = productDetailsList[payload.shopify_product_id];
      if (known?.status === 'success' && !known.isPartial) return;
      productDetailsList[payload.shopify_product_id] = {
        status: 'success',
        details: payload,
        isPartial: true,
      };
    },

    fetchSimilarProductDetails(state, { payload }: PayloadAction<SimilarQuery>) {
      requestPage(similarPagingOf(state, payload.productId));
    },
    fetchSimilarProductDetailsSuccess(
      state,
      { payload: { data, productId } }: PayloadAction<{ data: SimilarProducts; productId: ProductId }>,
    ) {
      const held = state.similarProductsData[productId] ?? [];
      const page = { products: data.products, total_count: data.total };
      const { list, total } = receiveProducts(similarPagingOf(state, productId), held, page);
      state.similarProductsData[productId] = list;
      state.similarProductsTotal[productId] = total;
    },
    fetchSimilarProductDetailsFailure(state, { payload }: PayloadAction<SimilarQuery>) {
      failPage(similarPagingOf(state, payload.productId));
    },

    fetchShopTheLook(state, _action: PayloadAction<ProductId>) {
      state.shopTheLookLoading = true;
    },
    fetchShopTheLookSuccess(
      state,
      { payload: { data, productId } }: PayloadAction<{ data: ShopTheLookSet; productId: ProductId }>,
    ) {
      state.shopTheLookData[productId] = data;
      state.shopTheLookLoading = false;
    },
    fetchShopTheLookFailure(state) {
      state.shopTheLookLoading = false;
    },

    fetchSocialStats(_state, _action: PayloadAction<ProductId>) {},
    fetchSocialStatsSuccess(
      state,
      { payload: { data, productId } }: PayloadAction<{ data: string[]; productId: ProductId }>,
    ) {
      state.socialStats[productId] = data;
    },
    fetchSocialStatsFailure() {},
    fetchReturnDetails(state) {
      state.returnPolicy = {};
      state.hasReturnPolicyFailed = false;
    },
    fetchReturnDetailsSuccess(state, { payload }: PayloadAction<ReturnPolicy>) {
      state.returnPolicy = payload;
    },
    fetchReturnDetailsFailure(state) {
      state.hasReturnPolicyFailed = true;
    },
    fetchOfferDetails(state) {
      state.offersData = [];
    },
    fetchOfferDetailsSuccess(
      state,
      { payload }: PayloadAction<{ offers: Offer[]; coupon_eligibility_text?: string }>,
    ) {
      state.offersData = payload.offers;
      state.couponEligibilityText =
        payload.coupon_eligibility_text || 'Note: Coupons can’t be used on already discounted items';
    },
    fetchOfferDetailsFailure() {},

    fetchSizeInfo(state, { payload }: PayloadAction<ProductId>) {
      state.sizeInfoStatus[payload] = 'loading';
    },
    fetchSizeInfoSuccess(
      state,
      {
        payload: { data, productId, location, eligibleDistanceInKm },
      }: PayloadAction<{
        data: SizeInfo;
        productId: ProductId;
        location?: Partial<Position> | null;
        eligibleDistanceInKm?: number;
      }>,
    ) {
      state.sizeInfoData[productId] = readSizeInfo(data, location, eligibleDistanceInKm);
      delete state.sizeInfoStatus[productId];
    },
    fetchSizeInfoFailure(state, { payload }: PayloadAction<ProductId>) {
      state.sizeInfoStatus[payload] = 'error';
    },
    resetSizeInfoData(state) {
      state.sizeInfoData = {};
    },
    updateSizeInfo(
      state,
      {
        payload: { location, eligibleDistanceInKm },
      }: PayloadAction<{ location?: Partial<Position> | null; eligibleDistanceInKm?: number }>,
    ) {
      if (!location) return;
      for (const [productId, info] of Object.entries(state.sizeInfoData)) {
        if (info?.variants?.length)
          state.sizeInfoData[productId] = withinReach(info, location, eligibleDistanceInKm);
      }
    },

    fetchSizeChart(state, { payload: productType }: PayloadAction<string>) {
      state.sizeChartStatus[productType] = 'loading';
    },
    fetchSizeChartSuccess(
      state,
      { payload: { key, value } }: PayloadAction<{ key: string; value: SizeChartRow[] }>,
    ) {
      state.sizeChartData[key] = value;
      delete state.sizeChartStatus[key];
    },
    fetchSizeChartFailure(state, { payload: productType }: PayloadAction<string>) {
      state.sizeChartStatus[productType] = 'error';
    },
    postEmptySizeChart(_state, _action: PayloadAction<EmptySizeChart>) {},
    postEmptySizeChartSuccess(state, { payload }: PayloadAction<ProductId>) {
      state.emptySizeChartDataCalled[payload] = true;
    },
    postEmptySizeChartFailure() {},

    postProductRequest(state, _action: PayloadAction<ProductRequest>) {
      state.postedProductRequest = false;
      state.alreadyRequested = false;
      state.requestLoading = true;
    },
    postProductRequestSuccess(state, { payload }: PayloadAction<{ message?: string } | undefined>) {
      state.postedProductRequest = true;
      state.alreadyRequested = !!payload?.message;
      state.requestLoading = false;
    },
    postProductRequestFailure(state) {
      state.postedProductRequest = false;
      state.alreadyRequested = false;
      state.requestLoading = false;
    },

    setDeliveryCollapsibleRequiredStatus(state, { payload }: PayloadAction<boolean>) {
      state.isDeliveryCollapsibleRequired = payload;
    },

    /** Clears the stores immediately when the location differs. */
    fetchInStoreRequest(
      { inStoreByProductId },
      { payload: { productId, ...query } }: PayloadAction<InStoreQuery>,
    ) {
      const entry = inStoreByProductId[productId];
      inStoreByProductId[productId] = {
        ...(entry && isSameSearch(entry.lastQuery, query) ? entry : noStores),
        loading: true,
        lastQuery: query,
      };
    },
    fetchInStoreSuccess(
      { inStoreByProductId },
      {
        payload: { productId, stores = [], ...answer },
      }: PayloadAction<StoreAnswer & { productId: ProductId }>,
    ) {
      inStoreByProductId[productId] = {
        stores,
        loading: false,
        error: null,
        fetchedAt: Date.now(),
        lastQuery: inStoreByProductId[productId]?.lastQuery,
        nearest_store_distance_cutoff_km: answer.nearest_store_distance_cutoff_km,
        ui_copies: answer.ui_copies,
      };
    },
    fetchInStoreFailure(
      { inStoreByProductId },
      { payload: { productId, error } }: PayloadAction<{ productId: ProductId; error: string }>,
    ) {
      const entry = inStoreByProductId[productId] ?? noStores;
      inStoreByProductId[productId] = { ...entry, loading: false, error, fetchedAt: Date.now() };
    },
  },
});

export const {
  fetchProductDetails,
  fetchProductDetailsSuccess,
  fetchProductDetailsFailure,
  setProductDetails,
  fetchSimilarProductDetails,
  fetchSimilarProductDetailsSuccess,
  fetchSimilarProductDetailsFailure,
  fetchShopTheLook,
  fetchShopTheLookSuccess,
  fetchShopTheLookFailure,
  fetchSocialStats,
  fetchSocialStatsSuccess,
  fetchSocialStatsFailure,
  fetchReturnDetails,
  fetchReturnDetailsSuccess,
  fetchReturnDetailsFailure,
  fetchOfferDetails,
  fetchOfferDetailsSuccess,
  fetchOfferDetailsFailure,
  fetchSizeInfo,
  fetchSizeInfoSuccess,
  fetchSizeInfoFailure,
  resetSizeInfoData,
  updateSizeInfo,
  fetchSizeChart,
  fetchSizeChartSuccess,
  fetchSizeChartFailure,
  postEmptySizeChart,
  postEmptySizeChartSuccess,
  postEmptySizeChartFailure,
  postProductRequest,
  postProductRequestSuccess,
  postProductRequestFailure,
  setDeliveryCollapsibleRequiredStatus,
  fetchInStoreRequest,
  fetchInStoreSuccess,
  fetchInStoreFailure,
} = PDPSlice.actions;
