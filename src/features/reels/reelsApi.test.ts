/*
 * Runs feed requests against a test backend and checks both the capsules served and the ids left
 * in storage. The helpers write and read the stored record directly, so a case can choose which
 * ids count as served and how long ago. The expected ids run from 9001 to 9016, after which the
 * feed starts over.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { getLocalStorage, setLocalStorage } from '#/core/storage';
import { day } from '#/core/utils/timeUnits';
import { incrementTooltipCount } from '#/core/utils/tooltips';
import { apiEndPoints } from '#/net';
import { testBackend } from '../../../backend/testing';
import { ReelsApi } from './reelsApi';
import type { CapsuleViewedState } from './types';

const backend = testBackend();
/**
 * The second argument is a length, not an end: range(9001, 4) is 9001 to 9004.
 */
const range = (first: number, length: number) => Array.from({ length }, (_, index) => first + index);
const store = (viewedIds: unknown, age = 0) =>
  setLocalStorage('queltoItInfo', 'viewedState', { viewedIds, lastRefreshTime: Date.now() - age });
const storedIds = async () =>
  (await getLocalStorage<CapsuleViewedState>('queltoItInfo', 'viewedState'))?.viewedIds;
const fetchIds = async (...args: Parameters<typeof ReelsApi.fetchQueltoItData>) =>
  (await ReelsApi.fetchQueltoItData(...args)).collections.map(({ id }) => id);

// The mark says that the one-time drop is done. Without it, the first request would discard the
// list a case has just stored.
beforeEach(async () => {
  await AsyncStorage.clear();
  await incrementTooltipCount('clearsQueltoIt');
});

test('overlapping requests run in turn, so neither repeats nor loses capsules', async () => {
  expect(await Promise.all([fetchIds(), fetchIds(9)])).toEqual([range(9001, 4), range(9005, 9)]);
  expect(await storedIds()).toEqual(range(9001, 13));
});

// The last column is the first id expected. In the first row the stored list grows from four ids
// to eight; in the others the four served replace it.
test.each([
  ['leaves out what was served within a day', range(9001, 4), day - 60_000, 9005],
  ['starts over after a day', range(9001, 4), day + 1, 9001],
  ['starts over when all were served', range(9001, 16), 0, 9001],
  ['ignores an unreadable list', 'nonsense', 0, 9001],
])('the feed %s', async (_, viewedIds, age, first) => {
  await store(viewedIds, age);
  expect(await fetchIds()).toEqual(range(first, 4));
  expect(await storedIds()).toEqual(range(9001, first - 9001 + 4));
});

// 198 stored and 7 new ids make 205, so the five oldest, 1 to 5, fall out.
test('keeps the newest 200 ids', async () => {
  await store(range(1, 198));
  await fetchIds(7);
  expect(await storedIds()).toEqual([...range(6, 193), ...range(9001, 7)]);
});

// The stored id makes the first empty answer look like the feed's end, which clears the list and
// asks again; the second request has no ids left to clear.
test('an empty feed is asked only once more', async () => {
  await store([9001]);
  backend.fail(apiEndPoints.queltoIt, { body: { collections: [] } });
  expect(await fetchIds()).toEqual([]);
  expect(backend.asked.filter((request) => request.startsWith('POST'))).toHaveLength(2);
});

test('the stored list is dropped once per install', async () => {
  await AsyncStorage.clear();
  await store([9001]);
  expect(await fetchIds(1)).toEqual([9001]);
  expect(await fetchIds(1)).toEqual([9002]);
});

test.each([{}, { collections: null }])('the response %j fails and keeps the stored list', async (body) => {
  await store([9001]);
  backend.fail(apiEndPoints.queltoIt, { body });
  await expect(fetchIds()).rejects.toThrow('Invalid response format');
  expect(await storedIds()).toEqual([9001]);
});
