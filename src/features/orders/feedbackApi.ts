/*
 * Fetches the purchases open to review and the feedback form, and posts the form's answers. Both
 * fetches throw when their main list is missing and fill smaller gaps with defaults.
 */
import { adminApiBaseUrl, apiEndPoints, send } from '#/net';
import { orDefault, recordsOf, required, stringsOf, withDefaults } from '#/net/shape';
import type { NpsAnswer, NpsForm, UGCProduct } from './feedbackTypes';

export type NpsQuery = { order_number: string; formType: string; jwtToken: string };
export type NpsUpdate = { update_nps: NpsAnswer; jwtToken: string };

export async function fetchPastPurchases(jwtToken: string): Promise<UGCProduct[]> {
  const body = await send<{ data: { products: UGCProduct[] } }>({
    method: 'GET',
    url: apiEndPoints.ugc,
    jwtToken,
  });
  // The review is split off so that it gets defaults of its own; a purchase without one keeps its
  // empty value.
  return recordsOf(required(body.data, 'products').products).map(
    ({ review_details: review, ...product }) => ({
      ...withDefaults(product, { product_title: '' }),
      review_details: review && {
        ...withDefaults(review, { rating: 0, review: '' }),
        review_images: stringsOf(review.review_images),
      },
    }),
  );
}

export async function fetchNpsForm({ order_number, formType, jwtToken }: NpsQuery): Promise<NpsForm> {
  const body = await send<NpsForm>({
    method: 'GET',
    baseUrl: adminApiBaseUrl,
    url: `${apiEndPoints.nps}${encodeURIComponent(order_number)}?formType=${encodeURIComponent(formType)}`,
    jwtToken,
  });
  // Only the questions are required. `order` passes through unchecked and may be undefined.
  const { questions, order, products, product_ids } = required(body, 'questions');
  return {
    order,
    questions: recordsOf(questions).map((question) => withDefaults(question, { text: '' })),
    products: recordsOf(products).map((each) => withDefaults(each, { title: '', shopifyProductType: '' })),
    product_ids: orDefault(product_ids, []),
  };
}

export async function postNpsAnswer({ update_nps: params, jwtToken }: NpsUpdate) {
  // The response is ignored, so a rejection from `send` is the caller's only sign of failure.
  await send({ method: 'POST', baseUrl: adminApiBaseUrl, url: apiEndPoints.postNps, params, jwtToken });
}
