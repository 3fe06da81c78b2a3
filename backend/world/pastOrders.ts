import { day, hour } from '#/core/utils/timeUnits';
import type { PaymentGateway } from '#/features/checkout/types';
import type { World } from '.';
import type { Customer } from './customers';
import { sum, toPaise } from './money';
import { deliverySteps, describeLine, type Order, paidFor } from './orders';
import type { Product } from './products';

/** Runs `step` with the shop's clock set back. */
export function daysAgo<Result>({ clock }: World, days: number, step: () => Result) {
  const span = Math.round(days * day);
  clock.pass(-span);
  try {
    return step();
  } finally {
    clock.pass(span);
  }
}

/** One unit at the product's usual price, in the first size that is in stock unless `size` names one. */
export function lineFor(product: Product, size?: string) {
  const { variants } = product;
  const variant =
    variants.find((each) => each.size === size) ??
    variants.find((each) => each.total_omni_inventory) ??
    variants[0];
  return {
    ...describeLine(product, Number(variant.variant_id), variant.size),
    quantity: 1,
    price: toPaise(product.selling_price),
    discount: 0,
    sources: [],
  };
}

type PastOrder = {
  lines: ReturnType<typeof lineFor>[];
  /** Days since it was placed. */
  age?: number;
  /** The steps are spread over the days up to the arrival. */
  status?: (typeof deliverySteps)[number];
  gateway?: PaymentGateway;
  isQuick?: boolean;
};

/** An order that did not go through checkout, for the demo shoppers and for tests. It takes no stock and no money. */
export function addPastOrder(world: World, customer: Customer, details: PastOrder): Order {
  const { lines, age = 0, status = 'placed', gateway = 'razorpay', isQuick = false } = details;
  const total = sum(lines.map(paidFor));
  const travel = isQuick ? hour : 3 * day;
  const [home] = customer.addresses;
  const order = daysAgo(world, age, () => {
    const at = world.clock.now();
    return world.orders.add({
      customerId: customer.id,
      paymentOrderId: '',
      createdAt: at,
      isQuick,
      arrival: { at: at + travel, minutes: isQuick ? 60 : undefined },
      address: { ...home, name: customer.name, phone: customer.phone },
      lines,
      couponCode: null,
      shippingFee: 0,
      total,
      transactions: [
        { gateway, method: gateway === 'razorpay' ? 'UPI' : undefined, kind: 'sale', amount: total, at },
      ],
    });
  });
  const steps = deliverySteps.slice(1, deliverySteps.indexOf(status) + 1);
  const stepDays = Math.min(travel / day / 4, age / steps.length);
  for (const [index, step] of steps.entries())
    daysAgo(world, age - stepDays * (index + 1), () => world.orders.move(order, order.lines, step));
  return order;
}
