import { startTransition, useEffect, useState } from 'react';

/** Turns true `delay` ms after mount, in a transition, so that the render it causes does not block input. */
export function useAfterDelay(delay: number) {
  const [hasPassed, setPassed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => startTransition(() => setPassed(true)), delay);
    return () => clearTimeout(timer);
  }, [delay]);
  return hasPassed;
}
