import { z } from 'zod';
import type { NpsForm, NpsQuestion } from '#/features/orders/feedbackTypes';
import type { App } from '../app';
import type { World } from '../world';
import type { Customer } from '../world/customers';
import { isoTime } from '../world/dates';
import { type FormType, formTypes } from '../world/nps';
import { maybe, text } from './schemas';
import { signedIn } from './signedIn';

const formType = z.enum(formTypes, 'This feedback link is not valid.');
const score = maybe(z.int().min(0).max(10));

const answer = z.object({
  formType,
  shopifyOrderNumber: z.union([z.number(), text]).transform(String),
  npsScore: score,
  deliveryRating: score,
  returnExperienceRating: score,
  storeExperienceRating: score,
  freeTextFeedback: z.string().max(2000),
  triggerEvent: text,
});

const experiences = {
  online_order: { id: 'delivery_rating', field: 'deliveryRating', about: 'our delivery' },
  return_order: { id: 'return_rating', field: 'returnExperienceRating', about: 'our return service' },
  store_order: { id: 'store_rating', field: 'storeExperienceRating', about: 'the store that you visited' },
} as const;

function questionsOf(type: FormType, hasProducts: boolean): NpsQuestion[] {
  const { id, about } = experiences[type];
  const rating = (id: string, text: string, mandatory = true) => ({ id, type: 'rating', text, mandatory });
  return [
    rating('nps_score', 'How likely are you to recommend Quelto to a friend?'),
    rating(id, `How likely are you to recommend ${about}?`),
    ...(hasProducts ? [rating('product_rating', 'How do you like what you bought?', false)] : []),
    {
      id: 'free_text',
      type: 'text',
      text: 'Tell us more to finish: what could we do better?',
      mandatory: false,
    },
  ];
}

/** The feedback form of a shopper's own order or store bill, and its answers. */
export function nps(app: App, world: World) {
  const { orders, storeBills, ownReviews } = world;

  function purchaseOf(customer: Customer, type: FormType, number: string) {
    if (type === 'store_order') {
      const bill = storeBills.ownedBy(customer, number);
      return {
        number: bill.number,
        id: bill.number,
        at: bill.at,
        lines: bill.lines,
        billNumber: bill.number,
      };
    }
    const order = orders.byNumber(customer, Number(number));
    return {
      number: order.number,
      id: order.id,
      at: order.createdAt,
      lines: ownReviews.deliveredLines(order),
    };
  }

  app.get(
    '/admin/v1/nps/form/:number',
    { schema: { params: z.object({ number: text }), querystring: z.object({ formType }) } },
    (request): NpsForm => {
      const type = request.query.formType;
      const purchase = purchaseOf(signedIn(world, request), type, request.params.number);
      const products = ownReviews.productsOf(purchase.lines);
      return {
        questions: questionsOf(type, products.length > 0),
        order: {
          order_number: purchase.number,
          id: purchase.id,
          created_at: isoTime(purchase.at),
          retail_order_number: purchase.billNumber,
        },
        products: products.map((product) => ({
          shopifyProductId: product.shopify_product_id,
          shopifyProductType: product.shopify_product_type,
          previewImage: product.preview_image,
          title: product.title,
        })),
        product_ids: products.map((product) => product.shopify_product_id),
      };
    },
  );

  app.post('/admin/v1/nps/auth/response', { schema: { body: answer } }, (request) => {
    const { body } = request;
    const customer = signedIn(world, request);
    world.nps.answer(customer, {
      formType: body.formType,
      number: String(purchaseOf(customer, body.formType, body.shopifyOrderNumber).number),
      recommendation: body.npsScore ?? 0,
      experience: body[experiences[body.formType].field] ?? 0,
      text: body.freeTextFeedback.trim(),
      source: body.triggerEvent,
    });
    return { message: 'Thank you' };
  });
}
