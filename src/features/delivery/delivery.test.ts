/*
 * Runs delivery checks through a real store against the test backend and compares what they leave
 * in the global, clickPost and cart state and in local storage. Most tests dispatch a check, wait
 * for it to finish and then read the state. The backend is created once for the file, while store
 * and storage start afresh for each test.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { type AppStore, createStore } from '#/app/store';
import { readLocalStorageItem } from '#/core/storage';
import { dispatchAndWait } from '#/core/store';
import { fetchCartItemSuccess } from '#/features/cart/cartSlice';
import { testBackend } from '../../../backend/testing';
import { type DeliveryCheck, fetchEstimatedDeliveryDate } from './clickPostSlice';

const path = '/main/orders/delivery-checker/v1';
const agara = { area: 'Agara', city: 'Bengaluru', pincode: '560034', state: 'Karnataka' };

const backend = testBackend();
let store: AppStore;

// The clearing is awaited before the store is created, so the new store cannot find a place kept
// by an earlier test.
beforeEach(async () => {
  await AsyncStorage.clear();
  store = createStore();
});

/**
 * Reads the state only after the check has ended, so the result is a snapshot that later checks do
 * not alter.
 */
async function check(request: DeliveryCheck) {
  await dispatchAndWait(store.dispatch, fetchEstimatedDeliveryDate(request));
  return store.getState();
}

/**
 * The storage entries that hold the chosen place, read together so that a test can notice a change
 * in one of them.
 */
const kept = async () => ({
  app: await readLocalStorageItem('app'),
  location: await readLocalStorageItem('location'),
  address: await readLocalStorageItem('address'),
});

// Neither option is given here, and the modal opens with its areas all the same: leaving them out
// does not switch them off.
test('a pincode with several areas promises to the first and lets the shopper choose', async () => {
  const { global, clickPost } = await check({ pincode: '560034' });
  expect(global).toMatchObject({
    pinCode: '560034',
    deliveryPromiseArea: { ...agara, area: 'Koramangala' },
    deliverySla: 1,
    deliveryEdd: clickPost.clickPostData,
    openMultiAreaModal: true,
  });
  expect(global.multiAreaModalData.map(({ area }) => area)).toEqual([
    'Koramangala',
    'Agara',
    'St Johns Medical College',
  ]);
  expect(global.location).toEqual(global.multiAreaModalData[0].location);
  expect(clickPost).toMatchObject({ enteredPincode: '560034', defaultEDD: 1, qcServiceable: true });
  // The longitude is `lon` in the state but `long` in storage.
  expect(await kept()).toEqual({
    app: { pinCode: '560034', area: { ...agara, area: 'Koramangala' } },
    location: { lat: global.location?.lat, long: global.location?.lon },
    address: expect.objectContaining({ address1: 'Koramangala', city: 'Bengaluru', zip: '560034' }),
  });
});

// Each row holds a title, the request and the area that the promise must name.
test.each<[string, DeliveryCheck, { area: string; pincode: string }]>([
  [
    'a saved address is named',
    { pincode: '560034', prevAddress: savedAddress() },
    { area: '12, Agara Lake', pincode: '560034' },
  ],
  ['the chosen area stays', { pincode: '560034', defaultArea: agara }, agara],
  [
    'the area of another pincode does not',
    { pincode: '560038', defaultArea: agara },
    { area: 'Indiranagar', pincode: '560038' },
  ],
  [
    'a position says which pincode it is',
    { lat: 12.9784, long: 77.6408, defaultArea: agara },
    { area: 'Indiranagar', pincode: '560038' },
  ],
  [
    'half a position is none',
    { pincode: '560038', lat: 18.9, long: null },
    { area: 'Indiranagar', pincode: '560038' },
  ],
])('%s', async (_, request, area) => {
  // The flags come after the spread so that they hold for every row and the area modal stays shut.
  const { global } = await check({ ...request, showMultiAreaModal: false, isAreaInfoRequired: false });
  expect(global).toMatchObject({
    pinCode: area.pincode,
    deliveryPromiseArea: area,
    openMultiAreaModal: false,
  });
  // With 0 digits the tolerance is 0.5, so latitudes between 12.4 and 13.4 pass. The 18.9 of the
  // half position would not.
  expect(global.location?.lat).toBeCloseTo(12.9, 0);
  // A missing longitude must be left out of the request, not written into it as text.
  expect(backend.asked.at(-1)).not.toContain('null');
});

