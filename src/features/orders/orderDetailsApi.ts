/*
 * Makes the requests behind order details: status, cancellation, returns and exchanges, fees,
 * transactions and reviews. Reads go through `get` and plain writes through `post`, while photos
 * and review forms use `sendFile`. Responses are checked here for the fields that callers depend
 * on, so a malformed one rejects instead of reaching the store half filled.
 */
import { adminApiBaseUrl, apiEndPoints, newApiBaseUrl, send, sendFile } from '#/net';
import { isRecord, orDefault, recordsOf, required, stringsOf, withDefaults } from '#/net/shape';
import { toFormPart } from '#/net/upload';
import type { ValidationQuery } from './orderDetailsSlice';
import type {
  CustomerReview,
  Eligibility,
  OrderLineStatus,
  Reason,
  ReturnFee,
  ReturnFeeQuery,
  ReturnRequest,
  ReviewPostResponse,
  ReviewRecord,
  StatusQuery,
  Transaction,
} from './orderTypes';

/**
 * A null or undefined value stays in the query as an empty one: `{ id: 7, sku: undefined }` gives
 * "?id=7&sku=". Values are encoded but names are not, so names must be plain.
 */
export const withQuery = (path: string, query: Record<string, unknown>) =>
  `${path}?${Object.entries(query)
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value ?? ''))}`)
    .join('&')}`;

const get = <Body>(url: string, jwtToken: string, baseUrl?: string) =>
  send<Body>({ method: 'GET', url, jwtToken, baseUrl });

async function post<Body extends object>(url: string, params: object, jwtToken: string, baseUrl?: string) {
  const { data } = await send<Body>({ method: 'POST', url, params, jwtToken, baseUrl });
  // An empty `data` object counts as a failure, so a cancellation or return is not taken as
  // accepted without any details.
  if (!Object.keys(required(data)).length) throw new Error('malformed response: empty');
  return data;
}

const jpeg = (uri: string, name: string) => ({ uri, name, type: 'image/jpeg' });

export async function getOrderStatus(query: StatusQuery, jwtToken: string): Promise<OrderLineStatus> {
  const { order_id, order_number, sku, isQuickCom } = query;
  const values = { order_id, order_number, sku, is_from_web: true, is_quick_order: isQuickCom };
  const body = await get<OrderLineStatus>(
    withQuery(apiEndPoints.orderStatus, values),
    jwtToken,
    newApiBaseUrl,
  );
  const defaults = { order_short_status: '', order_long_status: '', is_rvp: false, live_tracking_link: '' };
  // Only the short status is required. A rider without a phone number is left out altogether, so
  // `rider_details` is either absent or has a number to call.
  return {
    ...withDefaults(required(body, 'order_short_status'), defaults),
    order_tracking: recordsOf(body.order_tracking).map((row) =>
      withDefaults(row, { state: '', status: '', timestamp: '', text: '' }),
    ),
    rider_details: body.rider_details?.phoneNumber
      ? withDefaults(body.rider_details, { name: '' })
      : undefined,
  };
}

export const getEligibility = ({ item }: ValidationQuery, jwtToken: string) =>
  post<Eligibility>(apiEndPoints.validateOrder, item, jwtToken, newApiBaseUrl);

export async function getReasons(): Promise<Reason[]> {
  const body = await get<{ reasons: Reason[] }>(apiEndPoints.getAllReason, '', adminApiBaseUrl);
  return recordsOf(required(body, 'reasons').reasons).map((reason) => ({
    ...withDefaults(reason, { name: '', position: 0, collect_photos: false }),
    sub_reasons: recordsOf(reason.sub_reasons).map((each) => withDefaults(each, { name: '' })),
  }));
}

export async function getReturnFee(query: ReturnFeeQuery, jwtToken: string) {
  const body = await get<{ data: ReturnFee }>(withQuery(apiEndPoints.getReturnFee, query), jwtToken);
  return withDefaults(required(body, 'data').data, { return_string: '', return_confirm_string: '' });
}

export async function getTransactions(query: { order_id: string }, jwtToken: string) {
  const url = withQuery(apiEndPoints.transaction, query);
  return recordsOf(
    required(await get<{ transactions: Transaction[] }>(url, jwtToken), 'transactions').transactions,
  );
}

export const postCancellation = (request: { order_id: string }, jwtToken: string) =>
  post(apiEndPoints.cancelOrder, request, jwtToken);

/**
 * Any type other than "RETURN" is posted as an exchange.
 */
export function postReturnRequest(request: ReturnRequest, jwtToken: string) {
  const url = request.type === 'RETURN' ? apiEndPoints.postReturn : apiEndPoints.postExchange;
  return post(url, request, jwtToken, adminApiBaseUrl);
}

/** Resolves to the URL of the stored photo. */
export async function postReturnImage(uri: string, jwtToken: string) {
  // A browser's photo is a data URI, so the URI cannot supply the file name.
  const params = jpeg(uri, 'return_image.jpg');
  const url = apiEndPoints.returnImages;
  const body = await sendFile<{ data: { image_url: string } }>({ method: 'POST', url, params, jwtToken });
  return required(body.data, 'image_url').image_url;
}

export async function getCustomerReview(query: { product_id: number }, jwtToken: string) {
  const url = withQuery(apiEndPoints.getReviews, query);
  const { data } = await get<{ data: CustomerReview | null }>(url, jwtToken);
  // Null stands for "not reviewed". A rating of "4" becomes 4, while 0, a missing rating or text
  // that is not a number fails the comparison and gives null.
  return isRecord(data) && Number(data.rating) > 0 ? { rating: Number(data.rating) } : null;
}

/**
 * Sends a new review or, when `id` is given, an edit. Photos already stored and photos still on
 * the device travel in different fields.
 */
export async function postReviewForm({ review_images, id, ...fields }: ReviewRecord, jwtToken: string) {
  const form = new FormData();
  // The loop appends every remaining field as it is, so a field that needs converting must be
  // taken out in the parameter list, as `id` and `review_images` are.
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  // Stored photos are known by their "http" prefix and are sent back as addresses, not uploaded
  // again.
  const stored = review_images.filter((uri) => uri.startsWith('http'));
  if (stored.length) form.append('existing_review_images', JSON.stringify(stored));
  // The index counts new photos only: one stored and two new ones give review_image_0.jpg and
  // review_image_1.jpg. Awaiting each in turn keeps them in the shopper's order.
  for (const [index, uri] of review_images.filter((each) => !stored.includes(each)).entries()) {
    form.append('review_images', await toFormPart(jpeg(uri, `review_image_${index}.jpg`)));
  }
  if (id !== undefined) form.append('id', String(id));

  const request = { url: apiEndPoints.postReview, params: form, isFormDataProvided: true, jwtToken };
  const body = await sendFile<ReviewPostResponse>({ method: 'POST', ...request });
  // The id is required because a later edit has to send it back.
  const details = required(required(body.data).review_details, 'id');
  // The server keeps an earlier text when only stars are sent.
  const review = orDefault(details.review, fields.review);
  return { id: details.id, review, review_images: stringsOf(details.review_images) };
}
