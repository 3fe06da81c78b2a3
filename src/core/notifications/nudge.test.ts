import AsyncStorage from '@react-native-async-storage/async-storage';
import { createStore } from '#/app/store';
import { type NudgeScreen, shouldShowNotificationNudge } from './nudge';

/** Simulates one app session on the given day, with one check from `screen`. */
async function run(screen: NudgeScreen, day: number) {
  jest.setSystemTime(day * 86_400_000);
  const store = createStore();
  const isShown = await shouldShowNotificationNudge(screen, store.dispatch);
  // Flush the storage write, which is not awaited.
  await jest.advanceTimersByTimeAsync(1);
  return isShown;
}

beforeEach(() => {
  jest.useFakeTimers();
  return AsyncStorage.clear();
});
afterEach(() => jest.useRealTimers());

test('prompts on the profile, an orders page and the profile again, then pauses for 30 days', async () => {
  const visits: [NudgeScreen, number, boolean][] = [
    ['profile', 100, false],
    ['orders', 101, false],
    ['profile', 102, true],
    ['profile', 103, false],
    ['orders', 104, true],
    ['orders', 105, false],
    ['profile', 106, true],
    // The next check starts the pause.
    ['profile', 107, false],
    ['orders', 136, false],
    ['profile', 137, false],
    // The cycle restarts.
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
