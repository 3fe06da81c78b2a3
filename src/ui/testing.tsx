import { type ReactNode, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { createStore } from '#/app/store';

const phone = {
  frame: { x: 0, y: 0, width: 360, height: 760 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** The `wrapper` of tests that draw a component of the kit alone. */
export function InApp({ children }: { children: ReactNode }) {
  const [store] = useState(createStore);
  return (
    <SafeAreaProvider initialMetrics={phone}>
      <Provider store={store}>{children}</Provider>
    </SafeAreaProvider>
  );
}
