import type { OrderLineItem, PaymentMethods } from '#/features/checkout/types';

/** A selectable card style. `name` identifies it. */
export type GiftCardDesign = {
  id: number;
  name: string;
  url: string;
  shopifyProductId: number;
  shopifyVariantId: number;
  title: string;
};

/** `a` is HTML. */
export type GiftCardFaq = { q: string; a: string };

/** An issued card. No response carries its PIN. */
export type GiftCardRecord = {
  id: number | string;
  /** Opens the details page, as `id` does. */
  gift_card_reference_id?: number | string;
  /** A string, because 16 digits do not fit a JSON number. */
  gift_card_number: string;
  /** Rupees. */
  amount: number;
  image_url?: string;
  message?: string;
  recipient_details: { name: string; email: string };
  created_at: string;
  expiry_date: string;
};

export type PastPurchasesResponse = { data: GiftCardRecord[]; pagination: { total: number } };

/** The buy form. `amount` is a chip's value or the typed text. */
export type GiftCardFormData = Record<
  'recipientName' | 'phoneNumber' | 'email' | 'message' | 'amount',
  string
>;

/** The body of the initiate request. All amounts are rupees, and equal. */
export type GiftCardOrder = {
  gift_card_json: {
    amount: number;
    platform: 'ios' | 'android';
    recipient_details: { email: string; name: string; phone: string };
    message: string;
    /** The style's name. */
    type: string;
    meta_info: {
      gift_card_url: string;
      gift_card_name: string;
      gift_card_title: string;
      gift_card_image_url: string;
      shopify_product_id: number;
      shopify_product_variant_id: number;
    };
  };
  order_json: {
    os: 'ios' | 'android';
    amount: number;
    currency: 'INR';
    payment_gateway_amount: number;
    order: {
      tags: string;
      line_items: [OrderLineItem];
      financial_status: 'pending';
      fulfillment_status: 'fulfilled';
      transactions: [{ kind: 'sale'; status: 'pending'; amount: number; currency: 'INR'; gateway: null }];
      total_tax: 0;
      currency: 'INR';
    };
  };
};

export type InitiatedGiftCard = { order: { order: { id: string } }; payment_methods: PaymentMethods };

export type GiftCardConfirmationRequest = {
  payload: {
    razorpay_order_id: string;
    payment_gateway: 'razorpay';
    /** A UPI address to save. */
    vpa: string | null;
    payment_name?: string;
  };
};

export type GiftCardConfirmation = {
  /** "paid" and "failed" are final; any other value means not decided yet. */
  payment_status: string;
  gift_card_details?: GiftCardRecord;
  /** Why it failed, fit to be shown. */
  message?: string;
  /** After "failed": this payment order can never be paid. */
  final?: boolean;
};

export type RedeemRequest = { gift_card_number: string; gift_card_pin: string };

/** `amount` is in rupees. */
export type Redemption = { amount: number };
