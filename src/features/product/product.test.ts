import { configureStore, type UnknownAction } from '@reduxjs/toolkit';
import { type AppStore, createStore } from '#/app/store';
import { setLocation } from '#/core/globalSlice';
import { dispatchAndWait } from '#/core/store';
import type { Fault } from '../../../backend/faults';
import { testBackend } from '../../../backend/testing';
import {
  fetchInStoreRequest,
  fetchProductDetails,
  fetchProductDetailsFailure,
  fetchShopTheLook,
  fetchSimilarProductDetails,
  fetchSizeChart,
  fetchSizeInfo,
  fetchSizeInfoSuccess,
  PDPSlice,
  postProductRequest,
  setProductDetails,
  updateSizeInfo,
} from './pdpSlice';
import type { ProductDetailRecord, SizeInfo, SizeVariant } from './types';

const variant = (size: string | null, fields: Partial<SizeVariant> = {}): SizeVariant => ({
  size,
  variant_id: `v-${size}`,
  inventory_quantity: 5,
  total_omni_inventory: 5,
  location_info: [],
  ...fields,
});
const sizes = (...variants: SizeVariant[]): SizeInfo => ({ variants, total_omni_inventory: 5 });

/** Reducer only, without request handlers. */
const createState = () => configureStore({ reducer: { pdp: PDPSlice.reducer } });

const record: ProductDetailRecord = {
  id: 1,
  shopify_product_id: 11,
  title: 'A shirt',
  shopify_product_type: 'Shirts',
  mrp: 1000,
  selling_price: 800,
  preview_image: '',
  images: [],
  variants: [],
};

test.each([
  [['L', 'S', 'XL', 'M'], 'S M L XL'],
  [['M', '2XL'], '2XL M'],
  [['32', '30', '34'], '30 32 34'],
  [[null], ''],
])('sizes %j are sorted as "%s"', (given, shown) => {
  const store = createState();
  store.dispatch(fetchSizeInfo(11));
  store.dispatch(fetchSizeInfoSuccess({ data: sizes(...given.map((size) => variant(size))), productId: 11 }));
  expect(
    store
      .getState()
      .pdp.sizeInfoData[11]?.variants.map(({ size }) => size)
      .join(' '),
  ).toBe(shown);
});

test('quick delivery counts what lies within reach, and counts again when the shopper moves', () => {
  const store = createState();
  const pdp = () => store.getState().pdp;
  // One degree of latitude is 111.19 km.
  const at = (km: number, quick_com_inventory: number) => ({
    lat: 13 + km / 111.194927,
    lon: 77,
    omni_inventory: 0,
    quick_com_inventory,
  });
  const info = sizes(
    variant('M', { location_info: [at(10.004, 2), at(10.006, 30), at(50, 400)] }),
    variant('L'),
  );
  store.dispatch(fetchSizeInfo(11));
  store.dispatch(fetchSizeInfoSuccess({ data: info, productId: 11, location: { lat: 13, lon: 77 } }));
  expect(pdp().sizeInfoData[11]?.total_quick_com_inventory).toBe(2);

  store.dispatch(
    updateSizeInfo({ location: { lat: 13 + 50 / 111.194927, lon: 77 }, eligibleDistanceInKm: 5 }),
  );
  expect(pdp().sizeInfoData[11]).toMatchObject({
    total_quick_com_inventory: 400,
    variants: [{ total_quick_com_inventory: 400 }, { total_quick_com_inventory: 0 }],
  });
});

test('a listing’s summary is replaced by the full record, and kept when that fails', () => {
  const store = createState();
  const entry = () => store.getState().pdp.productDetailsList[11];
  store.dispatch(setProductDetails(record));
  expect(entry()).toMatchObject({ status: 'success', isPartial: true });
  store.dispatch(fetchProductDetailsFailure({ productId: 11, isGone: false }));
  expect(entry()).toMatchObject({ status: 'success', isPartial: true });
  store.dispatch(fetchProductDetailsFailure({ productId: 11 }));
  expect(entry()).toEqual({ status: 'error', isGone: true });
});

