import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { type AppStore, createStore } from '#/app/store';
import { setUserId } from '#/core/globalSlice';
import { requestPermissions } from '#/core/permissions';
import { findPosition } from '#/platform/position';
import { inApp } from '#/ui/testing';
import { testBackend } from '../../../backend/testing';
import {
  choosePlace,
  deliverToAddress,
  deliverToAddressIfNoneChosen,
  renewEstimate,
  restorePlace,
  startChoice,
} from './choosePlace';
import { readStoredPlace } from './storedPlace';
import { useLocationService } from './useLocationService';

jest.mock('#/core/permissions', () => ({ requestPermissions: jest.fn() }));
jest.mock('#/platform/permissions', () => ({ isLocationExact: async () => true }));
jest.mock('#/platform/position', () => ({ findPosition: jest.fn() }));

const backend = testBackend();
const path = '/main/orders/delivery-checker/v1';
const indiranagar = { lat: 12.9784, lon: 77.6408 };
const address = {
  id: 7,
  name: 'Arjun',
  phone: '9820012345',
  address1: 'Hill Road',
  address2: '4',
  city: 'Mumbai',
  province: 'Maharashtra',
  zip: '400050',
  default: true,
};

let store: AppStore;
beforeEach(async () => {
  await AsyncStorage.clear();
  store = createStore();
  jest.mocked(requestPermissions).mockResolvedValue(true);
  jest.mocked(findPosition).mockResolvedValue(indiranagar);
});

const kept = async () => Object.fromEntries(await AsyncStorage.multiGet(['app', 'location', 'address']));

async function locate(prompt = false) {
  const { result } = renderHook(useLocationService, { wrapper: inApp(store) });
  return act(() => result.current.getLocation(undefined, prompt));
}

/** Starts the app again with what the device has kept. */
async function startAgain() {
  store = createStore();
  await restorePlace(store);
  return store.getState().global;
}

const choices: [string, () => Promise<unknown>, string, object][] = [
  [
    'a saved address',
    () => deliverToAddress(store.dispatch, address),
    '400050',
    { preference: 'default', preferred_address_id: 7 },
  ],
  [
    'a typed pincode',
    () => choosePlace(store.dispatch, 'pinCode', { pincode: '403001' }),
    '403001',
    { preference: 'pinCode', preferred_address_id: '' },
  ],
  ["the device's position", locate, '560038', { preference: 'latLng', preferred_address_id: '' }],
];

test.each(choices)(
  '%s is stored as a whole and found at the next start',
  async (_, choose, pinCode, choice) => {
    await choose();
    expect(await readStoredPlace()).toMatchObject({ pinCode, ...choice });
    const { location, deliveryPromiseArea } = store.getState().global;
    expect(await startAgain()).toMatchObject({ pinCode, location, deliveryPromiseArea });
  },
);

test.each(choices)('%s closes the choice among the areas of the former pincode', async (_, choose) => {
  await choosePlace(store.dispatch, 'pinCode', { pincode: '560034' });
  await restorePlace(store);
  expect(store.getState().global.openMultiAreaModal).toBe(true);
  await choose();
  expect(store.getState().global.openMultiAreaModal).toBe(false);
});

test.each(choices.slice(1))('%s changes nothing when its check is refused or fails', async (_, choose) => {
  await choosePlace(store.dispatch, 'pinCode', { pincode: '560034', showMultiAreaModal: false });
  const [before, keptBefore] = [store.getState().global, await kept()];
  for (const status of [422, 503]) {
    backend.fail(path, status);
    await choose();
    expect(store.getState().global).toEqual(before);
    expect(await kept()).toEqual(keptBefore);
  }
});

test.each([422, 503])(
  'a saved address stays chosen when its check ends in %i, without the estimate and position of the former place',
  async (status) => {
    await choosePlace(store.dispatch, 'pinCode', { pincode: '560034', showMultiAreaModal: false });
    const heal = backend.fail(path, status);
    await deliverToAddress(store.dispatch, address);
    const place = { pinCode: '400050', deliveryPromiseArea: { area: '4, Hill Road' } };
    expect(store.getState()).toMatchObject({
      global: { ...place, location: null, deliverySla: '' },
      clickPost: { clickPostData: null, defaultEDD: '', qcServiceable: false },
    });
    expect(await readStoredPlace()).toMatchObject({ preference: 'default', preferred_address_id: 7 });
    heal();
    expect(await startAgain()).toMatchObject({ ...place, deliverySla: expect.any(Number) });
  },
);

