/*
 * Tests the `wtw` state, first through the reducer alone and then together with the requests,
 * answered by a test backend. The second group sends request actions through `dispatchAndWait` and
 * reads the slice afterwards. Timing is the point of several tests: they hold a response back,
 * send two requests at once or let one fail.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { type AppStore, createStore } from '#/app/store';
import { setIsPlusStore } from '#/core/globalSlice';
import { dispatchAndWait } from '#/core/store';
import { testBackend } from '../../../backend/testing';
import {
  fetchLaunchingSoon,
  fetchLaunchingSoonOffer,
  fetchLaunchingSoonOfferSuccess,
  fetchLaunchingSoonSimilar,
  fetchNewArrivals,
  type ProductsRequest,
} from './wtwSlice';

const offer = { start_time: 1, end_time: 2 };

// Ids and times may arrive as strings and are stored as numbers. The cancelled product belongs to
// neither group but keeps its entry among the launch times, where "soon" is not a number and
// becomes 0, like a missing time.
test('groups the offer’s products by status', () => {
  const store = createStore();
  store.dispatch(
    fetchLaunchingSoonOfferSuccess({
      offer_details: offer,
      sku_list: [
        { product_id: '123', status: 'active', live_at: '1700000000000' },
        { product_id: 456, status: 'draft' },
        { product_id: 789, status: 'cancelled', live_at: 'soon' },
      ],
    }),
  );
  expect(store.getState().wtw).toMatchObject({
    launchingSoonSkus1: [123],
    launchingSoonSkus2: [456],
    launchingSoonOfferDetails: offer,
    launchingSoonSkuTypes: [
      { product_id: 123, live_at: 1_700_000_000_000 },
      { product_id: 456, live_at: 0 },
      { product_id: 789, live_at: 0 },
    ],
  });
});

describe('with the services', () => {
  const backend = testBackend();
  let store: AppStore;
  beforeEach(() => {
    store = createStore();
  });

  // Reads the state anew on each call, since a state object kept from earlier would not show later
  // changes.
  const wtw = () => store.getState().wtw;
  const send = (action: UnknownAction) => dispatchAndWait(store.dispatch, action);
  // Five products per page make the drop span several pages; a test overrides only the fields it
  // needs.
  const load = (request: Partial<ProductsRequest> = {}) => send(fetchLaunchingSoon({ limit: 5, ...request }));

  test('one response sets the sale and the drop; a failure changes neither', async () => {
    const path = '/admin/v1/public/launching_soon';
    // The body has an offer but no `sku_list`, which `fetchDropOffer` rejects, so nothing of it
    // may reach the store.
    backend.fail(path, { times: 1, body: { data: { offer_details: offer } } });
    await send(fetchLaunchingSoonOffer(false));
    expect(wtw()).toMatchObject({ hasLaunchingSoonOfferFailed: true, launchingSoonOfferDetails: null });

    await send(fetchLaunchingSoonOffer(true));
    expect(store.getState().SaleHome.saleStartDate).toBeTruthy();
    expect(wtw().hasLaunchingSoonOfferFailed).toBe(false);
    expect(wtw().launchingSoonOfferDetails?.start_time).toBe(backend.world.drop.start());
  });

  test('the drop paginates without duplicates and ignores a response for the previous chip', async () => {
    const release = backend.fail('/admin/v1/public/launching_soon/products', { held: true, times: 1 });
    load({ shopify_product_type: 'T-Shirts', refetch: true });
    // The held request must have reached the backend first, otherwise the next one could be held
    // in its place.
    await release.arrived;
    await load({ refetch: true });
    const types = wtw().launchingSoonChips;
    expect(Object.keys(types ?? {}).length).toBeGreaterThan(2);
    // Both ask for the next page at the same moment, and only one may count.
    await Promise.all([load(), load()]);
    // The T-shirts' response arrives now, long after the list was restarted for all types, and
    // must change nothing.
    await release();
    const ids = wtw().launchingSoonList.map((product) => product.shopify_product_id);
    // Five from the restarted list and five from one of the two simultaneous requests.
    expect(ids).toHaveLength(10);
    expect(new Set(ids).size).toBe(10);

    await load({ refetch: true, shopify_product_type: 'T-Shirts' });
    expect(wtw().launchingSoonTotalCount).toBe(wtw().launchingSoonList.length);
    // `toBe` compares identity: the chips of the whole drop stay although the last response
    // covered one type only.
    expect(wtw().launchingSoonChips).toBe(types);
    expect(backend.asked.at(-1)).toContain('&product_type=T-Shirts');
  });

  test('the styles similar to the drop load page by page, and a failed page again', async () => {
    const more = () => send(fetchLaunchingSoonSimilar({ limit: 5 }));
    await Promise.all([more(), more()]);
    backend.fail('/admin/v1/public/launching_soon/similar-products', { times: 1, status: 500 });
    await more();
    // The failed page keeps its number, so the next request asks for page 2 again instead of
    // skipping to page 3.
    expect(wtw().launchingSoonSimilarPaging).toMatchObject({ page: 2, status: 'failed' });
    await more();
    expect(wtw().launchingSoonSimilarList).toHaveLength(10);
    // Page 1 once despite two simultaneous calls, page 2 failing, and page 2 again.
    expect(backend.asked).toHaveLength(3);
  });

  test('each store has its own count of new arrivals', async () => {
    const { catalogue, shop } = backend.world;
    const newest = { published_at: String(shop.new_arrivals.days) };
    for (const [isPlusStore, style] of [
      [false, {}],
      [true, { style: 'Quelto Plus' }],
    ] as const) {
      store.dispatch(setIsPlusStore(isPlusStore));
      // Setting the store has to clear the total before anything is requested, or the other
      // store's products would remain.
      expect(wtw().newArrivalsTotalCount).toBe(0);
      await send(fetchNewArrivals({ limit: 50, refetch: true }));
      expect(wtw().newArrivalsCount).toBe(catalogue.list({ ...newest, ...style }).length);
    }
  });
});
