import { z } from 'zod';
import type { App } from '../../app';
import type { World } from '../../world';
import { id, paise, text } from '../schemas';
import { signedIn } from '../signedIn';
import { signedInCreator } from '../signedInCreator';

const body = z.object({
  gig_application_id: text,
  order_json: z.object({
    wallet_balance_used: paise,
    coins_used: paise,
    order: z.object({
      shipping_address: id.optional().catch(undefined),
      line_items: z
        .array(z.object({ variant_id: id, quantity: z.literal(1) }))
        .min(1, 'Please pick a product first.')
        .max(50),
    }),
  }),
});

export function gigOrderRoute(app: App, world: World) {
  const { applications, orders } = world.gigs;

  app.post('/main/checkout/creators/create-order', { schema: { body } }, (request) => {
    const application = applications.ownedBy(
      signedInCreator(world, request),
      request.body.gig_application_id,
    );
    const { order, wallet_balance_used, coins_used } = request.body.order_json;
    return {
      order_number: orders.place(signedIn(world, request), application, {
        variantIds: order.line_items.map(({ variant_id }) => variant_id),
        addressId: order.shipping_address,
        wallet: wallet_balance_used,
        coins: coins_used,
      }),
    };
  });
}
