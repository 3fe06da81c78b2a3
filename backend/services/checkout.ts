import { z } from 'zod';
import type {
  CardToken,
  FacilityGroup,
  InitiateResponse,
  InventoryCheck,
  OrderConfirmation,
  OrderGroup,
  PaymentInfo,
  PaymentMethods,
  ShippingInfo,
  SimplTokenResponse,
} from '#/features/checkout/types';
import type { App } from '../app';
import { originOf } from '../origin';
import type { World } from '../world';
import { objectionToCash, SoldOut } from '../world/checkouts';
import type { Customer } from '../world/customers';
import { inIndia } from '../world/dates';
import type { Arrival, Order } from '../world/orders';
import type { Item } from '../world/shipping';
import { providerPagePath } from './providerPages';
import { id, maybe, numeric, paise, phone, pincode, text } from './schemas';
import { signedIn } from './signedIn';

const quantity = z.int().positive();
const items = z
  .array(z.object({ variant_id: id, quantity }))
  .max(200)
  .transform((list) => list.map((item): Item => ({ variantId: item.variant_id, quantity: item.quantity })));

const orderPayload = z.object({
  amount: paise,
  payment_gateway_amount: paise,
  shipping_fee: paise,
  wallet_balance_used: paise,
  coins_used: paise,
  balance_confirmed: maybe(z.boolean()),
  pg_payload: maybe(z.object({ simpl_payload: maybe(text) })),
  quick_com_items: items,
  order: z.object({
    tags: z.array(text),
    shipping_address: id,
    line_items: z
      .array(z.object({ variant_id: id, quantity, price: paise }))
      .min(1, 'Your bag is empty')
      .max(200)
      .refine((lines) => new Set(lines.map((line) => line.variant_id)).size === lines.length),
    discount_codes: maybe(z.array(z.object({ code: text, amount: paise })).max(1)),
  }),
});

/** A failure to save the address must not fail the payment's response. */
export const vpaToSave = text
  .trim()
  .max(100)
  .regex(/^[\w.-]+@\w+$/)
  .optional()
  .catch(undefined);

const confirmation = z.object({
  razorpay_order_id: text,
  payment_gateway: z.enum(['razorpay', 'simpl-pay-in-3', 'snapmint', 'cod', 'simpl', 'wallet', 'coins']),
  simpl_token: maybe(text),
  vpa: vpaToSave,
});

const shippingRequest = z.object({
  omni_items: items,
  quick_com_items: items,
  pincode,
  lat: maybe(numeric),
  lon: maybe(numeric),
});

const feedback = z.object({
  shopify_order_id: maybe(id),
  rating: z.int().min(1).max(5),
  user_inputs: z.array(text).max(10),
  feedback: z.string().max(2000),
  version: text,
  device: text,
});

const banks = {
  UTIB: 'Axis Bank',
  BARB_R: 'Bank of Baroda (BOB)',
  BKID: 'Bank of India (BOI)',
  CNRB: 'Canara Bank',
  FDRL: 'Federal Bank',
  HDFC: 'HDFC Bank',
  ICIC: 'ICICI Bank',
  IDFB: 'IDFC FIRST Bank',
  IDIB: 'Indian Bank',
  INDB: 'IndusInd Bank',
  KKBK: 'Kotak Mahindra Bank',
  PUNB_R: 'Punjab National Bank (PNB)',
  SBIN: 'State Bank of India (SBI)',
  UBIN: 'Union Bank of India (UBI)',
  YESB: 'Yes Bank',
};

const method = (id: number, position: number, label: string) => ({ label, id, position, visibility: true });

/** The ways of paying that every kind of purchase offers. */
export const gatewayMethods: PaymentMethods = {
  upi: method(1, 1, 'UPI'),
  credit_debit_card: method(2, 2, 'Credit / Debit card'),
  net_banking: { ...method(4, 3, 'Net banking'), methods: banks },
};

