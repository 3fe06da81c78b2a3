import { z } from 'zod';
import type { PayoutLinkReply, RefundRecord, RefundsReply } from '#/features/orders/refunds/types';
import type { App } from '../app';
import { originOf } from '../origin';
import type { World } from '../world';
import { longDate } from '../world/dates';
import { amountRows, inRupees, toPaise, toRupees } from '../world/money';
import type { Refund } from '../world/refunds';
import { text } from './schemas';
import { signedIn } from './signedIn';

/** Where a refund went. The gateway's share comes first: the app takes the first name for it. */
export const sharesOf = ({ method, prepaid, wallet, coins }: Refund) =>
  amountRows([
    [method ?? 'Original Payment Method', prepaid],
    ['Wallet', wallet],
    ['X Coins', coins],
  ]);

/** The app prints amounts as received, so paise get both of their digits. */
const amountOf = (paise: number) => (paise % 100 ? toRupees(paise).toFixed(2) : toRupees(paise));

const recordOf = (refund: Refund): RefundRecord => ({
  shopifyRefundId: refund.id,
  shopifyOrderNumber: refund.orderNumber,
  utr: refund.prepaid ? refund.reference : null,
  rrn: refund.reference,
  paymentMode: sharesOf(refund).map(({ name }) => name),
  refundAmount: amountOf(refund.amount),
  refundCreatedAt: longDate(refund.at),
  lineItems: refund.productIds.map((shopifyProductId) => ({ shopifyProductId })),
  totalItemPrice: amountOf(refund.amount),
  returnFee: 0,
  walletAmount: amountOf(refund.wallet),
  prepaidAmount: amountOf(refund.prepaid),
  coinsAmount: amountOf(refund.coins),
});

const destination = z.discriminatedUnion('method', [
  z.object({
    method: z.literal('upi'),
    vpa: text.trim().regex(/^[\w.-]{2,64}@[a-z][a-z0-9]{1,31}$/i, 'Enter a UPI ID such as name@bank.'),
  }),
  z.object({
    method: z.literal('bank'),
    holder: text.trim().min(2, 'Enter the name of the account holder.'),
    account: text.trim().regex(/^\d{9,18}$/, 'An account number has 9 to 18 digits.'),
    ifsc: text.trim().regex(/^[a-z]{4}0[a-z0-9]{6}$/i, 'Enter an IFSC such as ABCD0123456.'),
  }),
]);

const masked = (to: z.infer<typeof destination>) =>
  to.method === 'upi'
    ? to.vpa.replace(/^(..)[^@]*/, '$1•••')
    : `the account ending in ${to.account.slice(-4)}`;

const paidOut = (paid: { amount: number; destination: string }) => ({
  amount: inRupees(paid.amount),
  destination: paid.destination,
});

/** Refunds, and the payout of wallet cash. The payout page needs no login: its id is the secret. */
export function refunds(app: App, world: World) {
  const { wallets } = world;

  app.get('/admin/v2/refunds', (request): RefundsReply => {
    const customer = signedIn(world, request);
    return {
      refunds: world.refunds.of(customer).map(recordOf),
      wallet: {
        cashBalance: toRupees(wallets.cash(customer)).toFixed(2),
        giftCardBalance: toRupees(wallets.giftCard(customer)).toFixed(2),
      },
    };
  });

  app.post('/admin/v1/wallet/customer/create-payout-link', (request): PayoutLinkReply => {
    const { id } = world.refunds.payoutLink(signedIn(world, request));
    return { success: true, data: { short_url: `${originOf(request)}/payout/${id}` } };
  });

  const params = z.object({ id: text });

  app.get('/site/api/payouts/:id', { schema: { params } }, (request) => {
    const { link, customer, payable } = world.refunds.payout(request.params.id);
    return {
      name: customer.name.split(' ')[0],
      payable: toRupees(payable),
      payableText: inRupees(payable),
      paid: link.paid && paidOut(link.paid),
      hasExpired: world.clock.now() >= link.expiresAt,
    };
  });

  const body = z.object({ amount: z.number(), to: destination });
  app.post(
    '/site/api/payouts/:id',
    { schema: { params, body } },
    ({ params: { id }, body: { amount, to } }) =>
      paidOut(world.refunds.claimPayout(id, toPaise(amount), masked(to))),
  );
}
