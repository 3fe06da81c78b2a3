import { z } from 'zod';
import type { Eligibility, Reason, ReturnFee } from '#/features/orders/orderTypes';
import type { App } from '../app';
import type { World } from '../world';
import { lineOf } from '../world/orders';
import { Refusal } from '../world/refusal';
import { returnReasons } from '../world/returnReasons';
import { receiveForm } from './multipart';
import { id, maybe, text } from './schemas';
import { signedIn } from './signedIn';

const complaint = z.object({
  reason_id: id,
  sub_reason_id: maybe(id),
  user_uploaded_images: z.array(text).max(4).default([]),
});

/** The whole line always comes back, so quantities are not read. */
const returnRequest = z.object({
  order_id: id,
  items: z
    .record(z.string(), complaint)
    .refine((items) => Object.keys(items).length === 1, 'Please choose one item.'),
  exchange_item_details: z.array(z.object({ variant_id: id })).default([]),
  type: z.enum(['RETURN', 'EXCHANGE']),
});

/** Cancellations, returns, exchanges and the chat reminder. */
export function afterSales(app: App, world: World) {
  const { afterSales: rules, chatReminders, orders, uploads } = world;

  app.post(
    '/newer/v2/order/line-item/eligibility',
    { schema: { body: z.object({ id, items: z.array(z.object({ id })).max(100) }) } },
    (request): Eligibility => {
      const order = orders.ownedBy(signedIn(world, request), request.body.id);
      const lines = request.body.items.map((item) => lineOf(order, item.id));
      return Object.fromEntries(
        lines.map((line) => [
          line.id,
          {
            return_eligible: !rules.objectionToReturn(order, line),
            exchange_eligible: !rules.objectionToExchange(order, line),
            cancel_eligible: !rules.objectionToCancel(order),
          },
        ]),
      );
    },
  );

  app.get('/admin/v1/public/reasons', (): { reasons: Reason[] } => ({
    reasons: returnReasons.map((reason, index) => ({
      reason_id: reason.id,
      name: reason.name,
      status: 'active',
      position: index + 1,
      allow_in_return: reason.forReturn,
      allow_in_exchange: reason.forExchange,
      collect_photos: reason.needsPhoto,
      sub_reasons: reason.subReasons.map(({ id: sub_reason_id, name }) => ({ sub_reason_id, name })),
    })),
  }));

  // Pick-up is free for every shopper and product, so the query is not read.
  app.get('/main/orders/return-fee', (request): { data: ReturnFee } => {
    signedIn(world, request);
    return {
      data: {
        return_fee: 0,
        return_string: 'Pick-up is free. There is no return fee.',
        return_confirm_string:
          'We will pick this item up and refund what you paid for it. Do you want to return it?',
      },
    };
  });

  app.post('/main/checkout/cancel-order/v4', { schema: { body: z.object({ order_id: id }) } }, (request) => {
    rules.cancel(orders.ownedBy(signedIn(world, request), request.body.order_id));
    return { success: true };
  });

  app.post('/admin/v2/post_orders_requests', { schema: { body: returnRequest } }, (request) => {
    const customer = signedIn(world, request);
    const { order_id, items, exchange_item_details, type } = request.body;
    const order = orders.ownedBy(customer, order_id);
    const [[lineId, item]] = Object.entries(items);
    const line = lineOf(order, Number(lineId));
    const why = {
      reasonId: item.reason_id,
      subReasonId: item.sub_reason_id,
      photos: item.user_uploaded_images.map((url) => uploads.ownedBy(customer, url)),
    };
    const [wanted] = exchange_item_details;
    if (type === 'RETURN') rules.requestReturn(order, line, why);
    else if (wanted) rules.requestExchange(order, line, wanted.variant_id, why);
    else throw new Refusal('Please choose a size.');
    return { success: true };
  });

  app.post('/main/orders/return-images', async (request) => {
    const customer = signedIn(world, request);
    const { files } = await receiveForm(request, { kinds: ['image'], maxMegabytes: 15, maxFiles: 1 });
    if (!files.length) throw new Refusal('Please add a photo of the item.');
    return { data: { image_url: uploads.save(customer, files[0]) } };
  });

  app.get('/notifications/notifications/live-chat-reminder/check', (request) => ({
    data: { exists: chatReminders.has(signedIn(world, request)) },
  }));

  // The message goes to the account's own number, whatever recipient the request names.
  const reminder = z.object({ notificationType: z.literal('live_chat_reminder') });
  app.post('/notifications/user/notifications/send', { schema: { body: reminder } }, (request) => {
    chatReminders.add(signedIn(world, request));
    return { success: true };
  });
}
