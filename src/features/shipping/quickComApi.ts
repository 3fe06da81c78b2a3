/*
 * Posts the bag to the shipping endpoint and normalises the answer. Both delivery groups go
 * through the same reader, so later code can count on lists being present and on facilities that
 * have items.
 */
import type { FacilityGroup, ShippingInfo, ShippingItem, ShippingRequest } from '#/features/checkout/types';
import { apiEndPoints, send } from '#/net';
import { orDefault, recordsOf, required, withDefaults } from '#/net/shape';

/**
 * Numbers are needed because the ids are later compared with `===` and used as Map keys, where "7"
 * and 7 differ.
 */
const readItems = (items?: ShippingItem[]) =>
  recordsOf(items).map((item) => ({ variant_id: Number(item.variant_id), quantity: Number(item.quantity) }));

const readGroup = (group?: FacilityGroup): FacilityGroup => ({
  facilities: recordsOf(group?.facilities)
    .map((facility) => ({
      ...facility,
      edd: withDefaults(facility.edd, {}),
      items: readItems(facility.items),
    }))
    .filter(({ items }) => items.length),
  partial_fulfillment: !!group?.partial_fulfillment,
  unavailable_items: readItems(group?.unavailable_items),
});

/**
 * A group with only unavailable items is not empty, since those still get a card.
 */
const isEmpty = ({ facilities, unavailable_items }: FacilityGroup) =>
  !facilities.length && !unavailable_items.length;

export const quickComApi = {
  /** How the bag splits into shipments. A response that names no line at all is a failure. */
  async getShippingInfo(params: ShippingRequest, jwtToken: string): Promise<ShippingInfo> {
    const url = apiEndPoints.shippingInfo;
    const response = await send<{ data: ShippingInfo }>({ method: 'POST', url, params, jwtToken });
    const { data } = required(response.data, 'data');
    const omni = readGroup(data.omni);
    const quick_com = readGroup(data.quick_com);
    if (isEmpty(omni) && isEmpty(quick_com)) throw new Error('malformed response: no shipments');
    // `includes` compares strictly too, so these ids must be numbers like those of the items.
    const omni_visible_variant_ids = orDefault(data.omni_visible_variant_ids, []).map(Number);
    return { omni, quick_com, omni_visible_variant_ids };
  },
};
