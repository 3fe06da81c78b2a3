/*
 * Downloads the store list from the admin API and evens out its records, so that readers find text
 * where a field was missing.
 */
import { adminApiBaseUrl, apiEndPoints, send } from '#/net';
import { orDefault, recordsOf, required, withDefaults } from '#/net/shape';
import type { StoreFacility, StoreList } from './types';

/**
 * The defaults come first because `trim` would throw on a missing city or state. `poc` is rebuilt
 * for each store: a numeric phone 9811 becomes '9811', a missing one ''.
 */
function shapeStore(record: StoreFacility): StoreFacility {
  const store = withDefaults(record, { name: '', address: '', city: '', state: '', maps_link: '' });
  // Stores are grouped by these names, so "Pune " must equal "Pune".
  return {
    ...store,
    city: store.city.trim(),
    state: store.state.trim(),
    poc: { phone: String(store.poc?.phone ?? '') },
  };
}

export async function fetchStoreList(): Promise<StoreList> {
  const body = await send<StoreList>({ method: 'GET', url: apiEndPoints.stores, baseUrl: adminApiBaseUrl });
  const stores = recordsOf(required(body, 'stores').stores).map(shapeStore);
  return { stores, total: orDefault(body.total, stores.length) };
}
