import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type {
  CustomerReview,
  Eligibility,
  OrderLineItem,
  OrderLineStatus,
  PostedReview,
  Reason,
  ReturnFee,
  ReturnFeeQuery,
  ReturnRequest,
  ReviewRecord,
  StatusQuery,
  Transaction,
} from './orderTypes';

export type LoadStatus = 'loading' | 'loaded' | 'failed';
/** `loading` is true only while there is no status to show: a known one stays until the next has arrived. */
export type LineStatusEntry = { status: OrderLineStatus | null; loading: boolean };
export type ValidationQuery = {
  lineItemId: OrderLineItem['id'];
  item: { id: string; items: OrderLineItem[] };
  /** What is known stays until the response. Not after a change of the line, which would be offered again. */
  isRepeat?: boolean;
};
/** Each request makes a new one, so that only the latest response counts. */
type Entry<Data> = { status: LoadStatus; data?: Data };
type Entries<Data> = Record<string, Entry<Data> | undefined>;

export const statusKey = ({ order_id, sku }: Pick<StatusQuery, 'order_id' | 'sku'>) => `${order_id}-${sku}`;

const initialState = {
  /** By `statusKey`. The status is null if no request has succeeded. */
  orderStatuses: {} as Record<string, LineStatusEntry | undefined>,
  /** By line. */
  validatedOrder: {} as Entries<Eligibility[string]>,
  allReason: [] as Reason[],
  reasonsStatus: 'loading' as LoadStatus,
  /** By product. */
  returnFees: {} as Entries<ReturnFee>,
  /** By order. */
  transactions: {} as Entries<Transaction[]>,
  /** Orders cancelled in this session; the orders list may not say so yet. */
  canceledOrderIds: [] as string[],

  /** URL of the uploaded return photo. */
  imgUrlPost: '',
  imageStatus: 'loaded' as LoadStatus,
  /** Why the services refused the photo; empty after any other failure. */
  imageRefusal: '',

  /** By product. */
  CustomerReview: {} as Entries<CustomerReview | null>,
  /** Photos of the review being written: stored URLs and local URIs. */
  reviewImgUrls: [] as string[],
  showFloatingReviewModal: false,
  floatingReviewRating: 0,
  floatingReviewProductId: null as number | null,

  /** Counts the photos, so that the response for an earlier one is dropped. */
  imageQuery: 0,
};

