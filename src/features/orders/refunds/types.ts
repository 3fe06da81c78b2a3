/** Rupees, as a number or a decimal string. */
export type Amount = number | string;

export type RefundRecord = {
  shopifyRefundId: number | string;
  shopifyOrderNumber: number | string;
  /** The bank's reference. */
  utr?: string | null;
  /** The shop's reference, shown when there is no `utr`. */
  rrn: string;
  /** Names of the modes that the money went back to. "Wallet" is the app's wallet. */
  paymentMode: string[];
  refundAmount: Amount;
  /** Formatted for display. */
  refundCreatedAt: string;
  lineItems: { shopifyProductId: number | string }[];
  totalItemPrice: Amount;
  returnFee: Amount;
  walletAmount: Amount;
  prepaidAmount: Amount;
  coinsAmount?: Amount;
};

/** Only the cash can be transferred to a bank. */
export type RefundWallet = { cashBalance: Amount; giftCardBalance?: Amount };

export type RefundsReply = { refunds: RefundRecord[]; wallet: RefundWallet | null };

export type PayoutLinkReply = { success: boolean; message?: string; data?: { short_url?: string } };
