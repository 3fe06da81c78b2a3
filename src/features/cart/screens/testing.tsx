import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { openApp } from '#/app/flowTesting';
import type { AppStore } from '#/app/store';
import { signedInStore } from '#/app/testing';
import { push } from '#/core/navigation';
import type { Backend } from '../../../../backend';

let shoppers = 0;

/** A new signed-in shopper with one unit of each variant in the services' bag. */
export function newShopper(backend: Backend, variants: number[] = []) {
  const shopper = signedInStore(backend, String(9_810_000_000 + shoppers++));
  for (const variant of variants) backend.world.bags.put(shopper.customer.id, variant, 1, 'add');
  return shopper;
}

export async function openScreen(store: AppStore, route: 'CartScreen' | 'WishListScreen' = 'CartScreen') {
  await openApp(store);
  act(() => push(route));
}

/** Presses the first button of that name, without waiting for its handler. */
export async function press(name: string | RegExp) {
  fireEvent.press((await screen.findAllByRole('button', { name }))[0]);
}

export async function chooseQuantity(quantity: number, title = '') {
  await press(new RegExp(`^Quantity of ${title}`));
  fireEvent.press(await screen.findByText(String(quantity)));
}

export const grandTotal = (rupees: number) => screen.findByLabelText(new RegExp(`^Grand Total.*₹${rupees}$`));

/** Needs a spy on `Alert.alert`. */
export const alerted = (title: string) =>
  waitFor(() => expect(jest.mocked(Alert.alert).mock.calls.map(([first]) => first)).toEqual([title]));
