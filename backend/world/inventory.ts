import type { Position } from '#/features/delivery/types';
import type { StockPoint } from '#/features/product/types';
import type { Catalogue } from './catalogue';
import { distance } from './distance';
import type { Goods } from './goods';
import { sum } from './money';
import { Refusal } from './refusal';
import { stockTotals, unitsAt } from './stock';
import type { Saved } from './storage';

/** Units that one warehouse or store sends. */
export type Allocation = { placeId: string; quantity: number };

/** Quick delivery to this position, or standard delivery when `quick` is false. */
export type Route = { quick: boolean; position?: Position };

const standard: Route = { quick: false };

/** What is left to sell. Changes are made to the catalogue's own variants, so every response shows them. */
export function createInventory(catalogue: Catalogue, { warehouses, shop }: Goods, saved: Saved) {
  /** Units taken, by variant and place. */
  const taken = saved<Record<number, Record<string, number>>>('stockTaken', {});
  const places = [...warehouses, ...shop.stores];
  const reach = shop.quick_com_info.eligibleDistanceInKm ?? 10;
  const placeOf = ({ lat, lon }: StockPoint) =>
    places.find((each) => each.lat === lat && each.lon === lon)?.id ?? '';
  const pointsOf = (variantId: number) => catalogue.byVariant(variantId)?.variant.location_info ?? [];

  // A point's first-day counts tell which of the two ways it serves, also once it is empty.
  const firstDay = new WeakMap<StockPoint, StockPoint>();

  function show(variantId: number) {
    const variant = catalogue.byVariant(variantId)?.variant;
    if (!variant) return;
    for (const point of variant.location_info) {
      const full = firstDay.get(point) ?? { ...point };
      firstDay.set(point, full);
      const left = Math.max(unitsAt(full) - (taken[variantId]?.[placeOf(point)] ?? 0), 0);
      point.omni_inventory = full.omni_inventory && left;
      point.quick_com_inventory = full.quick_com_inventory && left;
    }
    Object.assign(variant, stockTotals(variant.location_info));
  }
  for (const variantId of Object.keys(taken)) show(Number(variantId));

  function move(variantId: number, allocations: Allocation[], direction: 1 | -1) {
    const byPlace = taken[variantId] ?? {};
    for (const { placeId, quantity } of allocations)
      byPlace[placeId] = (byPlace[placeId] ?? 0) + direction * quantity;
    taken[variantId] = byPlace;
    show(variantId);
  }

  /** The places that can serve a route, nearest first; for standard delivery, warehouses before stores. */
  function sources(variantId: number, { quick, position }: Route): Allocation[] {
    const km = (point: StockPoint) => (position ? distance(position, point) : 0);
    const isStore = (point: StockPoint) => Number(!warehouses.some(({ id }) => id === placeOf(point)));
    return pointsOf(variantId)
      .filter((point) => !quick || (position && km(point) <= reach))
      .sort((a, b) => isStore(a) - isStore(b) || km(a) - km(b))
      .map((point) => ({
        placeId: placeOf(point),
        quantity: quick ? point.quick_com_inventory : point.omni_inventory,
      }))
      .filter(({ quantity }) => quantity > 0);
  }

  const available = (variantId: number, route = standard) =>
    sum(sources(variantId, route).map(({ quantity }) => quantity));

  /** Where the units would come from, without taking them. Fewer than `quantity` when there are not enough. */
  function allocate(variantId: number, quantity: number, route = standard): Allocation[] {
    let missing = quantity;
    return sources(variantId, route).flatMap((source) => {
      const units = Math.min(missing, source.quantity);
      missing -= units;
      return units ? { ...source, quantity: units } : [];
    });
  }

  return {
    available,
    allocate,

    take(variantId: number, quantity: number, route = standard): Allocation[] {
      const left = available(variantId, route);
      if (left < quantity)
        throw new Refusal(left ? `Only ${left} left in this size` : 'This size has sold out', 409);
      const allocations = allocate(variantId, quantity, route);
      move(variantId, allocations, 1);
      return allocations;
    },

    restock: (variantId: number, allocations: Allocation[]) => move(variantId, allocations, -1),

    /** Other shoppers buy every unit that is left. */
    sellOut(variantId: number) {
      const all = pointsOf(variantId).map((point) => ({ placeId: placeOf(point), quantity: unitsAt(point) }));
      move(variantId, all, 1);
    },
  };
}