/**
 * Has to be a function declaration: the table above calls it while the module loads, which a
 * `const` at this place would not allow. It has no coordinates, so the check relies on the
 * pincode.
 */
function savedAddress() {
  return {
    id: 1,
    name: 'Arjun',
    phone: '9820012345',
    address1: 'Agara Lake',
    address2: '12',
    city: 'Bengaluru',
    province: 'Karnataka',
    zip: '560034',
    default: true,
  };
}

test('a stale check is ignored, whether it succeeds or fails', async () => {
  // In the first round the late answer succeeds, in the second it fails with status 500.
  for (const status of [undefined, 500]) {
    // `times: 1` holds back the first request only, so the newer check gets its answer at once.
    const release = backend.fail(path, { held: true, status, times: 1 });
    store.dispatch(fetchEstimatedDeliveryDate({ pincode: '403001' }));
    // Without this wait the newer request could arrive first and be the one held back.
    await release.arrived;
    await check({ pincode: '560038' });
    // The older answer comes in only now, after the newer check has finished, and must change
    // nothing.
    await release();
    const { global, clickPost } = store.getState();
    expect([global.pinCode, clickPost.enteredPincode, clickPost.isError]).toEqual([
      '560038',
      '560038',
      false,
    ]);
  }
});

// Each row holds a title, a step that prepares the backend, the request and the expected clickPost
// fields. The last answer has an estimate but no place: it ends without an error, yet its "May 4"
// must not replace the earlier date.
test.each<[string, () => unknown, DeliveryCheck, object]>([
  [
    'the shop does not deliver there',
    () => {},
    { pincode: '999999' },
    { isError: true, isUnserved: true, enteredPincode: '999999' },
  ],
  [
    'the services are in trouble',
    () => backend.fail(path, 503),
    { pincode: '403001' },
    { isError: true, isUnserved: false },
  ],
  [
    'the answer is none',
    () => backend.fail(path, { body: {} }),
    { pincode: '403001' },
    { isError: true, isUnserved: false },
  ],
  [
    'the answer names no place',
    () => backend.fail(path, { body: { data: { qcServiceable: false, sla: 4, edd: 'May 4' } } }),
    { lat: 15.4, long: 73.8 },
    { isError: false },
  ],
])('the previous promise is kept when %s', async (_, prepare, request, state) => {
  const before = await check({ pincode: '560038' });
  const keptBefore = await kept();
  // Must come after the first check, which needs a working backend to make the promise that is to
  // be kept.
  prepare();
  const after = await check(request);
  expect(after.global).toEqual(before.global);
  expect(after.clickPost).toMatchObject({ ...state, clickPostData: before.clickPost.clickPostData });
  expect(await kept()).toEqual(keptBefore);
});

test('the bag’s lines follow the place; a bag that is not loaded keeps its count', async () => {
  // Searches the catalogue for a product with quick stock instead of relying on a fixed id.
  const product = backend.world.catalogue.products.find(({ variants }) =>
    variants.some((variant) => variant.location_info.some((point) => point.quick_com_inventory > 0)),
  );
  const variant = product?.variants.find(({ location_info }) =>
    location_info.some((point) => point.quick_com_inventory > 0),
  );
  // Fails with a clear message if the catalogue has none, and narrows both types for the code
  // below.
  if (!product || !variant) throw new Error('no product for quick delivery');
  const line = {
    product_id: product.shopify_product_id,
    product_variant_id: Number(variant.variant_id),
    quantity: 2,
    size: variant.size,
    created_at: '2026-01-01T00:00:00Z',
    variants: product.variants,
  };
  store.dispatch(fetchCartItemSuccess({ data: { items: [line] } }));
  // The bag was filled without `refetch`, so only its count is known. The check must not recount
  // from the empty list, which would turn 2 into 0.
  expect((await check({ pincode: '403001' })).cart).toMatchObject({ quantity: 2, cartProductList: [] });

  store.dispatch(fetchCartItemSuccess({ refetch: true, data: { items: [line] } }));
  // Checking at the exact coordinates of a stocked store puts the shopper at distance zero, so the
  // line must count as quick.
  const [store1] = variant.location_info.filter((point) => point.quick_com_inventory > 0);
  expect((await check({ lat: store1.lat, long: store1.lon })).cart).toMatchObject({
    quantity: 2,
    cartProductList: [{ isQuickComProduct: true }],
  });
  // The same line loses the mark once the place is out of reach.
  expect((await check({ pincode: '194101' })).cart.cartProductList[0].isQuickComProduct).toBe(false);
});
