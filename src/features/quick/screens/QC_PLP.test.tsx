/*
 * Runs the quick-delivery listing through the real router and store against a test backend. Each
 * test calls open, which builds a fresh store, seeds the banner data and perhaps a position, and
 * navigates from home to the listing. The tests then compare what is on screen and in the qcPLP
 * state with the requests that the backend recorded. Faults set on the backend fail, replace or
 * hold back single responses, which fixes the order of events.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Router } from '#/app/navigation/Router';
import { type AppStore, createStore } from '#/app/store';
import { setLocation } from '#/core/globalSlice';
import { goBack, navigate } from '#/core/navigation';
import { choosePlace } from '#/features/delivery/choosePlace';
import type { Position } from '#/features/delivery/types';
import { setHomeStaticBanners } from '#/features/home/homeSlice';
import type { QuickDeliveryInfo } from '#/features/home/types';
import type { ProductSummary } from '#/features/listing/types';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';

// Jest hoists this call above the imports, so the factory loads what it needs with requireActual.
jest.mock('#/app/navigation/screens', () =>
  jest
    .requireActual('#/app/navigation/testing')
    .onlyScreens({ QC_PLP: () => jest.requireActual('./QC_PLP').QC_PLP }),
);

const backend = testBackend();
const path = '/main/products/plp/v2';
const indiranagar = { lat: 12.9784, lon: 77.6408 };
const goa = { lat: 15.49, lon: 73.83 };
const empty = "Oops! Can't Find That";
let store: AppStore;

/**
 * Wrapping in an async act lets the state updates and promises that the action sets off settle
 * before the test goes on.
 */
const step = (take: () => void) => act(async () => take());

/**
 * Fields in info win over the backend's own, so a test names only those it depends on. Without a
 * position the store starts with no location.
 */
async function open(position?: Position, info?: QuickDeliveryInfo) {
  store = createStore();
  const quick_com_info = { ...backend.world.shop.quick_com_info, ...info };
  store.dispatch(setHomeStaticBanners({ top: [], bottom: [], quick_com_info }));
  if (position) store.dispatch(setLocation(position));
  render(
    <InApp store={store}>
      <Router />
    </InApp>,
  );
  // Home has to be on screen first, so that the navigator is mounted when navigate is called.
  await screen.findAllByText('home');
  await step(() => navigate('QC_PLP'));
}

const press = async (name: string | RegExp) => {
  const button = await screen.findByRole('button', { name });
  await step(() => fireEvent.press(button));
};
const products = () => store.getState().qcPLP.productList as ProductSummary[];
const loaded = () => waitFor(() => expect(products().length).toBeGreaterThan(0));
const queries = () =>
  backend.asked.filter((request) => request.includes(path)).map((request) => request.split('?')[1]);
/**
 * The page numbers in the order requested; a repeated number is a retry or a new selection.
 */
const pages = () => queries().map((query) => Number(new URLSearchParams(query).get('page')));

/** A time of day, so many hours from now. */
const inHours = (hours: number) => `${(new Date().getHours() + 24 + hours) % 24}:00`;

/** One response of a selection of nine products: one product for each store position. */
const pageOf = (firstId: number, ...stores: Position[]) => ({
  times: 1,
  body: {
    data: {
      total_count: 9,
      products: stores.map((position, index) => ({
        shopify_product_id: firstId + index,
        title: `Style ${firstId + index}`,
        selling_price: 999,
        variants: [{ location_info: [{ ...position, quick_com_inventory: 1 }] }],
      })),
    },
  },
});

test.each([
  ['inside', -1, 2, /wear it tonight/, 'quick-open'],
  ['outside', 2, -1, /Our riders are asleep/, 'quick-closed'],
])('%s its hours it lists what a near store holds', async (_, from, to, note, banner) => {
  // At 14:20 the first row gives 13:00 to 16:00, which is inside. The second gives 16:00 to 13:00,
  // a span across midnight that leaves 14:20 outside.
  await open(indiranagar, {
    start_time: inHours(from),
    end_time: inHours(to),
    description: ['<b>Order</b>, wear it tonight'],
    unavailable_reason: ['Our riders are asleep'],
  });
  await loaded();
  await screen.findAllByText(products()[0].title);
  screen.getByText(note);
  screen.UNSAFE_getByProps({ uri: `scene/${banner}` });
  expect(products().every((product) => product.quick_com)).toBe(true);
  expect(queries()[0]).toBe('page=1&limit=100&quick_com=true');

  await press('Know More');
  await screen.findByText(/Delivered within 60 minutes/);
});

