import { act } from '@testing-library/react-native';
import { type ReactNode, useState } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { type AppStore, createStore } from '#/app/store';

const phone = {
  frame: { x: 0, y: 0, width: 360, height: 760 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

type InAppProps = {
  /** Pass a store to seed or inspect its state. */
  store?: AppStore;
  children: ReactNode;
};

/** The app's providers, for use as the `wrapper` in component tests. */
export function InApp({ store: given, children }: InAppProps) {
  const [store] = useState(() => given ?? createStore());
  return (
    <SafeAreaProvider initialMetrics={phone}>
      <Provider store={store}>{children}</Provider>
    </SafeAreaProvider>
  );
}

/** `InApp` bound to a store, for use as the `wrapper` in hook tests. */
export const inApp =
  (store: AppStore) =>
  ({ children }: { children: ReactNode }) => <InApp store={store}>{children}</InApp>;

const { now } = Date;
let skipped = 0;

/** Moves the clock past the time in which a control ignores a second press. */
export function skipDoubleTapGuard() {
  skipped += 500;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + skipped);
}

/** Tells every listener that the app went to the background or came back to the front. */
export function setAppState(state: AppStateStatus) {
  const { calls, results } = jest.mocked(AppState.addEventListener).mock;
  const isSubscribed = (_: unknown, index: number) => !results[index].value.remove.mock.calls.length;
  act(() => {
    for (const [event, listener] of calls.filter(isSubscribed)) if (event === 'change') listener(state);
  });
}
