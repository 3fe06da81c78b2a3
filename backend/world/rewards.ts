import type { World } from '.';
import type { Customer } from './customers';
import { percentInRupees, sum, toPaise, toRupees } from './money';
import { type Order, type OrderChange, type OrderLine, paidFor, reachedAt } from './orders';

/** What a purchase must be worth, delivered and not returned, to count in the streak. */
const streakMinimum = 999_00;

/** Writes what orders earn and lose to the coins, the streak and the amount spent. */
export function followOrders({ orders, customers, coins, streaks, afterSales, clock, shop }: World) {
  /** One payment can make a quick and a standard order; they earn as one purchase. */
  const purchaseId = (order: Order) => order.paymentOrderId || String(order.id);
  const linesOfPurchase = (order: Order) =>
    orders.of(order.customerId).flatMap((each) => (purchaseId(each) === purchaseId(order) ? each.lines : []));
  const linesOf = ({ id }: Customer) =>
    orders.of(id).flatMap((order) => order.lines.map((line) => ({ order, line })));
  const isMembersOrder = ({ club }: Customer, order: Order) =>
    club.isMember && order.createdAt >= (club.since ?? 0);
  const worth = (lines: OrderLine[]) => sum(lines.map(paidFor));

  /** Rounds the running total, so that the lines add up to the coins named for the whole purchase. */
  function coinsFor(order: Order, line: OrderLine) {
    const lines = linesOfPurchase(order);
    const upTo = (end: number) => percentInRupees(worth(lines.slice(0, end)), shop.gifts.cashback_percentage);
    return upTo(lines.indexOf(line) + 1) - upTo(lines.indexOf(line));
  }

  function addSpent({ club }: Customer, paise: number) {
    club.spent = toRupees(Math.max(0, toPaise(club.spent) + paise));
  }

  function recount(customer: Customer, order: Order) {
    const sentBack = linesOf(customer).flatMap(({ line }) =>
      reachedAt(line, 'return_requested') || reachedAt(line, 'cancelled') ? (line.replaces ?? line.id) : [],
    );
    const kept = linesOfPurchase(order).filter(
      (line) => reachedAt(line, 'delivered') && !sentBack.includes(line.id),
    );
    streaks.count(
      customer,
      purchaseId(order),
      isMembersOrder(customer, order) && worth(kept) >= streakMinimum,
    );
  }

  function onPlaced(customer: Customer, order: Order) {
    addSpent(customer, worth(order.lines));
    if (isMembersOrder(customer, order) && worth(linesOfPurchase(order)) >= streakMinimum)
      streaks.extend(customer);
  }

  function onDelivered(customer: Customer, order: Order, line: OrderLine) {
    // Just after the last moment for a return, so that coins never have to be taken out of the balance.
    const arrivesAt = (afterSales.returnableUntil(order, line) ?? clock.now()) + 1;
    if (line.replaces) return coins.release(customer, line.replaces, arrivesAt);
    if (!isMembersOrder(customer, order)) return;
    coins.earn(customer, {
      paise: coinsFor(order, line),
      orderNumber: order.number,
      lineId: line.id,
      productId: line.productId,
      arrivesAt,
    });
    recount(customer, order);
  }

  /**
   * A replacement's money and coins are those of the line that it replaces. The gift stays with the shopper, and is offered
   * again if its own replacement was called off.
   */
  function onReturned(customer: Customer, { id, replaces = id }: OrderLine) {
    const paid = linesOf(customer).find(({ line }) => line.id === replaces);
    if (!paid || paid.order.isGig) return;
    addSpent(customer, -paidFor(paid.line));
    coins.takeBack(customer, paid.line.id);
    if (!paid.line.price) streaks.releaseGift(customer, paid.order);
    recount(customer, paid.order);
  }

  orders.onChange(({ order, lines, status }: OrderChange) => {
    const customer = customers.byId(order.customerId);
    if (!customer || order.isGig) return;
    if (status === 'placed') onPlaced(customer, order);
    if (status === 'delivered') for (const line of lines) onDelivered(customer, order, line);
    if (status === 'exchange_requested') for (const { id } of lines) coins.hold(customer, id);
    if (status === 'return_requested') for (const line of lines) onReturned(customer, line);
    if (status === 'cancelled') {
      // A replacement that was refused at the door, or cancelled because it was late.
      for (const line of lines) if (line.replaces) onReturned(customer, line);
      addSpent(customer, -worth(lines));
      streaks.releaseGift(customer, order);
    }
  });
}

/** Collects the coins of these lines early, which ends their return and exchange. Safe to repeat. */
export function collectCoins(
  { orders, coins }: World,
  customer: Customer,
  orderNumber: number,
  lineIds: number[],
) {
  const order = orders.byNumber(customer, orderNumber);
  const collected = coins.collect(customer, order.number, lineIds);
  for (const line of order.lines) if (collected.includes(line.id)) line.isFinal = true;
}
