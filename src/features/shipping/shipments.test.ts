/*
 * Checks how stores are merged into one quick shipment, when free delivery is offered, and how an
 * estimate is worded for each option.
 */
import type { Facility } from '#/features/checkout/types';
import { freePromise, quickPromise, separateByDeliveryType } from './shipments';

const item = (variant_id: number, quantity: number) => ({ variant_id, quantity });
const group = (...facilities: Facility[]) => ({
  facilities,
  partial_fulfillment: false,
  unavailable_items: [],
});
const store = (delivery_minutes: number, ...items: Facility['items']): Facility => ({
  facility_code: `store-${delivery_minutes}`,
  edd: { delivery_type: 'quick_com', delivery_minutes },
  items,
});

// Variant 7 has 1 unit in the first store and 2 in the second, hence 3, and the 30 minutes are the
// first store's. Free delivery needs both 7 and 9 to be visible.
test.each([
  [[7, 9], true],
  [[7], false],
])('two stores make one quick shipment; with %j shippable, free delivery: %s', (visible, offersFree) => {
  const shipments = separateByDeliveryType({
    omni: group(),
    quick_com: group(store(30, item(7, 1)), store(55, item(9, 1), item(7, 2))),
    omni_visible_variant_ids: visible,
  });
  expect(shipments).toMatchObject({
    quick: { edd: { delivery_minutes: 30 }, items: [item(7, 3), item(9, 1)] },
    offersFree,
  });
});

// A number is worded as minutes, while a string goes through the time formatter, which yields
// 11:00 AM for the unreadable 'soon'. Undefined days leave plain "delivery".
test.each([
  [30, 1, 'for 30 Mins Delivery', 'delivery by tomorrow'],
  ['2025-03-05T18:30:00', 4, 'to get it by 6:30 PM', '4-days delivery'],
  ['soon', undefined, 'to get it by 11:00 AM', 'delivery'],
])('the options for minutes %j and days %j', (delivery_minutes, delivery_days, quick, free) => {
  const edd = { delivery_type: 'quick_com', delivery_minutes, delivery_days } as const;
  expect([quickPromise(edd), freePromise(edd)]).toEqual([quick, free]);
});
