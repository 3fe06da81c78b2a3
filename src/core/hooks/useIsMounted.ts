import { useEffect, useRef } from 'react';

/** A ref that is true until the component is unmounted, for an answer that can come later. */
export function useIsMounted() {
  const isMounted = useRef(true);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return isMounted;
}
