import { day } from '#/core/utils/timeUnits';
import type { World } from '.';
import type { LineStatus, Order } from './orders';
import { addPastOrder, daysAgo, lineFor } from './pastOrders';
import { returnReasons } from './returnReasons';

/** Gives the demo regular an order in every state, refunds and more than a page of store bills. */
export function addDemoOrders(world: World) {
  const { afterSales, catalogue, clock, customers, shop, storeBills } = world;
  const regular = customers.byPhone('9000000001');
  if (!regular) return;
  const { spent } = regular.club;

  const unsold = catalogue.list();
  /** The most popular product of a type that he has not bought yet, in his size. */
  const piece = (type: string) => {
    const position = unsold.findIndex(({ shopify_product_type }) => shopify_product_type === type);
    const [product] = unsold.splice(position, 1);
    const sizes = Object.values(regular.sizes ?? {});
    return lineFor(
      product,
      sizes.find((size) => product.variants.some((variant) => variant.size === size)),
    );
  };
  const place = (age: number, status: Parameters<typeof addPastOrder>[2]['status'], ...types: string[]) =>
    addPastOrder(world, regular, { age, status, lines: types.map(piece) });

  const [misfit] = returnReasons;
  const complaint = { reasonId: misfit.id, subReasonId: misfit.subReasons[0].id };
  const sendBack = (order: Order, age: number, ...steps: LineStatus[]) => {
    const [line] = order.lines;
    daysAgo(world, age, () => afterSales.requestReturn(order, line, complaint));
    for (const [index, step] of steps.entries())
      daysAgo(world, age - index - 1, () => afterSales.advance(order, line, step));
  };

  place(70, 'delivered', 'Chinos');
  sendBack(place(48, 'delivered', 'Jackets'), 43, 'picked_up', 'refunded');
  const cancelled = place(31, 'placed', 'Shorts', 'Half Shirts');
  daysAgo(world, 30.99, () => afterSales.cancel(cancelled));

  const exchanged = place(14, 'delivered', 'Overshirt');
  const [tooTight] = exchanged.lines;
  const otherSize = catalogue
    .byId(tooTight.productId)
    ?.variants.findLast(
      ({ size, total_omni_inventory }) => size !== tooTight.size && total_omni_inventory > 5,
    );
  if (otherSize) {
    daysAgo(world, 10, () =>
      afterSales.requestExchange(exchanged, tooTight, Number(otherSize.variant_id), complaint),
    );
  }

  sendBack(place(11, 'delivered', 'Trousers'), 3, 'picked_up');
  sendBack(place(8, 'delivered', 'Sweaters'), 1);
  place(5, 'delivered', 'Shirts', 'Jeans');
  if (otherSize) daysAgo(world, 2.5, () => afterSales.advance(exchanged, tooTight, 'exchanged'));
  place(2, 'shipped', 'T-Shirts');
  place(0.8, 'packed', 'Shoes');
  addPastOrder(world, regular, {
    age: 0.02,
    status: 'out_for_delivery',
    isQuick: true,
    lines: [piece('Shirts')],
  });
  addPastOrder(world, regular, { gateway: 'cod', lines: [piece('Hoodies'), piece('T-Shirts')] });

  const types = ['Shirts', 'T-Shirts', 'Jeans', 'Half Shirts', 'Trousers'];
  const counts = [1, 2, 1, 3, 1, 1, 2, 1, 2, 1, 1, 4];
  const stores = shop.stores.filter(({ city }) => regular.addresses.some((home) => home.city === city));
  for (const [index, count] of counts.entries()) {
    storeBills.add({
      customerId: regular.id,
      storeId: stores[index % stores.length].id,
      at: clock.now() - ((counts.length - index) * 41 - 20) * day,
      lines: Array.from({ length: count }, (_, offset) => piece(types[(index + offset) % types.length])),
    });
  }

  // His progress towards the club is part of the demo and stays as it was.
  regular.club.spent = spent;
}
