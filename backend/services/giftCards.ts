import { z } from 'zod';
import type {
  GiftCardConfirmation,
  GiftCardRecord,
  InitiatedGiftCard,
  PastPurchasesResponse,
  RedeemRequest,
  Redemption,
} from '#/features/giftCards/types';
import type { App } from '../app';
import type { World } from '../world';
import { isoTime, longDate } from '../world/dates';
import type { GiftCard } from '../world/giftCards';
import { toRupees } from '../world/money';
import { Refusal } from '../world/refusal';
import { gatewayMethods, vpaToSave } from './checkout';
import { id, paged, paging, paise, phone, text } from './schemas';
import { signedIn } from './signedIn';

const giftCardOrder = z.object({
  gift_card_json: z.object({
    amount: paise,
    recipient_details: z.object({
      name: z.string().trim().min(1).max(100, 'The recipient’s name is too long'),
      email: text
        .trim()
        .max(254, 'Invalid Email')
        .regex(/^[^\s@,;<>]+@([^\s@,;<>.]+\.)+[^\s@,;<>.]+$/, 'Invalid Email'),
      phone,
    }),
    message: z.string().trim().max(5000, 'Your note is too long'),
    type: text,
  }),
  order_json: z.object({
    amount: paise,
    currency: z.literal('INR'),
    payment_gateway_amount: paise,
    order: z.object({
      line_items: z.tuple([z.object({ variant_id: id, price: paise, quantity: z.literal(1) })]),
      transactions: z.tuple([z.object({ amount: paise })]),
    }),
  }),
});

const confirmation = z.object({ payload: z.object({ razorpay_order_id: text, vpa: vpaToSave }) });

const redemption = z.object({
  gift_card_number: text.regex(/^\d{16}$/, 'Gift Card Number must be 16 digits'),
  gift_card_pin: text.regex(/^\d{4}$/, 'Enter your PIN in 4 digits'),
}) satisfies z.ZodType<RedeemRequest>;

const referenceOf = (card: GiftCard) => `GC-${card.id}`;

const toWire = (card: GiftCard): GiftCardRecord => ({
  id: card.id,
  gift_card_reference_id: referenceOf(card),
  gift_card_number: card.number,
  amount: toRupees(card.amount),
  image_url: card.style.url,
  message: card.message,
  recipient_details: { name: card.recipient.name, email: card.recipient.email },
  created_at: isoTime(card.createdAt),
  // A written date, which reads the same in every time zone.
  expiry_date: longDate(card.expiresAt),
});

export function giftCards(app: App, world: World) {
  const { terms, faqs, styles } = world.shop.gift_cards;

  app.get('/main/gift-card/terms-and-conditions', () => ({ data: terms }));
  app.get('/main/gift-card/faqs', () => ({ data: faqs }));
  app.get('/main/gift-card/list', () => ({ data: styles }));

  app.post(
    '/main/checkout/initiate/gift-card',
    { schema: { body: giftCardOrder } },
    (request): InitiatedGiftCard => {
      const buyer = signedIn(world, request);
      const { gift_card_json: card, order_json: json } = request.body;
      const [[line], [transaction]] = [json.order.line_items, json.order.transactions];
      const amounts = [json.amount, json.payment_gateway_amount, line.price, transaction.amount];
      if (amounts.some((amount) => amount !== card.amount)) {
        throw new Refusal('The amounts of this order do not agree.');
      }
      // The image and title are the shop's own, whatever the request names.
      const style = styles.find(({ name }) => name === card.type);
      if (!style || style.shopifyVariantId !== line.variant_id) {
        throw new Refusal('This design is no longer available. Please choose another.');
      }
      const gift = { style, recipient: card.recipient_details, message: card.message };
      const payment = world.giftCards.initiate(buyer, card.amount, gift);
      return { order: { order: { id: payment.id } }, payment_methods: gatewayMethods };
    },
  );

  app.post(
    '/main/checkout/confirmation/gift-card',
    { schema: { body: confirmation } },
    (request): GiftCardConfirmation => {
      const buyer = signedIn(world, request);
      const { razorpay_order_id, vpa } = request.body.payload;
      const { card, failure } = world.giftCards.confirm(buyer, razorpay_order_id);
      if (!card)
        return {
          payment_status: failure ? 'failed' : 'pending',
          message: failure,
          final: !!failure || undefined,
        };
      if (vpa) world.payments.saveVpa(buyer.id, vpa);
      return { payment_status: 'paid', gift_card_details: toWire(card) };
    },
  );

  app.get(
    '/main/gift-card/past-purchases',
    { schema: { querystring: z.object(paging) } },
    (request): PastPurchasesResponse => {
      const cards = world.giftCards.boughtBy(signedIn(world, request));
      return { data: paged(cards, request.query).map(toWire), pagination: { total: cards.length } };
    },
  );

  app.get(
    '/main/gift-card/details',
    { schema: { querystring: z.object({ id: text }) } },
    (request): { data: GiftCardRecord[] } => {
      const card = world.giftCards
        .boughtBy(signedIn(world, request))
        .find((each) => [String(each.id), referenceOf(each)].includes(request.query.id));
      if (!card) throw new Refusal('We do not know this gift card', 404);
      return { data: [toWire(card)] };
    },
  );

  app.post('/main/gift-card/redeem', { schema: { body: redemption } }, (request): { data: Redemption } => {
    const { gift_card_number, gift_card_pin } = request.body;
    const amount = world.giftCards.redeem(signedIn(world, request), gift_card_number, gift_card_pin);
    return { data: { amount: toRupees(amount) } };
  });
}
