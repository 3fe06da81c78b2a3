/*
 * Runs the store switch against the test backend and checks what it leaves in the Redux state, in
 * AsyncStorage and in the alerts. One test calls openStore directly so that several switches
 * overlap. The other goes through the hook, from a failed load to a round trip between the two
 * stores.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { createStore } from '#/app/store';
import { inApp } from '#/ui/testing';
import { testBackend } from '../../../backend/testing';
import { openStore } from './openStore';
import { usePlusStore } from './usePlusStore';

const backend = testBackend();

test('an older switch that ends late changes nothing any more', async () => {
  const store = createStore();
  const alert = jest.spyOn(Alert, 'alert');
  const path = '/v1/home/plus-store/featured-category/';
  const releases = [{}, { status: 500 }].map((fault) => {
    // A held request stays unanswered until its release is called. With `times: 1` each openStore
    // call meets its own fault: the first ends normally, the second with status 500.
    const release = backend.fail(path, { ...fault, held: true, times: 1 });
    return { opened: openStore(store.dispatch, true), release };
  });
  await openStore(store.dispatch, false);
  for (const { opened, release } of releases) {
    await release();
    // A superseded switch resolves to false, whether its data arrived or failed.
    expect(await opened).toBe(false);
  }
  expect(store.getState().global.isPlusStore).toBe(false);
  expect(alert).not.toHaveBeenCalled();
});

test('the other store opens once its data has loaded, and the choice is stored', async () => {
  const store = createStore();
  const { getState } = store;
  const { result } = renderHook(() => usePlusStore(), { wrapper: inApp(store) });
  const switchStore = () => act(() => result.current.switchStore());

  const heal = backend.fail('/v1/home/plus-store/featured-category/', 500);
  const alert = jest.spyOn(Alert, 'alert');
  await switchStore();
  expect(alert).toHaveBeenCalledTimes(1);
  expect(getState().global.isPlusStore).toBe(false);
  expect(getState().home).toMatchObject({ isHomeLoading: false, heroCarouselData: [] });

  heal();
  await switchStore();
  expect(getState().global.isPlusStore).toBe(true);
  const plusTiles = getState().home.heroCarouselData;
  await waitFor(async () => expect(await AsyncStorage.getItem('app')).toBe('{"isPlusStore":true}'));

  await switchStore();
  // Leaving the plus store clears isPlusStore but keeps isPlusSession.
  expect(getState().global).toMatchObject({ isPlusStore: false, isPlusSession: true });
  expect(getState().home.heroCarouselData).not.toEqual(plusTiles);
});
