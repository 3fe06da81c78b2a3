import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { type AppStore, createStore } from '#/app/store';
import { requestPermissions } from '#/core/permissions';
import { findPosition } from '#/platform/position';
import { inApp } from '#/ui/testing';
import { fetchEstimatedDeliveryDate } from './clickPostSlice';
import { type StoredPromise, useLocationService } from './useLocationService';

jest.mock('#/core/permissions', () => ({ requestPermissions: jest.fn() }));
jest.mock('#/platform/position', () => ({ findPosition: jest.fn() }));

const area = { area: 'Fort', city: 'Mumbai', pincode: '400001', state: 'Maharashtra' };
const here = { lat: 18.9, lon: 72.8 };

let store: AppStore;

/** Runs the location request; returns the dispatched delivery check. */
async function locate(record?: StoredPromise) {
  store = createStore();
  const dispatch = jest.spyOn(store, 'dispatch');
  const { result } = renderHook(useLocationService, { wrapper: inApp(store) });
  await act(() => result.current.getLocation(record, false));
  // The position resolves asynchronously.
  await act(() => new Promise((resolve) => setTimeout(resolve, 10)));
  const check = dispatch.mock.calls
    .map(([action]) => action as { type: string; payload?: unknown })
    .find(({ type }) => type === 'clickPost/fetchEstimatedDeliveryDate');
  return { asked: check?.payload, location: store.getState().global.location };
}

const stored = async (key: string) => JSON.parse((await AsyncStorage.getItem(key)) ?? 'null');

beforeEach(async () => {
  // No backend is needed: the tests only inspect the dispatched check.
  await AsyncStorage.clear();
});

test('a position makes the device the stored preference', async () => {
  jest.mocked(requestPermissions).mockResolvedValue(true);
  jest.mocked(findPosition).mockResolvedValue(here);

  expect(await locate({ area, preference: 'latLng' })).toEqual({
    asked: { lat: 18.9, long: 72.8, showMultiAreaModal: false, defaultArea: area },
    location: here,
  });
  await waitFor(async () =>
    expect(await stored('app')).toEqual({ preference: 'latLng', preferred_address_id: '' }),
  );
  expect(await stored('location')).toEqual({ lat: 18.9, long: 72.8 });
});

test('a place chosen while the position is pending takes precedence', async () => {
  jest.mocked(requestPermissions).mockResolvedValue(true);
  jest.mocked(findPosition).mockImplementation(async () => {
    store.dispatch(fetchEstimatedDeliveryDate({ pincode: '403001' }));
    return here;
  });
  expect(await locate()).toEqual({ asked: { pincode: '403001' }, location: null });
  expect(await stored('app')).toBeNull();
});

describe.each([
  ['a refusal', () => jest.mocked(requestPermissions).mockResolvedValue(false)],
  [
    'a position that is not found',
    () => {
      jest.mocked(requestPermissions).mockResolvedValue(true);
      jest.mocked(findPosition).mockRejectedValue(new Error('no position in time'));
    },
  ],
])('after %s', (_, prepare) => {
  beforeEach(() => {
    prepare();
  });

  test('falls back to the last known position', async () => {
    await AsyncStorage.setItem('location', '{"lat":0,"long":72.8}');
    expect(await locate({ pinCode: '400001' })).toEqual({
      asked: { lat: 0, long: 72.8, showMultiAreaModal: false },
      location: { lat: 0, lon: 72.8 },
    });
    expect(await stored('app')).toBeNull();
  });

  test('then the last pincode, unless the shopper has chosen something else', async () => {
    expect((await locate({ pinCode: '400001', area })).asked).toEqual({
      pincode: '400001',
      showMultiAreaModal: false,
      defaultArea: area,
    });
    expect((await locate({ pinCode: '400001', preference: 'latLng' })).asked).toBeUndefined();
    expect((await locate()).asked).toBeUndefined();
  });
});

test.each([true, false])(
  'a pincode typed during the prompt stays when it is answered with %s',
  async (isAllowed) => {
    await AsyncStorage.setItem('location', JSON.stringify({ lat: 12.9, long: 77.6 }));
    jest.mocked(findPosition).mockResolvedValue(here);
    jest.mocked(requestPermissions).mockImplementation(async () => {
      store.dispatch(fetchEstimatedDeliveryDate({ pincode: '403001' }));
      return isAllowed;
    });
    expect(await locate()).toEqual({ asked: { pincode: '403001' }, location: null });
    expect(store.getState().clickPost.checks).toBe(1);
  },
);
