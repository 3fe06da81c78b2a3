import type { SizeVariant, StockPoint } from '#/features/product/types';
import type { Place, ProductStock } from './goods';
import { sum } from './money';

/** A store's units count once, whichever way they can be sent. */
export const unitsAt = (point: StockPoint) => Math.max(point.omni_inventory, point.quick_com_inventory);

export const stockTotals = (points: StockPoint[]) => ({
  inventory_quantity: sum(points.map(unitsAt)),
  total_omni_inventory: sum(points.map((point) => point.omni_inventory)),
});

/**
 * A product's sizes with stock by location. Warehouses ship everywhere; stores ship their own stock, within
 * the hour if they offer quick delivery.
 */
export function sizesInStock(
  productId: number,
  sizes: (string | null)[],
  { units, quick_only: quickOnly }: ProductStock,
  places: Map<string, Place & { quick?: boolean }>,
): SizeVariant[] {
  return sizes.map((size, index) => {
    const location_info = Object.entries(units).flatMap(([id, bySize]): StockPoint[] => {
      const place = places.get(id);
      if (!place || !bySize[index]) return [];
      const { lat, lon, quick } = place;
      return [
        {
          lat,
          lon,
          omni_inventory: quickOnly ? 0 : bySize[index],
          quick_com_inventory: quick ? bySize[index] : 0,
        },
      ];
    });
    return {
      size,
      variant_id: productId * 100 + index + 1,
      ...stockTotals(location_info),
      location_info,
    };
  });
}
