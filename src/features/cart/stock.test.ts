import type { SizeVariant } from '#/features/product/types';
import { checkOOS, stockOfLine } from './stock';

const store = { lat: 12.9, lon: 77.6, omni_inventory: 0, quick_com_inventory: 2 };
const sizeM = (stock: Partial<SizeVariant>): SizeVariant[] => [
  { size: 'M', variant_id: 1, inventory_quantity: 0, total_omni_inventory: 0, location_info: [], ...stock },
];
const inStoreOnly = sizeM({ inventory_quantity: 2, location_info: [store], total_quick_com_inventory: 2 });

test.each([
  ['with stock', false, sizeM({ inventory_quantity: 3 }), false],
  ['without stock', true, sizeM({}), false],
  ['that the product no longer has', true, sizeM({ size: 'L', inventory_quantity: 3 }), false],
  ['whose stock is unknown', false, undefined, false],
  ['that only a store has, within quick delivery', false, inStoreOnly, true],
  ['that only a store has, outside quick delivery', true, inStoreOnly, false],
])('a size %s is out of stock: %s', (_, isOut, variants, isQCEligible) => {
  expect(checkOOS(variants, 'M', isQCEligible)).toBe(isOut);
});

test.each([
  ['standard delivery has', { ...store, omni_inventory: 3 }, 3],
  ['only a store has', store, 2],
  ['has sold out', { ...store, quick_com_inventory: 0 }, 0],
])('before a place is chosen, the stock of a size that %s is known', (_, point, units) => {
  const variants = sizeM({ location_info: [point], total_omni_inventory: undefined });
  expect(stockOfLine({ variants, size: 'M' }, { isQCEligible: true })).toBe(units);
});
