import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { createStore } from '#/app/store';
import { inApp } from '#/ui/testing';
import { testBackend } from '../../../backend/testing';
import { usePlusStore } from './usePlusStore';

const backend = testBackend();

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
  expect(getState().global).toMatchObject({ isPlusStore: false, isPlusSession: true });
  expect(getState().home.heroCarouselData).not.toEqual(plusTiles);
});
