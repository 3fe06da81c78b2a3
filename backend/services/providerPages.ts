import { readFileSync } from 'node:fs';
import type { FastifyReply } from 'fastify';
import { z } from 'zod';
import type { App } from '../app';
import type { World } from '../world';
import { inRupees } from '../world/money';
import { text } from './schemas';

const pages = {
  link: {
    title: 'Simpl Pay Later',
    note: 'Link Simpl to Quelto once. This order goes on your next Simpl bill.',
    approve: 'Link and pay',
  },
  'pay-in-3': {
    title: 'Simpl Pay in 3',
    note: 'A third now and the rest in 2 EMIs, at 0% interest.',
    approve: 'Approve',
  },
};

type Page = keyof typeof pages;

export const providerPagePath = (page: Page, orderId: string) => `/providers/simpl/${page}/${orderId}`;

/** A page of the shop's own site: reaching it tells the app to close the provider's page. */
const returnPath = '/checkout/return';
const fontPath = '/providers/font.ttf';

const style = `
  @font-face { font-family: Outfit; src: url(${fontPath}); font-display: swap; }
  :root { color-scheme: light dark; --ink: #000; --paper: #fff; }
  @media (prefers-color-scheme: dark) { :root { --ink: #fff; --paper: #000; } }
  body { margin: 0; min-height: 100vh; display: flex; flex-direction: column; text-align: center;
    font: 15px/1.45 Outfit, sans-serif; color: var(--ink); background: var(--paper); }
  header { display: flex; justify-content: space-between; padding: 12px 16px; font-size: 13px;
    color: #000; background: #fbbc04; }
  main { margin: auto; padding: 24px 32px; }
  h1 { font-size: 16px; text-transform: uppercase; }
  .amount { margin: 0; font-size: 36px; }
  form { display: grid; grid-template-columns: 1fr 1fr; gap: 10px; padding: 16px; }
  button { height: 48px; border: 1px solid var(--ink); border-radius: 0; font: inherit; text-transform: uppercase;
    color: var(--ink); background: none; cursor: pointer; }
  button:first-child { grid-column: span 2; color: var(--paper); background: var(--ink); }`;

/** A plain form submission inside a frame would add an entry to the history of the app's browser tab. */
const submitInPlace = `<script>
  document.forms[0].onsubmit = async (event) => {
    event.preventDefault();
    event.target.inert = true;
    const response = await fetch(event.submitter.formAction, { method: 'POST' }).catch(() => undefined);
    if (response?.ok) location.replace('${returnPath}');
    else location.reload();
  };
</script>`;

/** `content` is not escaped: it may hold only our own strings, numbers and generated ids. */
export const sendPage = (reply: FastifyReply, content: string) =>
  reply
    .type('text/html; charset=utf-8')
    .header('cache-control', 'no-store')
    .send(
      Buffer.from(`<!doctype html><html lang="en"><meta name="viewport" content="width=device-width, initial-scale=1">
        <title>Test payment</title><style>${style}</style>
        <header><b>TEST PAYMENT</b><span>No real money moves</span></header>${content}</html>`),
    );

const params = z.object({ page: z.enum(['link', 'pay-in-3']), id: text });
const decided = params.extend({ decision: z.enum(['approve', 'decline', 'over_limit']) });

/** The pay-later provider's pages, where the shopper plays the provider's part. */
export function providerPages(app: App, { payments, payLater }: World) {
  app.get('/providers/simpl/:page/:id', { schema: { params } }, ({ params: { page, id } }, reply) => {
    const order = payments.find(id);
    const session = order && payLater.sessionOf(order);
    const isOver =
      order?.settlement || order?.closedBecause || (page === 'pay-in-3' && session?.isPayIn3Declined);
    if (!order || !session || isOver) return reply.redirect(returnPath, 303);
    // Closing the page counts as a refusal, also after an approval on an earlier visit.
    if (page === 'link') payLater.link(order, false);
    const { title, note, approve } = pages[page];
    const button = (decision: string, label: string) =>
      `<button formaction="${providerPagePath(page, order.id)}/${decision}">${label}</button>`;
    return sendPage(
      reply,
      `<main><h1>${title}</h1><p class="amount">${inRupees(order.amount)}</p>
        <p>${note}</p></main>
      <form method="post">
        ${button('approve', approve)}${button('decline', 'Decline')}${button('over_limit', 'Over the limit')}
      </form>${submitInPlace}`,
    );
  });

  app.register(async (scope: App) => {
    // The form has no fields: its buttons carry the decision in the path.
    scope.addContentTypeParser('application/x-www-form-urlencoded', (_request, _body, done) => done(null));
    scope.post(
      '/providers/simpl/:page/:id/:decision',
      { schema: { params: decided } },
      ({ params }, reply) => {
        const order = payments.find(params.id);
        const decide = params.page === 'link' ? payLater.link : payLater.payIn3;
        if (order) decide(order, params.decision === 'approve');
        return reply.redirect(returnPath, 303);
      },
    );
  });

  app.get(returnPath, (_, reply) => sendPage(reply, '<main><p>Returning to Quelto…</p></main>'));

  app.get(fontPath, (_, reply) =>
    reply
      .type('font/ttf')
      .header('cache-control', 'public, max-age=2592000')
      .send(readFileSync(require.resolve('@expo-google-fonts/outfit/400Regular/Outfit_400Regular.ttf'))),
  );
}
