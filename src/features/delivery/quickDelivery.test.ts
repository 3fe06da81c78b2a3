/*
 * Tests which stores are near enough for quick delivery and how stock is added up per size. The
 * helpers place stores at a chosen distance from one shopper, so the expected results follow from
 * plain kilometres.
 */
import type { SizeVariant, StockPoint } from '#/features/product/types';
import { getAggregatedLocations, isEligibleForQuickCom, updateQuickComInventory } from './quickDelivery';

const shopper = { lat: 13, lon: 77 };
/**
 * About 111.19 km. Moving only the latitude makes the distance exact: 10 km is about 0.09 degrees.
 */
const kmPerDegree = (6371 * Math.PI) / 180;

const storeAt = (km: number, quick_com_inventory = 2): StockPoint => ({
  lat: shopper.lat + km / kmPerDegree,
  lon: shopper.lon,
  omni_inventory: 5,
  quick_com_inventory,
});
/**
 * The total of 99 matches no sum of the stores' stock, so it shows whether a total was recomputed.
 */
const size = (...location_info: StockPoint[]) =>
  ({ size: 'M', total_omni_inventory: 99, location_info }) as SizeVariant;

// An undefined radius means 10 km here. Rounded to two decimals, 10.004 becomes 10.00 and passes,
// while 10.006 becomes 10.01 and does not.
test.each([
  ['at a distance that rounds to the radius', storeAt(10.004), undefined, true],
  ['just beyond the radius', storeAt(10.006), undefined, false],
  ['within a wider radius', storeAt(12), 15, true],
  ['nearby, with a radius of 0', storeAt(0.1), 0, false],
  ['nearby, without quick stock', storeAt(1, 0), undefined, false],
])('a store %s', (_, store, radius, expected) => {
  expect(isEligibleForQuickCom([size(), size(store)], shopper, radius)).toBe(expected);
});

// 50,000 km exceeds any distance on Earth, so only the missing position can exclude the store. A
// latitude of 0 counts as missing.
test.each([[null], [{ lat: 13 }], [{ lat: 0, lon: 77 }]])(
  '%j is no position, however wide the radius',
  (place) => {
    const variants = [size(storeAt(1))];
    expect(isEligibleForQuickCom(variants, place, 50_000)).toBe(false);
    expect(updateQuickComInventory(variants, place, 50_000)[0].total_quick_com_inventory).toBe(0);
  },
);

test('each stocked store with coordinates is measured once', () => {
  // The first size adds the store at 3 km; its others lack quick stock or a longitude. The second
  // repeats that store and adds the one at 1 km, now stocked.
  const variants = [size(storeAt(3), storeAt(1, 0), { ...storeAt(2), lon: 0 }), size(storeAt(3), storeAt(1))];
  expect(getAggregatedLocations(variants).map(({ lat }) => lat)).toEqual([storeAt(3).lat, storeAt(1).lat]);
  expect(getAggregatedLocations()).toEqual([]);
});

test('quick stock counts within reach, standard stock everywhere', () => {
  const variants = [size(storeAt(1), storeAt(9), storeAt(40)), size()];
  const totals = (withOmni: boolean) =>
    updateQuickComInventory(variants, shopper, 10, withOmni).map(
      (each) => `${each.total_quick_com_inventory}/${each.total_omni_inventory}`,
    );
  // Quick stock is 2 + 2 from the stores at 1 and 9 km; standard stock is 3 × 5 from all three.
  expect(totals(true)).toEqual(['4/15', '0/0']);
  expect(totals(false)).toEqual(['4/99', '0/99']);
});
