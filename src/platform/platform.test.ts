import { getCurrentPositionAsync, getLastKnownPositionAsync, type LocationObject } from 'expo-location';
import { Linking } from 'react-native';
import { setAppState } from '#/ui/testing';
import { openAddress } from './openAddress';
import { findPosition } from './position';
import { clearCredentials, readCredentials, writeCredentials } from './secureStore';

jest.mock('expo-location', () => ({
  Accuracy: { High: 4 },
  getCurrentPositionAsync: jest.fn(),
  getLastKnownPositionAsync: jest.fn(),
}));

test('the login is kept until it is cleared', async () => {
  expect(await readCredentials()).toBeNull();
  await writeCredentials('42', 'token');
  expect(await readCredentials()).toEqual({ username: '42', password: 'token' });
  await clearCredentials();
  expect(await readCredentials()).toBeNull();
});

test('only URLs with an allowed scheme are opened', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const harmless = [
    'https://quelto.example/a',
    'HTTP://quelto.example',
    'tel:+911234',
    'mailto:a@b.in',
    'geo:1,2',
  ];
  const harmful = [
    'javascript:alert(1)',
    ' javascript:alert(1)',
    'intent://x',
    'file:///etc',
    'data:text/html,x',
    '',
  ];

  expect(await Promise.all(harmless.map(openAddress))).not.toContain(false);
  expect(await Promise.all(harmful.map(openAddress))).not.toContain(true);
  expect(open.mock.calls.flat()).toEqual(harmless);

  open.mockRejectedValue(new Error('no app for it'));
  expect(await openAddress('geo:1,2')).toBe(false);
});

test('uses a fresh and exact cached position, otherwise requests one, with a timeout', async () => {
  const at = (latitude: number, accuracy = 10) =>
    ({ coords: { latitude, longitude: 72.8, accuracy } }) as LocationObject;
  const cached = [at(18), at(1, 2000)];
  jest.mocked(getLastKnownPositionAsync).mockImplementation(async (options) => {
    const position = cached.shift();
    return position && Number(position.coords.accuracy) <= (options?.requiredAccuracy ?? Number.MAX_VALUE)
      ? position
      : null;
  });
  jest.mocked(getCurrentPositionAsync).mockResolvedValueOnce(at(19));
  expect([await findPosition(), await findPosition()]).toEqual([
    { lat: 18, lon: 72.8 },
    { lat: 19, lon: 72.8 },
  ]);

  jest.useFakeTimers();
  jest.mocked(getCurrentPositionAsync).mockReturnValue(new Promise(() => {}));
  const late = expect(findPosition()).rejects.toThrow('in time');
  await jest.advanceTimersByTimeAsync(15_000);
  await late;

  // Android may ask to switch location on, and the shopper may take longer to answer.
  let answer = (_: LocationObject) => {};
  jest.mocked(getCurrentPositionAsync).mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const found = findPosition();
  setAppState('background');
  await jest.advanceTimersByTimeAsync(20_000);
  setAppState('active');
  answer(at(20));
  expect(await found).toEqual({ lat: 20, lon: 72.8 });
  jest.useRealTimers();
});
