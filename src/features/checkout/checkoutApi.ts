import { isAxiosError } from 'axios';
import { apiEndPoints, isRefusal, send } from '#/net';
import { isRecord, orDefault, recordsOf, required, stringsOf, withDefaults } from '#/net/shape';
import type {
  CardToken,
  ConfirmationPayload,
  InitiateRefusal,
  InitiateResponse,
  InventoryCheck,
  OrderConfirmation,
  OrderGroup,
  OrderPayload,
  PaymentInfo,
  ShippingItem,
  SimplTokenRequest,
  SimplTokenResponse,
} from './types';

const post = async <Body>(url: string, params: object, jwtToken?: string) =>
  (await send<Body>({ method: 'POST', url, params, jwtToken })).data;

export async function getPaymentInfo(jwtToken: string): Promise<PaymentInfo> {
  const body = await send<{ data: PaymentInfo }>({ method: 'GET', url: apiEndPoints.paymentInfo, jwtToken });
  const { razorpay_user_id, vpa_list, used_card } = required(body, 'data').data;
  return {
    razorpay_user_id: razorpay_user_id ?? null,
    vpa_list: stringsOf(vpa_list),
    used_card: !!used_card,
  };
}

export async function getCardTokens(customerId: string | null, jwtToken: string) {
  const url = `${apiEndPoints.cardToken}?customer_id=${encodeURIComponent(customerId ?? '')}`;
  const body = await send<{ data: { tokens: CardToken[] } }>({ method: 'GET', url, jwtToken });
  return recordsOf(required(body, 'data').data.tokens).filter(({ id, card }) => id && card?.last4);
}

export async function initiateOrder(order_json: OrderPayload, jwtToken: string): Promise<InitiateResponse> {
  const body = required(await post<InitiateResponse>(apiEndPoints.initiate, { order_json }, jwtToken));
  if ('out_of_stock_items' in body && orDefault(body.out_of_stock_items, []).length) return body;
  if (!('order' in body)) throw new Error('malformed response: no order');
  const { id } = required(body.order?.order, 'id');
  return {
    order: { order: { id }, edd: orDefault(body.order.edd, '') },
    payment_methods: orDefault(body.payment_methods, {}),
  };
}

/** Why the services refused to initiate an order; undefined for any other failure, too. */
export const refusalCode = (error: unknown) =>
  isRefusal(error) && isAxiosError<InitiateRefusal>(error) ? error.response?.data?.code : undefined;

/** The order can never be paid. The message, which may be empty, is for the shopper. */
export class PaymentClosed extends Error {}

export async function fetchSimplToken(request: SimplTokenRequest) {
  const data = (await post<SimplTokenResponse>(apiEndPoints.simplToken, request))?.data;
  if (data?.final === true) throw new PaymentClosed(orDefault(data.message, ''));
  return orDefault(data?.token, '');
}

const readGroup = (group?: OrderGroup) =>
  isRecord(group) ? withDefaults(group, { orders: [], product_details: {} }) : undefined;

export async function confirmOrder(
  payload: ConfirmationPayload,
  jwtToken: string,
): Promise<OrderConfirmation> {
  const body = required(await post<OrderConfirmation>(apiEndPoints.confirmation, { payload }, jwtToken));
  return {
    payment_status: orDefault(body.payment_status, ''),
    message: orDefault(body.message, '') || undefined,
    final: body.final === true,
    quick_com: readGroup(body.quick_com),
    omni: readGroup(body.omni),
  };
}

/** The variants among `items` that are sold out. */
export async function fetchOutOfStock(items: ShippingItem[], jwtToken: string) {
  const body = await post<{ data: InventoryCheck }>(apiEndPoints.checkInventory, { items }, jwtToken);
  return orDefault<number[]>(body?.data?.out_of_stock, []);
}