describe('with the services', () => {
  const backend = testBackend();

  let store: AppStore;
  beforeEach(() => {
    store = createStore();
  });
  const pdp = () => store.getState().pdp;
  const send = (...actions: UnknownAction[]) =>
    Promise.all(actions.map((action) => dispatchAndWait(store.dispatch, action)));

  test('a product loads by id and by name; a missing one is marked as gone', async () => {
    await send(fetchProductDetails({ productId: 7183631, refetch: true }));
    const entry = pdp().productDetailsList[7183631];
    const handle = entry?.status === 'success' && entry.details.handle;

    await send(
      fetchProductDetails({ productName: handle as string, refetch: true }),
      fetchProductDetails({ productName: 'no&such=shirt', refetch: true }),
      fetchProductDetails({ productId: 12, refetch: true }),
    );
    expect(pdp().mapProductNameToId).toEqual({ [handle as string]: 7183631 });
    expect(pdp().failedNames).toEqual({ 'no&such=shirt': 'gone' });
    expect(pdp().productDetailsList[12]).toEqual({ status: 'error', isGone: true });
  });

  test.each<[string, boolean, Fault]>([
    ['410', true, 410],
    ['null', true, { edit: () => null }],
    ['no data', true, { body: { data: null } }],
    ['an empty list', true, { body: { data: { products: [] } } }],
    ['an empty object', false, { body: {} }],
    ['400', false, 400],
  ])('after %s, a style counts as gone: %s', async (_, isGone, answer) => {
    backend.fail('/products/product-details', answer);
    await send(fetchProductDetails({ productId: 7183631, refetch: true }));
    expect(pdp().productDetailsList[7183631]).toEqual({ status: 'error', isGone });
  });

  test('loads sizes with local quick-delivery stock, charts by type and the look by product', async () => {
    store.dispatch(setLocation({ lat: 12.9784, lon: 77.6408 }));
    await send(fetchSizeInfo(7497243), fetchSizeChart('Joggers & Trackpants'), fetchShopTheLook(7189062));
    expect(pdp().sizeInfoData[7497243]?.total_quick_com_inventory).toBeGreaterThan(0);
    expect(pdp().sizeChartData['Joggers & Trackpants']).toEqual(expect.arrayContaining([expect.anything()]));
    expect(pdp().shopTheLookData[7189062]?.shop_the_look).toHaveLength(2);
  });

  test('similar products load side by side, page by page; a response from before a refetch is dropped', async () => {
    const more = (productId: number) =>
      fetchSimilarProductDetails({ productId, limit: 5, a_b_test_param: 0 });
    const held = () => Object.values(pdp().similarProductsData).map((list) => list?.length);
    await send(more(7189062), more(7497243), more(7497243));
    expect(held()).toEqual([5, 5]);

    const release = backend.fail('/main/products/similar-products/v2', { held: true, times: 1 });
    const late = send(more(7497243));
    await release.arrived;
    store.dispatch(fetchProductDetails({ productId: 7497243, refetch: true }));
    await send(more(7497243));
    await release();
    expect(await late).toEqual([{ status: 'dropped' }]);
    expect(held()).toEqual([5, 5]);
    await send(more(7497243));
    expect(held()).toEqual([5, 10]);
  });

  test('stores belong to the place of the latest search; a failed one keeps those of the same place', async () => {
    const path = '/main/products/find-in-store';
    const search = (pincode: string) => fetchInStoreRequest({ productId: 7497243, pincode });
    const entry = () => pdp().inStoreByProductId[7497243];
    await send(search('560038'));
    const stores = entry()?.stores;
    expect(stores).not.toEqual([]);
    backend.fail(path, { status: 500, times: 1 });
    await send(search('560038'));
    expect(entry()).toMatchObject({ stores, error: 'Failed', loading: false });

    const release = backend.fail(path, { held: true, times: 1 });
    const late = send(search('560038'));
    await release.arrived;
    store.dispatch(search('400050'));
    expect(entry()).toMatchObject({ stores: [], error: null, loading: true });
    await release();
    expect(await late).toEqual([{ status: 'dropped' }]);
    expect(entry()?.lastQuery).toEqual({ pincode: '400050' });
  });

  test('a repeated notify-me request is reported as such; a failed one ends loading', async () => {
    const request = {
      product_name: 'A shirt',
      shopify_product_id: 7246272,
      variant_id: 724627201,
      size: 'M',
      phone_number: '9000000001',
      request_type: 'notify_me',
    } as const;
    for (const alreadyRequested of [false, true]) {
      await send(postProductRequest(request));
      expect(pdp()).toMatchObject({ postedProductRequest: true, alreadyRequested, requestLoading: false });
    }
    backend.fail('/admin/v1/product_request', 400);
    await send(postProductRequest(request));
    expect(pdp()).toMatchObject({ postedProductRequest: false, requestLoading: false });
  });
});
