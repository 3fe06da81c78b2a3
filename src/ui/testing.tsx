import { type ReactNode, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { type AppStore, createStore } from '#/app/store';

const phone = {
  frame: { x: 0, y: 0, width: 360, height: 760 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

type InAppProps = {
  /** For tests that set the scene in it, or look into it. */
  store?: AppStore;
  children: ReactNode;
};

/** What a component finds around it in the app; the `wrapper` of tests that draw one alone. */
export function InApp({ store: given, children }: InAppProps) {
  const [store] = useState(() => given ?? createStore());
  return (
    <SafeAreaProvider initialMetrics={phone}>
      <Provider store={store}>{children}</Provider>
    </SafeAreaProvider>
  );
}

/** The same around a hook, which has no element to be put into it. */
export const inApp =
  (store: AppStore) =>
  ({ children }: { children: ReactNode }) => <InApp store={store}>{children}</InApp>;
