/*
 * Checks the store search, the nearby filter and the stock test on plain objects, without
 * rendering. The four stores lie in two pincode districts, 560 and 400, so direct, exact and
 * district matches can be told apart.
 */
import type { InStoreEntry } from '../pdpSlice';
import type { ProductStore } from '../types';
import { findStores, hasAnyAvailableSize, inKilometres, nearStores } from './findStores';

const store = (name: string, pincode: string, fields: Partial<ProductStore> = {}): ProductStore => ({
  id: name,
  name,
  address: `1 ${name} Road`,
  city: 'Bengaluru',
  state: 'Karnataka',
  pincode,
  locality: name,
  sizes: ['M'],
  ...fields,
});

/**
 * Only Indiranagar has stock: the others have a sold-out size, an empty list, or no size data.
 */
const stores = [
  store('Indiranagar', '560038'),
  store('Jayanagar', '560041', { sizes: undefined, all_sizes: [{ name: 'M', in_stock: false }] }),
  store('Bandra', '400050', { city: 'Mumbai', sizes: [] }),
  store('Andheri', '400053', { city: 'Mumbai', sizes: undefined }),
];

// "99" is too short for a district match, while 400099 matches no store exactly and so widens to
// all of district 400.
test.each([
  ['', false, 'Indiranagar Jayanagar Bandra Andheri'],
  ['  NAGAR ', false, 'Indiranagar Jayanagar'],
  ['mumbai', false, 'Bandra Andheri'],
  ['5600', false, 'Indiranagar Jayanagar'],
  // No store has these pincodes, so they match by district.
  ['4001', false, 'Bandra Andheri'],
  ['99', false, ''],
  ['near 400050 please', false, 'Bandra'],
  ['near 400099 please', false, 'Bandra Andheri'],
  ['near 110001 please', false, ''],
  ['', true, 'Indiranagar'],
])('"%s" (only with stock: %s) finds "%s"', (typed, onlyInStock, names) => {
  const found = findStores(stores, typed, onlyInStock);
  expect(found.map(({ name }) => name).join(' ')).toBe(names);
});

test('nearby means within the backend’s cutoff, or 50 km by default', () => {
  // The cast lets in distances of the wrong type, as a response might hold.
  const at = (distance_km?: unknown) => store(String(distance_km), '1', { distance_km } as never);
  const entry = { stores: [at(49.9), at(50.1), at('7'), at(), at('far')], loading: false, error: null };
  const names = (fields: Partial<InStoreEntry>) =>
    nearStores({ ...entry, ...fields }).map(({ name }) => name);
  expect(names({})).toEqual(['49.9', '7']);
  // A cutoff of 0 counts as unset and gives the default of 50.
  expect(names({ nearest_store_distance_cutoff_km: 0 })).toEqual(['49.9', '7']);
  expect(names({ nearest_store_distance_cutoff_km: 10 })).toEqual(['7']);
  // 0.04 rounds down to "0", and whole numbers get no decimal.
  expect([2.345, 3, 0.04].map(inKilometres)).toEqual(['2.3', '3', '0']);
  expect(stores.map(hasAnyAvailableSize)).toEqual([true, false, false, false]);
});