/** Minutes, or the time on an Indian clock without a zone. */
const quickEdd = ({ at, minutes }: Arrival) => minutes ?? inIndia(at, 'YYYY-MM-DDTHH:mm:ss');

function groupOf(order?: Order): OrderGroup {
  if (!order) return { orders: [], product_details: {}, edd: null };
  const products = Object.fromEntries(order.lines.map((line) => [`line_${line.id}`, line.productId]));
  return {
    orders: [order.number],
    product_details: { [order.number]: products },
    edd: order.isQuick ? quickEdd(order.arrival) : inIndia(order.arrival.at, 'MMMM D'),
  };
}

const toWire = ({ variantId, quantity }: Item) => ({ variant_id: variantId, quantity });

type Payment = ReturnType<World['checkouts']['initiate']>['payment'];

/** From the shipping choice to the order's confirmation. */
export function checkout(app: App, world: World) {
  const { checkouts, payments, payLater, shipping, stock } = world;

  function methodsFor(
    payment: Payment,
    customer: Customer,
    origin: string,
    approval?: string,
  ): PaymentMethods {
    const offer = approval && payment.amount ? payLater.offer(payment, customer, approval) : undefined;
    const noCash = objectionToCash(payment);
    return {
      ...gatewayMethods,
      pay_later: {
        ...method(5, 4, 'Pay later'),
        simpl_pay_later_visibility: true,
        lazypay_visibility: true,
        simpl_paylater_response: offer && {
          data: {
            available_credit_in_paise: offer.credit,
            error_code: offer.errorCode,
            redirection_url:
              offer.errorCode === 'linking_required' ? origin + providerPagePath('link', payment.id) : null,
            token: offer.token,
          },
        },
      },
      emi: {
        ...method(6, 5, 'EMI'),
        simpl_pi3_visibility: true,
        snapmint_visibility: true,
        simpl_pi3_response: offer && {
          data: { redirection_url: origin + providerPagePath('pay-in-3', payment.id) },
        },
      },
      cash_on_delivery: {
        ...method(3, 6, 'Cash on delivery'),
        cod_eligible: !noCash,
        message: noCash ?? 'Pay by cash or UPI when your order arrives. There is no extra charge.',
      },
    };
  }

  app.get('/main/checkout/payment-info', (request): { data: PaymentInfo } => {
    const customer = signedIn(world, request);
    const { cards, vpas } = payments.instrumentsOf(customer.id);
    return { data: { razorpay_user_id: `cust_${customer.id}`, vpa_list: vpas, used_card: cards.length > 0 } };
  });

  // The query's `customer_id` is ignored: the token says whose cards these are.
  app.get('/main/checkout/card-token', (request): { data: { tokens: CardToken[] } } => ({
    data: { tokens: payments.instrumentsOf(signedIn(world, request).id).cards },
  }));

  app.post(
    '/main/checkout/initiate/v13',
    { schema: { body: z.object({ order_json: orderPayload }) } },
    (request): InitiateResponse => {
      const customer = signedIn(world, request);
      const { order, pg_payload, ...json } = request.body.order_json;
      const [coupon] = order.discount_codes ?? [];
      try {
        const { payment, arrival } = checkouts.initiate(customer, order.shipping_address, {
          lines: order.line_items.map(({ variant_id, ...line }) => ({ ...line, variantId: variant_id })),
          quickIds: json.quick_com_items.map(({ variantId }) => variantId),
          couponCode: coupon?.code,
          couponSaving: coupon?.amount ?? 0,
          shippingFee: json.shipping_fee,
          total: json.amount,
          wallet: json.wallet_balance_used,
          coins: json.coins_used,
          gateway: json.payment_gateway_amount,
          isMember: order.tags.includes('QueltoX'),
          isBalanceConfirmed: json.balance_confirmed,
        });
        return {
          order: { order: { id: payment.id }, edd: inIndia(arrival.at, 'MMMM D, YYYY') },
          payment_methods: methodsFor(payment, customer, originOf(request), pg_payload?.simpl_payload),
        };
      } catch (error) {
        if (error instanceof SoldOut) return { out_of_stock_items: error.variantIds, error: error.message };
        throw error;
      }
    },
  );

  app.post(
    '/main/checkout/simpl-token',
    { schema: { body: z.object({ amount: paise, phone, simpl_payload: maybe(text) }) } },
    ({ body }): SimplTokenResponse => {
      const { token, closedBecause } = payLater.tokenFor(body.simpl_payload, body.phone, body.amount);
      return { data: { token, message: closedBecause, final: !!closedBecause } };
    },
  );

  app.post(
    '/main/checkout/check_inventory/v2',
    { schema: { body: z.object({ items }) } },
    (request): { data: InventoryCheck } => {
      signedIn(world, request);
      // The request names no way of delivery, so every unit counts; the payment checks the chosen way.
      const short = request.body.items.filter(
        (item) =>
          (world.catalogue.byVariant(item.variantId)?.variant.inventory_quantity ?? 0) < item.quantity,
      );
      return { data: { out_of_stock: short.map(({ variantId }) => variantId) } };
    },
  );

  app.post(
    '/main/checkout/confirmation/v6',
    { schema: { body: z.object({ payload: confirmation }) } },
    (request): OrderConfirmation => {
      const customer = signedIn(world, request);
      const { razorpay_order_id, payment_gateway, simpl_token, vpa } = request.body.payload;
      const { settlement, orders, failure, isClosed } = checkouts.confirm(
        customer,
        razorpay_order_id,
        payment_gateway,
        simpl_token,
      );
      if (!settlement)
        return {
          payment_status: failure ? 'failed' : 'created',
          message: failure,
          final: isClosed || undefined,
        };
      if (vpa && settlement.gateway === 'razorpay') payments.saveVpa(customer.id, vpa);
      return {
        payment_status: settlement.gateway === 'cod' ? 'pending' : 'paid',
        quick_com: groupOf(orders.find((order) => order.isQuick)),
        omni: groupOf(orders.find((order) => !order.isQuick)),
      };
    },
  );

  app.post(
    '/main/checkout/facility-with-edd',
    { schema: { body: shippingRequest } },
    (request): { data: ShippingInfo } => {
      signedIn(world, request);
      const { omni_items, quick_com_items, pincode, lat, lon } = request.body;
      const { days, position } = shipping.destination(pincode, lat, lon);
      const lines = [...quick_com_items, ...omni_items];
      const wantedQuick = quick_com_items.map(({ variantId }) => variantId);
      const { quick, standard, unavailable } = shipping.split(lines, wantedQuick, position);

      // Each way is one shipment, because it becomes one order.
      const group = (delivery_type: 'omni' | 'quick_com', shipped: Item[], asked: Item[]): FacilityGroup => {
        const missing = unavailable.filter((line) => asked.includes(line));
        // The quick shipment's days are for the shopper who chooses free delivery instead.
        const edd = {
          delivery_type,
          delivery_days: days,
          delivery_minutes: quickEdd(shipping.quickArrival()),
        };
        return {
          facilities: shipped.length
            ? [{ facility_code: delivery_type, edd, items: shipped.map(toWire) }]
            : [],
          partial_fulfillment: missing.length > 0 && shipped.length > 0,
          unavailable_items: missing.map(toWire),
        };
      };
      return {
        data: {
          omni: group('omni', standard, omni_items),
          quick_com: group('quick_com', quick, quick_com_items),
          omni_visible_variant_ids: lines
            .filter((line) => stock.available(line.variantId) >= line.quantity)
            .map(({ variantId }) => variantId),
        },
      };
    },
  );

  app.post('/main/users/user-feedback/v2', { schema: { body: feedback } }, (request) => {
    world.appRatings.push({ ...request.body, customerId: signedIn(world, request).id });
    return { message: 'Thank you' };
  });
}
