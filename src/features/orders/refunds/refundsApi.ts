/*
 * Talks to the admin API about refunds and brings its replies into a fixed shape. Missing texts
 * become empty strings, unreadable amounts become 0 and a missing wallet becomes null, so the
 * slice and the cards need few checks of their own.
 */
import { adminApiBaseUrl, apiEndPoints, send } from '#/net';
import { isRecord, orDefault, recordsOf, required, stringsOf, withDefaults } from '#/net/shape';
import type { Amount, PayoutLinkReply, RefundRecord, RefundsReply } from './types';

/** The amount as received if it reads as a number, else 0. */
const amountOf = (value?: Amount): Amount => (value && Number.isFinite(Number(value)) ? value : 0);

/**
 * The spread comes first, so that the cleaned fields below replace the received ones. Amounts may
 * still be decimal strings: "12.50" stays as it is while "abc" becomes 0, so a caller must convert
 * before it calculates.
 */
const readRefund = (refund: RefundRecord): RefundRecord => ({
  ...withDefaults(refund, { refundCreatedAt: '' }),
  shopifyOrderNumber: String(refund.shopifyOrderNumber ?? ''),
  utr: String(refund.utr ?? ''),
  rrn: String(refund.rrn ?? ''),
  paymentMode: stringsOf(refund.paymentMode),
  lineItems: recordsOf(refund.lineItems),
  refundAmount: amountOf(refund.refundAmount),
  totalItemPrice: amountOf(refund.totalItemPrice),
  returnFee: amountOf(refund.returnFee),
  walletAmount: amountOf(refund.walletAmount),
  prepaidAmount: amountOf(refund.prepaidAmount),
  coinsAmount: amountOf(refund.coinsAmount),
});

export const RefundsApi = {
  async fetchRefundsData(jwtToken: string): Promise<RefundsReply> {
    const request = { method: 'GET', url: apiEndPoints.refunds, baseUrl: adminApiBaseUrl, jwtToken } as const;
    const { refunds, wallet } = required(await send<RefundsReply>(request), 'refunds');
    // A wallet that is not a record becomes null rather than two zero balances, which keeps "no
    // wallet" apart from "empty wallet".
    return {
      refunds: recordsOf(refunds).map(readRefund),
      wallet: isRecord(wallet)
        ? { cashBalance: amountOf(wallet.cashBalance), giftCardBalance: amountOf(wallet.giftCardBalance) }
        : null,
    };
  },

  async createPayoutLink(jwtToken: string): Promise<PayoutLinkReply> {
    const response = await send<PayoutLinkReply>({
      method: 'POST',
      url: apiEndPoints.createPayoutLink,
      baseUrl: adminApiBaseUrl,
      params: {},
      jwtToken,
    });
    // A reply that does not mention `success` counts as a success; whether the transfer can go on
    // then depends on the link alone.
    const { success, message, data } = withDefaults(response.data, { success: true, message: '' });
    return { success, message, data: { short_url: orDefault(data?.short_url, '') } };
  },
};