export const orderDetailsSlice = createSlice({
  name: 'ordersDetails',
  initialState,
  reducers: {
    fetchOrderStatus(state, { payload }: PayloadAction<StatusQuery>) {
      const status = state.orderStatuses[statusKey(payload)]?.status ?? null;
      state.orderStatuses[statusKey(payload)] = { status, loading: !status };
    },
    fetchOrderStatusSuccess(state, { payload }: PayloadAction<StatusQuery & { status: OrderLineStatus }>) {
      state.orderStatuses[statusKey(payload)] = { status: payload.status, loading: false };
    },
    fetchOrderStatusFailure(state, { payload }: PayloadAction<StatusQuery>) {
      const status = state.orderStatuses[statusKey(payload)]?.status ?? null;
      state.orderStatuses[statusKey(payload)] = { status, loading: false };
    },
    /** For a line that the shopper has just changed: the status known so far must not stay. */
    forgetOrderStatus(state, { payload }: PayloadAction<StatusQuery>) {
      delete state.orderStatuses[statusKey(payload)];
    },

    validateOrder(state, { payload: { lineItemId, isRepeat } }: PayloadAction<ValidationQuery>) {
      const known = isRepeat && state.validatedOrder[lineItemId];
      state.validatedOrder[lineItemId] = known ? { ...known } : { status: 'loading' };
    },
    validateOrderSuccess(
      state,
      { payload: { lineItemId, data } }: PayloadAction<ValidationQuery & { data: Eligibility }>,
    ) {
      state.validatedOrder[lineItemId] = { status: 'loaded', data: data[lineItemId] };
    },
    validateOrderFailure(state, { payload: { lineItemId } }: PayloadAction<ValidationQuery>) {
      const entry = state.validatedOrder[lineItemId];
      if (entry?.status === 'loading') entry.status = 'failed';
    },

    getAllReason(state) {
      state.reasonsStatus = 'loading';
    },
    getAllReasonSuccess(state, { payload }: PayloadAction<Reason[]>) {
      state.allReason = payload;
      state.reasonsStatus = 'loaded';
    },
    getAllReasonFailure(state) {
      state.reasonsStatus = 'failed';
    },

    fetchReturnFee(state, { payload }: PayloadAction<ReturnFeeQuery>) {
      state.returnFees[payload.product_id ?? ''] = { status: 'loading' };
    },
    fetchReturnFeeSuccess(
      state,
      { payload: { product_id, data } }: PayloadAction<ReturnFeeQuery & { data: ReturnFee }>,
    ) {
      state.returnFees[product_id ?? ''] = { status: 'loaded', data };
    },
    fetchReturnFeeFailure() {},

    fetchTransaction(state, { payload }: PayloadAction<{ order_id: string }>) {
      state.transactions[payload.order_id] = { status: 'loading' };
    },
    fetchTransactionSuccess(
      state,
      { payload: { order_id, data } }: PayloadAction<{ order_id: string; data: Transaction[] }>,
    ) {
      state.transactions[order_id] = { status: 'loaded', data };
    },
    fetchTransactionFailure(state, { payload }: PayloadAction<{ order_id: string }>) {
      state.transactions[payload.order_id] = { status: 'failed' };
    },

    // The details screen learns the outcome of these three through `dispatchAndWait`.
    cancelOrder(_state, _action: PayloadAction<{ order_id: string }>) {},
    cancelOrderSuccess(state, { payload }: PayloadAction<string>) {
      state.canceledOrderIds.push(payload);
    },
    cancelOrderFailure() {},
    ApplyReturn(_state, _action: PayloadAction<ReturnRequest>) {},
    ApplyReturnFailure() {},
    ApplyExchange(_state, _action: PayloadAction<ReturnRequest>) {},
    ApplyExchangeFailure() {},

    fetchImage(state, _action: PayloadAction<{ imageUrl: string }>) {
      state.imageQuery += 1;
      state.imgUrlPost = '';
      state.imageStatus = 'loading';
    },
    fetchImageSuccess(state, { payload }: PayloadAction<string>) {
      state.imgUrlPost = payload;
      state.imageStatus = 'loaded';
    },
    fetchImageFailure(state, { payload }: PayloadAction<string>) {
      state.imageStatus = 'failed';
      state.imageRefusal = payload;
    },
    clearReturnImage(state) {
      state.imageQuery += 1;
      state.imgUrlPost = '';
      state.imageStatus = 'loaded';
    },

    fetchReviews(state, { payload }: PayloadAction<{ product_id: number }>) {
      state.CustomerReview[payload.product_id] = { status: 'loading' };
    },
    fetchReviewSuccess(
      state,
      { payload: { product_id, data } }: PayloadAction<{ product_id: number; data: CustomerReview | null }>,
    ) {
      state.CustomerReview[product_id] = { status: 'loaded', data };
    },
    fetchReviewFailure() {},

    postReview(_state, _action: PayloadAction<ReviewRecord>) {},
    postReviewSuccess(state, { payload }: PayloadAction<PostedReview>) {
      const data = { rating: Number(payload.rating) };
      state.CustomerReview[payload.shopify_product_id] = { status: 'loaded', data };
    },
    postReviewFailure() {},
    reviewImageUrl(state, { payload }: PayloadAction<string[]>) {
      state.reviewImgUrls = payload;
    },
    setShowFloatingReviewModal(
      state,
      { payload }: PayloadAction<{ show: boolean; rating: number; productId?: number }>,
    ) {
      state.showFloatingReviewModal = payload.show;
      state.floatingReviewRating = payload.show ? payload.rating : 0;
      state.floatingReviewProductId = payload.productId ?? state.floatingReviewProductId;
    },
  },
});

export const {
  fetchOrderStatus,
  fetchOrderStatusSuccess,
  fetchOrderStatusFailure,
  forgetOrderStatus,
  validateOrder,
  validateOrderSuccess,
  validateOrderFailure,
  getAllReason,
  getAllReasonSuccess,
  getAllReasonFailure,
  fetchReturnFee,
  fetchReturnFeeSuccess,
  fetchReturnFeeFailure,
  fetchTransaction,
  fetchTransactionSuccess,
  fetchTransactionFailure,
  cancelOrder,
  cancelOrderSuccess,
  cancelOrderFailure,
  ApplyReturn,
  ApplyReturnFailure,
  ApplyExchange,
  ApplyExchangeFailure,
  fetchImage,
  fetchImageSuccess,
  fetchImageFailure,
  clearReturnImage,
  fetchReviews,
  fetchReviewSuccess,
  fetchReviewFailure,
  postReview,
  postReviewSuccess,
  postReviewFailure,
  reviewImageUrl,
  setShowFloatingReviewModal,
} = orderDetailsSlice.actions;
