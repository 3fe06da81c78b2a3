import { getTimeFromDate } from '#/core/utils/dates';
import type { Facility, ShippingInfo, ShippingItem } from '#/features/checkout/types';

export type Shipments = {
  /** All stores' quick deliveries, as one shipment. */
  quick?: Facility;
  /** Every item of the quick shipment may also come by standard delivery. */
  offersFree: boolean;
  standard: Facility[];
  /** One list for each kind of delivery that has lines which cannot be shipped. */
  unavailable: ShippingItem[][];
};

/** Merges the items by variant, in order of first appearance, under the first facility's estimate. */
function clubFacilities(facilities: Facility[]): Facility | undefined {
  if (!facilities.length) return undefined;
  const units = new Map<number, number>();
  for (const { variant_id, quantity } of facilities.flatMap(({ items }) => items)) {
    units.set(variant_id, (units.get(variant_id) ?? 0) + quantity);
  }
  const items = [...units].map(([variant_id, quantity]) => ({ variant_id, quantity }));
  return { facility_code: 'quick_com_clubbed', edd: facilities[0].edd, items };
}

export function separateByDeliveryType({
  omni,
  quick_com,
  omni_visible_variant_ids,
}: ShippingInfo): Shipments {
  const quick = clubFacilities(quick_com.facilities);
  return {
    quick,
    offersFree: !!quick?.items.every(({ variant_id }) => omni_visible_variant_ids.includes(variant_id)),
    standard: omni.facilities,
    unavailable: [omni.unavailable_items, quick_com.unavailable_items].filter((items) => items.length),
  };
}

export const shipmentCount = ({ quick, standard }: Shipments) => standard.length + (quick ? 1 : 0);

/** Follows "Pay ₹49". */
export const quickPromise = ({ delivery_minutes: minutes }: Facility['edd']) =>
  typeof minutes === 'number' ? `for ${minutes} Mins Delivery` : `to get it by ${getTimeFromDate(minutes)}`;

/** Follows "Free". */
export function freePromise({ delivery_days: days }: Facility['edd']) {
  if (!Number(days)) return 'delivery';
  return Number(days) === 1 ? 'delivery by tomorrow' : `${days}-days delivery`;
}
