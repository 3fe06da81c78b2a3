/*
 * Runs the tooltip hook against a real store and a fake clock, feeds it wallet responses and reads
 * what it would show. Past showings are kept in storage, which outlives a store, so a new store
 * over the same storage acts as the next app session. Storage is cleared before each test, or the
 * showings of one would count in another.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, renderHook } from '@testing-library/react-native';
import { navigationRef } from '#/core/navigation';
import { fetchWalletBalanceSuccess } from '#/features/cart/cartSlice';
import type { ClubStatus, LoyaltyStatus } from '#/features/cart/types';
import { setOpenDeliveryPromiseModal } from '#/features/home/homeSlice';
import { inApp } from '#/ui/testing';
import { createStore } from '../store';
import { useProfileTooltip } from './useProfileTooltip';

const hour = 3_600_000;

beforeEach(() => {
  jest.useFakeTimers();
  return AsyncStorage.clear();
});
afterEach(() => jest.useRealTimers());

/** The tooltip shown in one app session at the given time, after `fetches` wallet responses. */
async function hintAt(time: number, club: Partial<ClubStatus>, fetches = 1) {
  // Starts at hour 1000 because a missing last showing is read as time 0, and the coins tooltip is
  // due only 24 hours after the last one.
  jest.setSystemTime(1000 * hour + time * hour);
  const store = createStore();
  const { result, unmount } = renderHook(useProfileTooltip, { wrapper: inApp(store) });
  for (let fetch = 0; fetch < fetches; fetch += 1) {
    act(() => {
      store.dispatch(fetchWalletBalanceSuccess({ x_info: { ...club } } as LoyaltyStatus));
    });
  }
  // Lets the queued storage reads and writes finish before the result is read.
  await act(() => jest.advanceTimersByTimeAsync(10));
  unmount();
  return result.current.isShown ? result.current.text : undefined;
}

test('an eligible shopper sees the club tooltip three times', async () => {
  const club = { is_eligible: true, is_active: false };
  const hint = 'X membership unlocked! Activate now';
  // The second session gets two responses and claims a showing for each: 1 + 2 = 3, so the third
  // session has none left.
  expect([await hintAt(0, club), await hintAt(1, club, 2), await hintAt(2, club)]).toEqual([
    hint,
    hint,
    undefined,
  ]);
});

test('members with coins see the coins tooltip once a day', async () => {
  const club = { is_eligible: true, is_active: true, coins_balance: 340 };
  const hint = "Yay! You've 340 coins in your wallet";
  // A zero balance gives no hint and so records no showing; the next call, at the same hour, is
  // still due.
  expect(await hintAt(0, { ...club, coins_balance: 0 })).toBeUndefined();
  expect([await hintAt(0, club), await hintAt(23.9, club), await hintAt(24, club)]).toEqual([
    hint,
    undefined,
    hint,
  ]);
});

test('the tooltip hides on the product page and while a sheet is open, and does not return after it expires', async () => {
  const store = createStore();
  const { result } = renderHook(useProfileTooltip, { wrapper: inApp(store) });
  const club = { is_eligible: true, is_active: false };
  act(() => void store.dispatch(fetchWalletBalanceSuccess({ x_info: club } as LoyaltyStatus)));
  await act(() => jest.advanceTimersByTimeAsync(10));
  const sheet = (isOpen: boolean) => {
    act(() => void store.dispatch(setOpenDeliveryPromiseModal(isOpen)));
    return result.current.isShown;
  };
  expect([sheet(true), sheet(false)]).toEqual([false, true]);
  const isReady = jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: '', name: 'PDP' });
  // Toggling the sheet also renders the hook again, which makes it read the mocked route without a
  // navigation event.
  expect([sheet(true), sheet(false)]).toEqual([false, false]);
  isReady.mockRestore();
  expect([sheet(true), sheet(false)]).toEqual([false, true]);
  act(() => result.current.onEnd());
  expect([sheet(true), sheet(false)]).toEqual([false, false]);
});
