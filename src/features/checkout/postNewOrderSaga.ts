import { recordLog } from '#/core/analytics';
import { backgroundTask, on, type Worker } from '#/core/store';
import { checkSimplApproval } from '#/core/utils/payments';
import { confirmOrder, getCardTokens, getPaymentInfo, initiateOrder } from './checkoutApi';
import { generateOrder } from './generateOrder';
import * as newOrder from './newOrderSlice';
import type { ConfirmationPayload } from './types';

const paymentInfoSaga: Worker<{ jwtToken: string }> = async ({ jwtToken }) =>
  newOrder.fetchPaymentInfoSuccess(await getPaymentInfo(jwtToken));

const cardTokenSaga: Worker<newOrder.CardTokenRequest> = async ({ customer_id, jwtToken }) =>
  newOrder.fetchCardTokenSuccess({ tokens: await getCardTokens(customer_id, jwtToken) });

const callGenerateOrder: Worker<newOrder.InitiateRequest> = async (request, { getState, isCurrent }) => {
  const { loginAccessToken: jwtToken, customersData } = getState().login;
  const approval = await checkSimplApproval(customersData.phone?.slice(-10) ?? '', customersData.email ?? '');
  if (!isCurrent()) return;

  const { order_json, ...order } = generateOrder(getState(), request, approval);
  const response = await initiateOrder(order_json, jwtToken);
  if ('out_of_stock_items' in response) {
    recordLog('Initiate Payment', response.error);
    return newOrder.fetchInitiatePaymentOutOfStock({ outOfStockItems: response.out_of_stock_items });
  }
  return newOrder.fetchInitiatePaymentSuccess({
    ...order,
    order_id: response.order.order.id,
    amount: order_json.payment_gateway_amount,
    address: request.address,
    simplPayload: approval ?? null,
    preEdd: response.order.edd,
    allPaymentMethods: response.payment_methods,
  });
};

const confirmationSaga: Worker<ConfirmationPayload> = async (payload, { getState }) =>
  newOrder.fetchOrderConfirmationStatusSuccessNew({
    order_id: payload.razorpay_order_id,
    confirmation: await confirmOrder(payload, getState().login.loginAccessToken),
  });

export const postNewOrderSaga = backgroundTask(
  on(newOrder.fetchPaymentInfo, paymentInfoSaga, newOrder.fetchPaymentInfoFailure),
  on(newOrder.fetchCardToken, cardTokenSaga, newOrder.fetchCardTokenFailure),
  on(newOrder.fetchInitiatePayment, callGenerateOrder, newOrder.fetchInitiatePaymentFailure, {
    query: (state) => state.newOrder.initiateQuery,
  }),
  on(newOrder.fetchOrderConfirmationStatus, confirmationSaga, newOrder.fetchOrderConfirmationStatusFailure),
);
