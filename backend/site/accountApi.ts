import { z } from 'zod';
import { codeToShow } from '#/features/coupons/couponRules';
import type { App } from '../app';
import { lineStatusOf } from '../services/orderStatus';
import { sharesOf } from '../services/refunds';
import { id, text } from '../services/schemas';
import { signedIn } from '../services/signedIn';
import type { World } from '../world';
import { nextSteps } from '../world/afterSales';
import type { Address, Customer } from '../world/customers';
import { longDate, longTime } from '../world/dates';
import { amountRows, inRupees, sum } from '../world/money';
import { type LineStatus, lineOf, type Order, type OrderLine, reachedAt, statusOf } from '../world/orders';
import { Refusal } from '../world/refusal';
import { returnReasons } from '../world/returnReasons';
import type { Bill } from '../world/storeBills';

type Item = Bill['lines'][number];

const company = 'Quelto Apparel Private Limited';

/** The colour of a status; one that is not listed is still under way. */
const tones: Partial<Record<LineStatus, string>> = {
  delivered: 'good',
  refunded: 'good',
  cancelled: 'closed',
  exchanged: 'closed',
};

const totalOf = (items: Item[]) => sum(items.map(({ price, quantity }) => price * quantity));

const addressLines = ({ name, address1, address2, city, province, zip, phone }: Address) =>
  [name, [address2, address1].filter(Boolean).join(', '), `${city}, ${province} ${zip}`, phone].filter(
    Boolean,
  );

function amountsOf({ lines, couponCode, shippingFee, total, transactions, cancelReason }: Order) {
  const isDelivered = lines.some((line) => reachedAt(line, 'delivered'));
  const paymentNames: Record<string, string> = {
    wallet: 'Paid from wallet',
    coins: 'Paid with X coins',
    cod: isDelivered ? 'Paid on delivery' : 'To pay on delivery',
  };
  const sales = transactions.filter(
    ({ kind, gateway }) => kind === 'sale' && !(cancelReason && gateway === 'cod'),
  );
  return {
    charges: amountRows([
      ['Bag total', totalOf(lines)],
      [`Coupon ${codeToShow(couponCode ?? '')}`, -sum(lines.map(({ discount }) => discount))],
      ['Delivery fee', shippingFee],
    ]),
    total: inRupees(total),
    payments: amountRows(
      sales.map(({ gateway, method, amount }) => [
        paymentNames[gateway] ?? (method ? `Paid with ${method}` : 'Paid online'),
        amount,
      ]),
    ),
  };
}

