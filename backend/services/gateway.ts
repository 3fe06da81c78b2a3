import { z } from 'zod';
import type { PaymentReport, PaymentVerdict } from '#/platform/testPayment';
import type { App } from '../app';
import type { World } from '../world';
import { Refusal } from '../world/refusal';
import { text } from './schemas';

const report = z.object({
  order_id: text,
  amount: z.int().nonnegative(),
  instrument: z.union([
    z.object({ method: z.enum(['upi', 'netbanking', 'paylater', 'emi']) }),
    z.object({
      method: z.literal('card'),
      network: text.regex(/^[A-Za-z ]{1,20}$/),
      last4: text.regex(/^\d{4}$/),
      save: z.boolean(),
    }),
    z.object({ method: z.literal('saved_card'), token: text }),
  ]),
  decision: z.enum(['approve', 'decline', 'over_limit']),
}) satisfies z.ZodType<PaymentReport>;

/** A colour and an initial, drawn as a path because an image cannot count on fonts. */
const upiLogos = new Map([
  ['com.google.android.apps.nbu.paisa.user', ['#4285F4', 'M26 14.5A8 8 0 1 0 28 20h-7']],
  ['com.phonepe.app', ['#5F259F', 'M16 29V12h5a5 5 0 0 1 0 10h-5']],
  ['net.one97.paytm', ['#00A5DB', 'M15 30V13m0 6a6 6 0 1 1 0 .1']],
]);

/** The payment gateway. Like a real one it knows no login: the payment order's id is the right to pay it. */
export function gateway(app: App, { payments }: World) {
  app.post('/gateway/v1/payments', { schema: { body: report } }, ({ body }): PaymentVerdict => {
    const order = payments.find(body.order_id);
    if (!order) throw new Refusal('We do not know this order. Please start again.', 404);
    if (body.decision === 'approve') payments.approve(order, body.amount, body.instrument);
    if (order.settlement) return { status: 'paid' };
    // A decline leaves no trace, so that it cannot be taken for the outcome of the next attempt.
    if (body.decision !== 'approve') return { status: 'declined' };
    throw new Refusal(order.closedBecause ?? 'This order cannot be paid', 409);
  });

  app.get(
    '/gateway/v1/upi-apps/:name/logo.svg',
    { schema: { params: z.object({ name: text }) } },
    ({ params }, reply) => {
      const logo = upiLogos.get(params.name);
      if (!logo) return reply.callNotFound();
      const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="120" height="120" viewBox="0 0 40 40">
        <rect width="40" height="40" rx="10" fill="${logo[0]}"/>
        <path d="${logo[1]}" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/>
      </svg>`;
      return reply.type('image/svg+xml').send(Buffer.from(svg));
    },
  );
}
