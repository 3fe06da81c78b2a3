import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { getRouteName } from '#/core/navigation';
import { inApp } from '#/ui/testing';
import { Router } from './navigation/Router';
import type { AppStore } from './store';

export const reach = (route: string) => waitFor(() => expect(getRouteName()).toBe(route));

/** Renders the navigator and waits for the home tab. */
export async function openApp(store: AppStore) {
  render(<Router />, { wrapper: inApp(store) });
  await reach('home');
}

/** Waits for the control and presses it, without waiting for its handler. */
export async function press(name: string | RegExp, role = 'button') {
  fireEvent.press(await screen.findByRole(role, { name }));
}

export const type = (label: string | RegExp, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);

export const pause = (time: number) => act(() => new Promise((resolve) => setTimeout(resolve, time)));