/** What the web site's account pages show, ready to render. Their writes go to the app's own routes. */
export function accountApi(app: App, world: World) {
  const { afterSales, catalogue, orders, storeBills, wallets } = world;

  const itemOf = ({ productId, sku, title, size, color, quantity, price }: Item) => ({
    ...{ productId, sku, title, size, color, quantity },
    image: catalogue.byId(productId)?.preview_image,
    price: inRupees(price),
    amount: inRupees(price * quantity),
  });

  function cardOf(order: Order, line: OrderLine) {
    const { order_short_status, order_long_status } = lineStatusOf(world, order, line);
    return {
      ...itemOf(line),
      id: line.id,
      orderId: order.id,
      cost: line.replaces ? 'Exchange, no charge' : line.price ? inRupees(totalOf([line])) : 'Free',
      status: order_short_status.replaceAll('_', ' '),
      // Drops the Markdown links, which name screens of the app.
      detail: order_long_status.replace(/ \[[^\]]*\]\([^)]*\)/g, ''),
      tone: tones[statusOf(line)] ?? '',
    };
  }

  const headOf = ({ id, number, createdAt, isQuick }: Order) => ({
    id,
    number,
    isQuick,
    date: longDate(createdAt),
  });
  const storeOf = ({ storeId }: Bill) => world.shop.stores.find((store) => store.id === storeId);

  /** What the shopper may do with a line now, and until when or why not. */
  function optionsOf(order: Order, line: OrderLine) {
    const objection = afterSales.objectionToReturn(order, line);
    const canExchange = !afterSales.objectionToExchange(order, line);
    const until = afterSales.returnableUntil(order, line);
    const offers = [!objection && 'returned', canExchange && 'exchanged'].filter(Boolean).join(' or ');
    const returnHint = offers && until ? `Can be ${offers} until ${longDate(until)}.` : objection;
    const objectionToCancel = afterSales.objectionToCancel(order);
    const cancelEnd = afterSales.cancellableUntil(order);
    const cancelHint =
      cancelEnd > world.clock.now()
        ? `Can be cancelled until it is packed, ${longTime(cancelEnd)} at the latest.`
        : undefined;
    const isUnderWay = nextSteps(line).includes('delivered');
    const hasPaid = order.transactions.some(({ gateway }) => gateway !== 'cod');
    const refundNote = hasPaid
      ? 'What you paid goes back to where it came from.'
      : 'You have not been charged.';
    return {
      canCancel: !objectionToCancel,
      canReturn: !objection,
      canExchange,
      hint: isUnderWay
        ? (objectionToCancel ?? cancelHint)
        : statusOf(line) === 'delivered'
          ? returnHint
          : undefined,
      // A replaced item can have been paid in cash, which comes back as wallet money.
      cancelNote: line.replaces ? 'We refund what you paid for this item.' : refundNote,
      refundable: inRupees(afterSales.refundFor(order, line)),
      reasons: returnReasons,
      sizes: catalogue.byId(line.productId)?.variants.map(({ variant_id, size }) => ({
        variantId: variant_id,
        size,
        isAvailable: world.stock.available(Number(variant_id)) >= line.quantity,
      })),
    };
  }

  function complaintOf({ complaint, exchange }: OrderLine) {
    if (!complaint) return undefined;
    const size = exchange && catalogue.byVariant(exchange.variantId)?.variant.size;
    const reason = [complaint.reason, complaint.subReason?.toLowerCase()].filter(Boolean).join(', ');
    return `${size ? `Exchange for size ${size}. ` : ''}Your reason: ${reason}.`;
  }

  function replacementOf(customer: Customer, { id: replaced }: OrderLine) {
    for (const order of orders.of(customer.id)) {
      const line = order.lines.find(({ replaces }) => replaces === replaced);
      if (line) return cardOf(order, line);
    }
  }

  app.get('/site/api/orders', (request) => ({
    notice: world.delayNotice.message,
    orders: orders
      .of(signedIn(world, request).id)
      .sort((a, b) => b.createdAt - a.createdAt || b.id - a.id)
      .map((order) => ({ ...headOf(order), lines: order.lines.map((line) => cardOf(order, line)) })),
  }));

  const params = z.object({ order: id, line: id });
  app.get('/site/api/orders/:order/:line', { schema: { params } }, (request) => {
    const customer = signedIn(world, request);
    const order = orders.ownedBy(customer, request.params.order);
    const line = lineOf(order, request.params.line);
    const status = lineStatusOf(world, order, line);
    const refund = world.refunds.of(customer).find(({ lineIds }) => lineIds.includes(line.id));
    return {
      order: {
        ...headOf(order),
        ...amountsOf(order),
        address: addressLines(order.address),
        hasInvoice: !order.cancelReason,
      },
      line: cardOf(order, line),
      tracking: status.order_tracking,
      rider: status.rider_details,
      complaint: complaintOf(line),
      refund: refund && { shares: sharesOf(refund) },
      replacement: replacementOf(customer, line),
      others: order.lines.filter((other) => other !== line).map((other) => cardOf(order, other)),
      ...optionsOf(order, line),
    };
  });

  app.get('/site/api/bills', (request) => ({
    bills: storeBills.of(signedIn(world, request)).map((bill) => ({
      number: bill.number,
      store: storeOf(bill)?.name ?? 'Quelto store',
      date: longDate(bill.at),
      count: sum(bill.lines.map(({ quantity }) => quantity)),
      total: inRupees(totalOf(bill.lines)),
      items: bill.lines.map(itemOf),
    })),
  }));

  app.get('/site/api/refunds', (request) => {
    const customer = signedIn(world, request);
    return {
      wallet: {
        total: inRupees(wallets.balance(customer)),
        cash: inRupees(wallets.cash(customer)),
        giftCard: inRupees(wallets.giftCard(customer)),
        hasCash: wallets.cash(customer) > 0,
      },
      refunds: world.refunds.of(customer).map((refund) => {
        const order = orders.ownedBy(customer, refund.orderId);
        return {
          orderNumber: refund.orderNumber,
          date: longDate(refund.at),
          amount: inRupees(refund.amount),
          shares: sharesOf(refund),
          reference: refund.reference,
          isBankReference: refund.prepaid > 0,
          items: refund.lineIds.map((lineId) => cardOf(order, lineOf(order, lineId))),
        };
      }),
    };
  });

  function orderInvoice(order: Order) {
    if (order.cancelReason) throw new Refusal('A cancelled order has no invoice.', 404);
    return {
      number: String(order.number),
      date: longDate(order.createdAt),
      seller: [company, 'Bengaluru'],
      buyer: addressLines(order.address),
      items: order.lines.map(itemOf),
      ...amountsOf(order),
    };
  }

  function storeInvoice({ name, phone }: Customer, bill: Bill) {
    const store = storeOf(bill);
    return {
      number: bill.number,
      date: longDate(bill.at),
      seller: [company, store?.name, store?.address].filter(Boolean),
      buyer: [name, phone].filter(Boolean),
      items: bill.lines.map(itemOf),
      charges: [],
      total: inRupees(totalOf(bill.lines)),
      payments: [],
    };
  }

  // An online order's invoice goes by the order number; a store's bill numbers begin with letters.
  app.get('/site/api/invoice', { schema: { querystring: z.object({ bill_no: text }) } }, (request) => {
    const customer = signedIn(world, request);
    const { bill_no: number } = request.query;
    return /^\d+$/.test(number)
      ? orderInvoice(orders.byNumber(customer, Number(number)))
      : storeInvoice(customer, storeBills.ownedBy(customer, number));
  });
}
