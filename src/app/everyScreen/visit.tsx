import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { getRouteName, goBack, navigateToDestination, navigationRef } from '#/core/navigation';
import { forgetLogin, storeLogin } from '#/features/account/credentials';
import { useSplashScreen } from '#/features/startup/useSplashScreen';
import { loggedLines, logLine } from '#/platform/crashLog';
import { closePaymentSheet } from '#/platform/testPayment';
import { InApp } from '#/ui/testing';
import type { Backend } from '../../../backend';
import { type ScreenName, screens } from '../navigation/screens';
import { Root } from '../Root';
import { createStore } from '../store';
import { startDevice, type View } from './device';
import { furnish, type RowName, type Step, table } from './table';

let isHomeWanted = false;

/** The home screen's start-up sequence without its feed, which would double the time of every other screen's test. */
function StartOnly() {
  useSplashScreen();
  return null;
}
const mockScreen = (name: ScreenName) => (name === 'Home' && !isHomeWanted ? StartOnly : screens[name]());
jest.mock('../navigation/openScreen', () => ({ openScreen: (name: ScreenName) => () => mockScreen(name) }));

const garbage = /NaN|\bundefined\b|\bnull\b|Invalid Date|Infinity|\[object Object\]/;
const backControl = /^(go back|back|close.*|continue shopping|track gig progress)$/i;
/** The confirmation of a payment is the longest wait, at two minutes. */
const longestWait = 150;

export const has = ({ texts }: View, text: RegExp) => texts.some((each) => text.test(each));
export const isLoaded = ({ placeholders }: View) => !placeholders.length;

/** Fails with the problem and all that is on the screen. */
export function check(isSound: unknown, problem: string, { texts }: View) {
  const shown = [...new Set(texts)].filter((text) => text && !text.startsWith('http')).join(' | ');
  if (!isSound) throw new Error(`${problem}\nRoute "${getRouteName()}" shows: ${shown.slice(0, 600)}`);
}

export type Visit = Awaited<ReturnType<typeof startVisit>>;

/** Prepares the whole app for one row of the table. Every state of the screen is checked for errors and garbage. */
export async function startVisit(backend: Backend, name: RowName, { asGuest = false } = {}) {
  const row = table[name];
  const { world } = backend;
  const device = startDevice();
  const { customer, token } = world.signIn(row.as);
  furnish(world, customer);
  await AsyncStorage.clear();
  await (asGuest ? forgetLogin() : storeLogin(String(customer.id), token));
  isHomeWanted = name === 'Home';
  const store = createStore();
  const own = Array.isArray(row.steps) ? row.steps : row.steps({ world, customer, dispatch: store.dispatch });
  const steps = asGuest && row.guestOpens ? [row.guestOpens] : own;

  logLine('visit');
  device.onView = (view) => {
    const lines = loggedLines().slice(loggedLines().lastIndexOf('visit') + 1);
    const error = lines.find((line) => /^(Error|Section)==>/.test(line));
    check(!error, `Render error: ${error?.slice(0, 400)}`, view);
    const text = view.texts.find((each) => garbage.test(each));
    check(!text, `Garbage on the screen: ${text}`, view);
  };

  async function take(step: Step) {
    if (step instanceof RegExp) {
      const find = ({ controls }: View) => controls.findLast((control) => step.test(control.name));
      const view = await device.wait(10, find);
      const control = find(view);
      check(control, `No control ${step}`, view);
      if (control) fireEvent.press(control.node);
    } else if (Array.isArray(step)) fireEvent.changeText(screen.getByLabelText(step[0]), step[1]);
    else act(() => navigateToDestination(step));
  }

  async function open(startFault = () => {}, fromStart = row.loadsAtStart) {
    if (fromStart) startFault();
    render(
      <InApp store={store}>
        <Root />
      </InApp>,
    );
    for (const step of steps) {
      await device.wait(20, isLoaded);
      if (step === steps.at(-1) && !fromStart) startFault();
      await take(step);
    }
  }

  /** Waits until nothing is loading, or until a payment has its verdict. */
  async function settle() {
    if (row.confirms) {
      // The bank's sheet keeps checking until it is closed.
      await device.wait(3, (view) => has(view, row.shows));
      act(closePaymentSheet);
    }
    const isSettled = (view: View) =>
      isLoaded(view) && !device.isWaiting() && !(row.confirms && has(view, /^Hang Tight/));
    const view = await device.wait(longestWait, isSettled);
    check(isLoaded(view), `Endless placeholder: ${[...new Set(view.placeholders)].join(', ')}`, view);
    return view;
  }

  function findWayBack(view: View) {
    const back = view.controls.findLast((control) => backControl.test(control.name));
    const hasTabs = view.controls.some(({ role }) => role === 'tab');
    check(back || hasTabs || row.backKeyOnly, 'No way back', view);
    return { back, hasTabs };
  }

  /** Leaves the screen by its own controls. The first press may only close a sheet. */
  async function leave() {
    const route = navigationRef.getCurrentRoute()?.key;
    const hasLeft = () => navigationRef.getCurrentRoute()?.key !== route;
    let view = await device.wait(0);
    for (let presses = 0; presses < 3 && !hasLeft(); presses++) {
      const { back, hasTabs } = findWayBack(view);
      if (hasTabs && (!back || !navigationRef.canGoBack())) return;
      if (back) fireEvent.press(back.node);
      else act(goBack);
      view = await device.wait(2, hasLeft);
    }
    check(hasLeft(), 'The way back leads nowhere', view);
  }

  async function stop() {
    await act(async () => closePaymentSheet());
    cleanup();
    device.stop();
  }

  const hasAlert = () => jest.mocked(Alert.alert).mock.calls.length > 0;
  return { row, store, device, open, settle, findWayBack, leave, hasAlert, stop };
}
