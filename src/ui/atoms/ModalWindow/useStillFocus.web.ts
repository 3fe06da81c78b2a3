import { useEffect, useLayoutEffect, useRef } from 'react';

/** Gives the focus back on unmount. `Modal` would scroll the page to the element, so it must not find one. */
export function useStillFocus() {
  const previous = useRef<Element>(null);
  useLayoutEffect(() => {
    previous.current = document.activeElement;
    if (previous.current instanceof HTMLElement) previous.current.blur();
  }, []);
  useEffect(
    () => () =>
      // After `Modal` has moved the focus.
      queueMicrotask(() => {
        if (previous.current instanceof HTMLElement) previous.current.focus({ preventScroll: true });
      }),
    [],
  );
}
