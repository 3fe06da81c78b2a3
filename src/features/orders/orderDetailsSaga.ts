import type { UnknownAction } from '@reduxjs/toolkit';
import { recordLog } from '#/core/analytics';
import { backgroundTask, on, type Worker, type WorkerTools } from '#/core/store';
import { callWalletDataOnProfile, updateFloatingWidgetData } from '#/features/cart/cartSlice';
import { refusalMessage } from '#/net';
import * as api from './orderDetailsApi';
import * as details from './orderDetailsSlice';
import type { ReturnFeeQuery, ReturnRequest, ReviewRecord, StatusQuery } from './orderTypes';
import { updateUGCProductReview } from './ugcSlice';

const tokenOf = ({ getState }: WorkerTools) => getState().login.loginAccessToken;

const orderStatus: Worker<StatusQuery> = async (query, tools) =>
  details.fetchOrderStatusSuccess({ ...query, status: await api.getOrderStatus(query, tokenOf(tools)) });

const validation: Worker<details.ValidationQuery> = async (query, tools) =>
  details.validateOrderSuccess({ ...query, data: await api.getEligibility(query, tokenOf(tools)) });

const reasons = async () => details.getAllReasonSuccess(await api.getReasons());

const returnFee: Worker<ReturnFeeQuery> = async (query, tools) =>
  details.fetchReturnFeeSuccess({ ...query, data: await api.getReturnFee(query, tokenOf(tools)) });

const transactions: Worker<{ order_id: string }> = async (query, tools) =>
  details.fetchTransactionSuccess({ ...query, data: await api.getTransactions(query, tokenOf(tools)) });

const cancellation: Worker<{ order_id: string }> = async (request, tools) => {
  await api.postCancellation(request, tokenOf(tools));
  return details.cancelOrderSuccess(request.order_id);
};

const returnRequest: Worker<ReturnRequest> = async (request, tools) => {
  await api.postReturnRequest(request, tokenOf(tools));
  return undefined;
};

const imageReturn: Worker<{ imageUrl: string }> = async ({ imageUrl }, tools) =>
  details.fetchImageSuccess(await api.postReturnImage(imageUrl, tokenOf(tools)));

const noImage = (_: unknown, error: unknown) => details.fetchImageFailure(refusalMessage(error) ?? '');

const customerReview: Worker<{ product_id: number }> = async (query, tools) =>
  details.fetchReviewSuccess({ ...query, data: await api.getCustomerReview(query, tokenOf(tools)) });

const postReviews: Worker<ReviewRecord> = async (record, tools) => {
  const { shopify_product_id, rating } = record;
  const posted = {
    shopify_product_id,
    rating,
    ...(await api.postReviewForm(record, tokenOf(tools))),
  };
  tools.dispatch(updateUGCProductReview(posted));
  tools.dispatch(updateFloatingWidgetData(posted));
  // Photos earn a club member coins.
  if (posted.review_images.length) tools.dispatch(callWalletDataOnProfile(true));
  return details.postReviewSuccess(posted);
};

/** A failure action that also writes a line to the crash log. */
const logged =
  (tag: string, failure: (request: never) => UnknownAction) => (request: unknown, error: unknown) => {
    recordLog(tag, error);
    return failure(request as never);
  };

/** The details screen guards against a double press; the queue lets another order's request follow. */
const inTurn = { queue: 'afterSales' };

export const orderDetailsSaga = backgroundTask(
  on(
    details.fetchOrderStatus,
    orderStatus,
    logged('Order Status', details.fetchOrderStatusFailure),
    // Every request makes a new entry, so only the latest response for a line counts.
    { query: (state, query) => state.orderDetails.orderStatuses[details.statusKey(query)] },
  ),
  on(details.validateOrder, validation, logged('Validate Order', details.validateOrderFailure), {
    query: (state, { lineItemId }) => state.orderDetails.validatedOrder[lineItemId],
  }),
  on(details.getAllReason, reasons, logged('All Reasons', details.getAllReasonFailure)),
  on(details.fetchReturnFee, returnFee, logged('Return Fee', details.fetchReturnFeeFailure), {
    query: (state, { product_id }) => state.orderDetails.returnFees[product_id ?? ''],
  }),
  on(details.fetchTransaction, transactions, logged('Get Transaction Fee', details.fetchTransactionFailure), {
    query: (state, { order_id }) => state.orderDetails.transactions[order_id],
  }),
  on(details.cancelOrder, cancellation, details.cancelOrderFailure, inTurn),
  on(details.ApplyReturn, returnRequest, logged('Return Posting', details.ApplyReturnFailure), inTurn),
  on(details.ApplyExchange, returnRequest, logged('Exchange Posting', details.ApplyExchangeFailure), inTurn),
  on(details.fetchImage, imageReturn, noImage, { query: (state) => state.orderDetails.imageQuery }),
  on(details.fetchReviews, customerReview, details.fetchReviewFailure, {
    query: (state, { product_id }) => state.orderDetails.CustomerReview[product_id],
  }),
  on(details.postReview, postReviews, details.postReviewFailure, { queue: 'review' }),
);
