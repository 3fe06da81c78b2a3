import AsyncStorage from '@react-native-async-storage/async-storage';
import { createStore } from '#/app/store';
import { type NudgeScreen, shouldShowNotificationNudge } from './nudge';

/** One run of the app on a day, in which a page asks once. */
async function run(screen: NudgeScreen, day: number) {
  jest.setSystemTime(day * 86_400_000);
  const store = createStore();
  const isShown = await shouldShowNotificationNudge(screen, store.dispatch);
  // The record is written without anybody waiting for it.
  await jest.advanceTimersByTimeAsync(1);
  return isShown;
}

beforeEach(() => {
  jest.useFakeTimers();
  return AsyncStorage.clear();
});
afterEach(() => jest.useRealTimers());

test('asks on the profile, on an orders page and on the profile again, then rests for 30 days', async () => {
  const visits: [NudgeScreen, number, boolean][] = [
    ['profile', 100, false],
    ['orders', 101, false],
    ['profile', 102, true],
    ['profile', 103, false],
    ['orders', 104, true],
    ['orders', 105, false],
    ['profile', 106, true],
    // The next chance begins the rest.
    ['profile', 107, false],
    ['orders', 136, false],
    ['profile', 137, false],
    // And all over again.
    ['profile', 138, false],
    ['profile', 139, false],
    ['profile', 140, true],
  ];
  const shown = [];
  for (const [screen, day] of visits) shown.push(await run(screen, day));
  expect(shown).toEqual(visits.map(([, , isShown]) => isShown));
});

test.each([{ notificationDisabledSession: {} }, { isDisplayedOnProfile: 'no' }])(
  'the stored record %j does not change the first showing',
  async (record) => {
    await AsyncStorage.setItem('notification', JSON.stringify(record));
    expect([await run('profile', 1), await run('profile', 2), await run('profile', 3)]).toEqual([
      false,
      false,
      true,
    ]);
  },
);