test('far from every store it reads all pages, and finds nothing', async () => {
  await open(goa, { description: [] });
  await screen.findByText(empty);
  // No page yields a product near this position, so the search runs to the end: 250 quick products
  // would take three requests of up to 100.
  expect(pages()).toHaveLength(Math.ceil(backend.world.catalogue.list({ quick_com: 'true' }).length / 100));
  expect(screen.queryByText('Know More')).toBeNull();
});

test('without a position it ends at once, but waits for the one that a delivery check brings', async () => {
  await open();
  await screen.findByText(empty);
  expect(pages()).toEqual([1]);
  // Holding the delivery check keeps clickPost loading without a location, which useQCPLP counts
  // as busy, so the empty message has to go. The position that comes after the release starts the
  // still empty list again.
  const release = backend.fail('/orders/delivery-checker/v1', { held: true });
  await step(() => void choosePlace(store.dispatch, 'pinCode', { pincode: '560038' }));
  expect(screen.queryByText(empty)).toBeNull();
  await act(release);
  await loaded();
});

test.each([
  ['shows what was found before it', indiranagar, 'More styles could not be loaded.', [1, 3]],
  ['says so when nothing was found before it', goa, 'That did not load', [3]],
])('a failed page %s, and is requested again', async (_, firstStore, message, ids) => {
  // The fault that was set last is the first to be met.
  for (const fault of [
    pageOf(0),
    pageOf(3, indiranagar),
    { status: 404, times: 1 },
    pageOf(1, firstStore, goa),
  ])
    backend.fail(path, fault);
  // Read from the last fault to the first, page 1 brings two products, page 2 fails, its retry
  // brings Style 3, and page 3 is empty. The product placed in Goa is dropped as too far away,
  // which leaves ids 1 and 3, or 3 alone.
  await open(indiranagar);
  await screen.findByText(message);
  await press('Try again');
  await screen.findByText('Style 3');
  expect(products().map((product) => product.shopify_product_id)).toEqual(ids);
  expect(pages()).toEqual([1, 2, 2, 3]);
});

test('a chip drops the filters and a page of the selection before it', async () => {
  await open(indiranagar);
  await press('Filter and sort');
  expect(screen.queryByText('delivery time')).toBeNull();
  await press('size');
  await press('M');
  // Keeps the page for size M on its way while the chip is chosen.
  const release = backend.fail(path, { held: true, times: 1 });
  await press(/^APPLY\s*$/);
  await waitFor(() => expect(queries().at(-1)).toBe('page=1&limit=100&quick_com=true&size=M'));

  const chip = store.getState().qcPLP.PLPChipsData.find((each) => each.attribute_name === 'product_type');
  await press(String(chip?.attribute_label));
  await loaded();
  // The late answer for size M arrives only after the chip's list has loaded, and must not alter
  // it.
  await act(release);
  expect(queries().at(-1)).not.toContain('size');
  // One chip can stand for several product types joined by commas, and the list must hold exactly
  // those types.
  expect(new Set(products().map((product) => product.shopify_product_type))).toEqual(
    new Set(chip?.attribute_value.split(',')),
  );
});

test('the list is kept for the next visit; a move takes only the quick-delivery marks', async () => {
  await open(indiranagar);
  await loaded();
  const { length } = products();
  await step(goBack);
  await step(() => navigate('QC_PLP'));
  await step(() => store.dispatch(setLocation(goa)));
  // The count equals the one before the move, so no product was removed, yet none is marked
  // quick_com any longer.
  expect(products().filter((product) => !product.quick_com)).toHaveLength(length);
  // Neither the return nor the new position asks again, because the loading effect stops early
  // while the list has products.
  expect(pages()).toEqual([1]);
});
