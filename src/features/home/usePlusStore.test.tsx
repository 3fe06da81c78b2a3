import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { type ReactNode } from 'react';
import { Alert } from 'react-native';
import { Provider } from 'react-redux';
import { createStore } from '#/app/store';
import { testBackend } from '../../../backend/testing';
import { usePlusStore } from './usePlusStore';

const backend = testBackend();

test('the other store opens when all of it has come, and is remembered', async () => {
  jest.spyOn(console, 'info').mockImplementation();
  const store = createStore();
  const { getState } = store;
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(() => usePlusStore(), { wrapper });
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
