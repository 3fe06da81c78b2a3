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
export type ValidationQuery = { item: { id: string; items: OrderLineItem[] } };

export const statusKey = ({ order_id, sku }: Pick<StatusQuery, 'order_id' | 'sku'>) => `${order_id}-${sku}`;

const initialState = {
  /** By `statusKey`. The status is null if no request has succeeded. */
  orderStatuses: {} as Record<string, LineStatusEntry | undefined>,
  validatedOrder: {} as Eligibility,
  validationStatus: 'loading' as LoadStatus,
  allReason: [] as Reason[],
  reasonsStatus: 'loading' as LoadStatus,
  returnFeeString: '',
  returnConfirmString: '',
  transactions: [] as Transaction[],
  transactionsStatus: 'loading' as LoadStatus,
  /** Orders cancelled in this session; the orders list may not say so yet. */
  canceledOrderIds: [] as string[],

  /** URL of the uploaded return photo. */
  imgUrlPost: '',
  imageStatus: 'loaded' as LoadStatus,
  /** Why the services refused the photo; empty after any other failure. */
  imageRefusal: '',

  CustomerReview: null as CustomerReview | null,
  reviewPost: null as PostedReview | null,
  /** Photos of the review being written: stored URLs and local URIs. */
  reviewImgUrls: [] as string[],
  showFloatingReviewModal: false,
  floatingReviewRating: 0,
  floatingReviewProductId: null as number | null,

  /** Request counters, used to drop the responses for an earlier order or photo. */
  queries: { validation: 0, returnFee: 0, transactions: 0, image: 0, review: 0 },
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

    validateOrder(state, _action: PayloadAction<ValidationQuery>) {
      state.queries.validation += 1;
      state.validatedOrder = {};
      state.validationStatus = 'loading';
    },
    validateOrderSuccess(state, { payload }: PayloadAction<Eligibility>) {
      state.validatedOrder = payload;
      state.validationStatus = 'loaded';
    },
    validateOrderFailure(state) {
      state.validationStatus = 'failed';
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

    fetchReturnFee(state, _action: PayloadAction<ReturnFeeQuery>) {
      state.queries.returnFee += 1;
      state.returnFeeString = '';
      state.returnConfirmString = '';
    },
    fetchReturnFeeSuccess(state, { payload }: PayloadAction<ReturnFee>) {
      state.returnFeeString = payload.return_string;
      state.returnConfirmString = payload.return_confirm_string;
    },
    fetchReturnFeeFailure() {},

    fetchTransaction(state, _action: PayloadAction<{ order_id: string }>) {
      state.queries.transactions += 1;
      state.transactions = [];
      state.transactionsStatus = 'loading';
    },
    fetchTransactionSuccess(state, { payload }: PayloadAction<Transaction[]>) {
      state.transactions = payload;
      state.transactionsStatus = 'loaded';
    },
    fetchTransactionFailure(state) {
      state.transactionsStatus = 'failed';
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
      state.queries.image += 1;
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
      state.queries.image += 1;
      state.imgUrlPost = '';
      state.imageStatus = 'loaded';
    },

    fetchReviews(state, _action: PayloadAction<{ product_id: number }>) {
      state.queries.review += 1;
      state.CustomerReview = null;
    },
    fetchReviewSuccess(state, { payload }: PayloadAction<CustomerReview | null>) {
      state.CustomerReview = payload;
    },
    fetchReviewFailure() {},

    postReview(_state, _action: PayloadAction<ReviewRecord>) {},
    postReviewSuccess(state, { payload }: PayloadAction<PostedReview>) {
      state.reviewPost = payload;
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
