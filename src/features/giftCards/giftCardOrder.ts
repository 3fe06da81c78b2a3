/*
 * Builds the request for a gift card purchase from the filled form and the chosen design. One part
 * describes the card and its recipient, the other the shop order that pays for it; both take the
 * same amount and the same product ids.
 */
import { roundOff } from '#/core/utils/prices';
import { isIos } from '#/core/vocabulary';
import type { GiftCardDesign, GiftCardFormData, GiftCardOrder } from './types';

const platform = isIos ? 'ios' : 'android';

/**
 * The amount appears four times: as the total, the gateway amount, the line price and the
 * transaction. They agree because there is one item, a quantity of 1 and no tax; changing any of
 * these means working out the totals anew.
 */
const prepareOrderJson = (amount: number, style: GiftCardDesign): GiftCardOrder['order_json'] => ({
  os: platform,
  amount,
  currency: 'INR',
  payment_gateway_amount: amount,
  order: {
    tags: 'Gift_Card_Purchase',
    line_items: [
      {
        product_id: style.shopifyProductId,
        variant_id: style.shopifyVariantId,
        title: style.title,
        price: amount,
        grams: null,
        quantity: 1,
        tax_lines: null,
      },
    ],
    financial_status: 'pending',
    fulfillment_status: 'fulfilled',
    transactions: [{ kind: 'sale', status: 'pending', amount, currency: 'INR', gateway: null }],
    total_tax: 0,
    currency: 'INR',
  },
});

/** The form's amount in rupees, to the paisa. */
export const amountOf = (form: GiftCardFormData) => roundOff(Number(form.amount));

/**
 * Expects a validated form, as nothing is checked here: an empty amount would turn into 0. Only
 * the email is trimmed; name, phone and message go out as typed.
 */
export function giftCardOrder(form: GiftCardFormData, style: GiftCardDesign): GiftCardOrder {
  const amount = amountOf(form);
  return {
    gift_card_json: {
      amount,
      platform,
      recipient_details: { email: form.email.trim(), name: form.recipientName, phone: form.phoneNumber },
      message: form.message,
      type: style.name,
      meta_info: {
        gift_card_url: style.url,
        gift_card_name: style.name,
        gift_card_title: style.title,
        gift_card_image_url: style.url,
        shopify_product_id: style.shopifyProductId,
        shopify_product_variant_id: style.shopifyVariantId,
      },
    },
    order_json: prepareOrderJson(amount, style),
  };
}