test('an address that the app picks itself is stored once its check has succeeded', async () => {
  store.dispatch(setUserId('1'));
  const pick = async () => {
    await deliverToAddressIfNoneChosen(store, address);
    await waitFor(() => expect(store.getState().clickPost.loading).toBe(false));
    return (await readStoredPlace()).preferred_address_id;
  };
  const heal = backend.fail(path, 503);
  expect(await pick()).toBeUndefined();
  heal();
  expect(await pick()).toBe(7);
});

test('a choice that the end of the app interrupts changes nothing', async () => {
  await deliverToAddress(store.dispatch, address);
  const keptBefore = await kept();
  backend.fail(path, 'hang');
  choosePlace(store.dispatch, 'pinCode', { pincode: '403001' });
  await waitFor(() => expect(backend.asked.at(-1)).toContain('403001'));
  expect(await kept()).toEqual(keptBefore);
});

test('a repeated check renews the estimate and leaves the place as it was chosen', async () => {
  await deliverToAddress(store.dispatch, address);
  const keptBefore = await kept();
  const { deliveryPromiseArea } = store.getState().global;
  const again = await startAgain();
  expect(again).toMatchObject({ deliveryPromiseArea, openMultiAreaModal: false });
  expect(again.deliverySla).not.toBe('');
  expect(await kept()).toEqual(keptBefore);
});

test.each([
  ['a preference without a pincode', { preference: 'pinCode' }, null],
  ['a typed pincode beside a saved address', { preference: 'pinCode', pinCode: '400050' }, address],
])('%s, which earlier versions left behind, counts as no preference', async (_, app, current) => {
  await AsyncStorage.multiSet([
    ['app', JSON.stringify(app)],
    ['address', JSON.stringify(current)],
  ]);
  expect((await readStoredPlace()).preference).toBeUndefined();
});

test.each([
  ['refused', () => jest.mocked(requestPermissions).mockResolvedValue(false)],
  ['not found', () => jest.mocked(findPosition).mockRejectedValue(new Error('no position in time'))],
])('a position that is %s keeps the last place, and asks for its estimate once', async (_, prepare) => {
  await choosePlace(store.dispatch, 'latLng', { lat: indiranagar.lat, long: indiranagar.lon });
  store = createStore();
  prepare();
  expect(await locate()).toMatchObject({ status: 'success' });
  expect(store.getState().global.pinCode).toBe('560038');
  expect(await locate()).toBeUndefined();
  expect(findPosition).not.toHaveBeenCalledWith(true);
});

test.each([
  [true, 'at the app’s start', false],
  [false, 'at the app’s start', false],
  [true, 'after a tap', true],
])('a pincode typed during the prompt stays when it is answered with %s, %s', async (isAllowed, _, isTap) => {
  let typed: Promise<unknown> = Promise.resolve();
  jest.mocked(requestPermissions).mockImplementation(async () => {
    typed = choosePlace(store.dispatch, 'pinCode', { pincode: '403001' });
    return isAllowed;
  });
  await locate(isTap);
  await typed;
  expect(store.getState()).toMatchObject({ global: { pinCode: '403001' }, clickPost: { checks: 1 } });
});

test('between a tap and the position, neither a check nor an earlier press counts, but a later one does', async () => {
  const earlier = startChoice(store);
  let later = earlier;
  jest.mocked(findPosition).mockImplementation(async () => {
    await deliverToAddress(store.dispatch, address, earlier.press);
    await renewEstimate(store.dispatch, address);
    later = startChoice(store);
    return indiranagar;
  });
  await locate(true);
  expect(store.getState().global.pinCode).toBe('560038');
  expect([earlier.isOutdated(), later.isOutdated()]).toEqual([true, false]);
});
