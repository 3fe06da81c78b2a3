import AsyncStorage from '@react-native-async-storage/async-storage';
import {
  getLocalStorage,
  getLocalStorageItem,
  setLocalStorage,
  setLocalStorageItem,
  setMultiItemToLocalStorage,
  updateLocalStorageItem,
} from '.';

beforeEach(async () => {
  await AsyncStorage.clear();
});
afterEach(() => jest.restoreAllMocks());

const stored = async () => JSON.parse((await AsyncStorage.getItem('app')) ?? 'null');

test('a missing key returns the fallback', async () => {
  expect(await getLocalStorageItem('app')).toEqual({});
  expect(await getLocalStorageItem('app', [])).toEqual([]);
  expect(await getLocalStorage('app', 'theme')).toBeUndefined();
  await AsyncStorage.setItem('app', '');
  expect(await getLocalStorageItem('app', [])).toEqual([]);
  await AsyncStorage.setItem('app', '{"theme":');
  expect(await getLocalStorageItem('app', [])).toEqual([]);
});

test('a read waits for the writes that were queued before it', async () => {
  updateLocalStorageItem('app', 'theme', 'dark');
  updateLocalStorageItem('app', 'sound', true);
  expect(await getLocalStorageItem('app')).toEqual({ theme: 'dark', sound: true });
});

test('what a full storage refuses is kept, and stored once there is room', async () => {
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('full'));
  await updateLocalStorageItem('app', 'theme', 'dark');
  expect([await getLocalStorage('app', 'theme'), await stored()]).toEqual(['dark', null]);
  await setLocalStorageItem('location', {});
  expect(await getLocalStorage('app', 'theme')).toBe('dark');
  expect(await stored()).toEqual({ theme: 'dark' });
});

test('set replaces the stored object, update merges into it', async () => {
  await setLocalStorageItem('app', { theme: 'light', sound: true });
  await updateLocalStorageItem('app', 'theme', 'dark');
  expect(await stored()).toEqual({ theme: 'dark', sound: true });
  expect(await getLocalStorage('app', 'theme')).toBe('dark');
  await setLocalStorage('app', 'pinCode', '400050');
  expect(await stored()).toEqual({ pinCode: '400050' });
});

test('concurrent updates do not overwrite each other', async () => {
  await Promise.all([
    updateLocalStorageItem('app', 'theme', 'dark'),
    setMultiItemToLocalStorage('app', { sound: true, pinCode: '400050' }),
    updateLocalStorageItem('app', 'sound', false),
  ]);
  expect(await stored()).toEqual({ theme: 'dark', pinCode: '400050', sound: false });
});

test('a corrupt value is replaced, but a failed read overwrites nothing', async () => {
  await AsyncStorage.setItem('app', '{"theme":');
  await updateLocalStorageItem('app', 'sound', true);
  expect(await stored()).toEqual({ sound: true });

  jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(new Error('locked'));
  await updateLocalStorageItem('app', 'theme', 'dark');
  expect(await stored()).toEqual({ sound: true });
  await updateLocalStorageItem('app', 'theme', 'dark');
  expect(await stored()).toEqual({ sound: true, theme: 'dark' });
});
