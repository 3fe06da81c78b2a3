import { z } from 'zod';
import type { App } from '../../app';
import type { World } from '../../world';
import type { Creator } from '../../world/creators';
import { longDate } from '../../world/dates';
import { offerById } from '../../world/gigs/applications';
import { amountOf, type Payout, payoutModes } from '../../world/gigs/payouts';
import { inRupees } from '../../world/money';
import { Refusal } from '../../world/refusal';
import { sendPage } from '../providerPages';
import { text } from '../schemas';
import { escapeHtml } from './html';

const params = z.object({ code: text });

const invoiceStyle = `
  body { max-width: 640px; margin: auto; padding: 20px; font: 13px/1.5 system-ui, sans-serif; color: #000; background: #fff; }
  h1 { margin: 0; font-size: 20px; letter-spacing: 2px; }
  h2 { margin: 18px 0 2px; font-size: 11px; text-transform: uppercase; color: #666; }
  p { margin: 0; }
  table { width: 100%; margin-top: 18px; border-collapse: collapse; }
  th, td { padding: 8px 0; border-top: 1px solid #ddd; text-align: left; }
  tr > :last-child { padding-left: 12px; text-align: right; white-space: nowrap; }`;

/** The invoice is self-contained HTML, because the app saves it as one file. */
function invoicePage(payout: Payout, { kycDetails }: Creator) {
  const { name = '', address = '', panNumber = '' } = kycDetails ?? {};
  const withheld = Math.min(payout.taxDue, payout.earnings);
  const row = (label: string, value: string, cell = 'td') =>
    `<tr><${cell}>${label}</${cell}><${cell}>${value}</${cell}></tr>`;
  return `<!doctype html><html lang="en"><meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1"><link rel="icon" href="data:,">
    <title>Invoice ${payout.invoiceNumber}</title><style>${invoiceStyle}</style>
    <h1>INVOICE</h1><p>${payout.invoiceNumber} · ${longDate(payout.at)}</p>
    <h2>From</h2><p><b>${escapeHtml(name)}</b></p><p>${escapeHtml(address)}</p>
    ${panNumber && `<p>PAN ending in ${escapeHtml(panNumber.slice(-4))}</p>`}
    <h2>To</h2><p><b>Quelto</b></p><p>Creator Program, Bengaluru</p>
    <table>${row('Gig', 'Fee', 'th')}
    ${payout.gigs.map(({ gigId, earnings }) => row(offerById(gigId).name, inRupees(earnings))).join('')}
    ${row('TDS', inRupees(-withheld))}${row('Payout', inRupees(payout.earnings - withheld), 'th')}</table></html>`;
}

function payoutPage(payout: Payout) {
  const { code, collectedBy } = payout;
  const note = collectedBy
    ? `Paid. The money is on its way by ${collectedBy} transfer.`
    : 'Choose how you would like to receive your earnings.';
  const buttons = payoutModes.map(
    (mode) => `<button formaction="/creator-payouts/${code}/${mode}">${mode}</button>`,
  );
  return `<main><h1>Quelto Squad payout</h1><p class="amount">${inRupees(amountOf(payout))}</p><p>${note}</p></main>
    ${collectedBy ? '' : `<form method="post">${buttons.join('')}</form>`}`;
}

/** The pages behind payout and invoice links. They open without a login, so the code in the path is the secret. */
export function payoutPages(app: App, { creators, gigs: { payouts } }: World) {
  function payoutBy(code: string) {
    const payout = payouts.byCode(code);
    if (!payout) throw new Refusal('This payout link does not exist.', 404);
    return payout;
  }

  app.get('/creator-payouts/:code', { schema: { params } }, ({ params: { code } }, reply) =>
    sendPage(reply, payoutPage(payoutBy(code))),
  );

  app.register(async (scope: App) => {
    scope.addContentTypeParser('application/x-www-form-urlencoded', (_request, _body, done) => done(null));
    scope.post(
      '/creator-payouts/:code/:mode',
      { schema: { params: params.extend({ mode: z.enum(payoutModes) }) } },
      ({ params: { code, mode } }, reply) => {
        const payout = payoutBy(code);
        payouts.collect(payout, mode);
        return reply.redirect(`/creator-payouts/${payout.code}`, 303);
      },
    );
  });

  app.get('/creator-invoices/:code/invoice.html', { schema: { params } }, ({ params: { code } }, reply) => {
    const payout = payouts.byInvoiceCode(code);
    const creator = payout && creators.byId(payout.creatorId);
    if (!creator) throw new Refusal('This invoice does not exist.', 404);
    return reply
      .type('text/html; charset=utf-8')
      .header('cache-control', 'no-store')
      .send(Buffer.from(invoicePage(payout, creator)));
  });
}
