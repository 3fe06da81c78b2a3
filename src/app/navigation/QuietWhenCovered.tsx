import { useIsFocused } from '@react-navigation/native';
import type { Store } from '@reduxjs/toolkit';
import { type ReactElement, useLayoutEffect, useState } from 'react';
import { Provider, useStore } from 'react-redux';
import { useFreshFacts } from '#/features/startup/useFreshFacts';

/**
 * Wraps the store so that subscribers are not notified while the gate is closed, and catch up when it opens.
 */
function gate(store: Store) {
  const listeners = new Set<() => void>();
  let open = true;
  return {
    store: {
      ...store,
      subscribe(listener: () => void) {
        let { sessionId } = store.getState().global;
        const stop = store.subscribe(() => {
          // The end of a session always gets through, so that no covered screen keeps showing its shopper's data.
          const before = sessionId;
          ({ sessionId } = store.getState().global);
          if (open || sessionId !== before) listener();
        });
        listeners.add(listener);
        return () => {
          listeners.delete(listener);
          stop();
        };
      },
    },
    set(value: boolean) {
      open = value;
      if (open) for (const listener of listeners) listener();
    },
  };
}

/** Stops a covered screen from re-rendering on store changes; one that comes to the front renews old facts. */
function QuietWhenCovered({ children }: { children: ReactElement }) {
  const store = useStore();
  const focused = useIsFocused();
  const [gated] = useState(() => gate(store));
  useLayoutEffect(() => gated.set(focused), [gated, focused]);
  useFreshFacts();
  return <Provider store={gated.store}>{children}</Provider>;
}

/** The `screenLayout` of every navigator. `freezeOnBlur` is no substitute: with React 19 it can retry for ever. */
export const quietWhenCovered = ({ children }: { children: ReactElement }) => (
  <QuietWhenCovered>{children}</QuietWhenCovered>
);
