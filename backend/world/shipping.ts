import { day, hour, indianOffset, minute } from '#/core/utils/timeUnits';
import type { GiftWrap } from '#/features/cart/types';
import type { Position } from '#/features/delivery/types';
import type { Clock } from './clock';
import { endOfDay } from './dates';
import type { createDelivery } from './delivery';
import type { Shop } from './goods';
import type { createInventory } from './inventory';
import type { Arrival, Order } from './orders';
import { Refusal } from './refusal';

export type Item = { variantId: number; quantity: number };

const quickMinutes = 60;
/** Quick orders placed while the riders are off arrive by this hour. */
const morningHour = 11;

function timeOfDay(text = '00:00') {
  const [hours, minutes] = text.split(':').map(Number);
  return hours * hour + minutes * minute;
}

/** After this moment the order is late. Of a standard delivery, shoppers are told the day alone. */
export const promisedBy = ({ isQuick, arrival }: Order) => (isQuick ? arrival.at : endOfDay(arrival.at));

type Parts = {
  clock: Clock;
  shop: Shop;
  delivery: ReturnType<typeof createDelivery>;
  stock: ReturnType<typeof createInventory>;
};

/** Which way each line travels, and when it arrives. */
export function createShipping({ clock, shop, delivery, stock }: Parts) {
  const giftBoxId = (shop.remote_config.GiftWrapData as GiftWrap).data?.productVariantId;
  const isGiftBox = ({ variantId }: Item) => variantId === giftBoxId;

  return {
    isGiftBox,

    /** Without a position, the middle of the pincode's area stands for it. */
    destination(pincode: string, lat?: number, lon?: number) {
      const promise = delivery.promise({ pincode });
      if (!promise) throw new Refusal('Pincode is not serviceable', 422, { code: 'unserviceable_pincode' });
      const [{ latitude, longitude }] = promise.area_info;
      return { days: promise.sla, position: lat && lon ? { lat, lon } : { lat: latitude, lon: longitude } };
    },

    /**
     * A line goes quickly if the shopper wants that and stores in reach hold all its units. A gift box alone is no
     * parcel: it comes with the quick lines, and `standard` is empty.
     */
    split<Line extends Item>(lines: Line[], wantedQuick: number[], position: Position) {
      const has = (line: Line, quick: boolean) =>
        stock.available(line.variantId, { quick, position }) >= line.quantity;
      const quick = lines.filter((line) => wantedQuick.includes(line.variantId) && has(line, true));
      const rest = lines.filter((line) => !quick.includes(line));
      const standard = rest.filter((line) => has(line, false));
      return {
        quick,
        standard: quick.length && standard.every(isGiftBox) ? [] : standard,
        unavailable: rest.filter((line) => !has(line, false)),
      };
    },

    standardArrival: (days: number, from = clock.now()): Arrival => ({ at: from + days * day }),

    quickArrival(): Arrival {
      const now = clock.now();
      const sinceMidnight = (now + indianOffset) % day;
      const isLate = sinceMidnight >= timeOfDay(shop.quick_com_info.end_time);
      const isEarly = sinceMidnight < timeOfDay(shop.quick_com_info.start_time);
      if (!isLate && !isEarly) return { at: now + quickMinutes * minute, minutes: quickMinutes };
      return { at: now - sinceMidnight + (isLate ? day : 0) + morningHour * hour };
    },
  };
}

export type Shipping = ReturnType<typeof createShipping>;
