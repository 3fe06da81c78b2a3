import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useState, useSyncExternalStore } from 'react';
import { afterPaint } from '#/core/utils/afterPaint';

function useNavigationFocus() {
  const navigation = useContext(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const unsubscribers = [
        navigation?.addListener('focus', onChange),
        navigation?.addListener('blur', onChange),
      ];
      return () => {
        for (const unsubscribe of unsubscribers) unsubscribe?.();
      };
    },
    [navigation],
  );
  const isFocused = useCallback(() => navigation?.isFocused() ?? true, [navigation]);
  return { subscribe, isFocused };
}

/** Whether the component's screen is focused; always true outside a navigator. */
export function useInFront(): boolean {
  const { subscribe, isFocused } = useNavigationFocus();
  return useSyncExternalStore(subscribe, isFocused);
}

/**
 * `useInFront` for whatever may stop a frame late. Losing focus re-renders after the next paint, so that the tap that
 * opens another screen does not wait for the one that it covers.
 */
export function useInFrontDeferred(): boolean {
  const { subscribe, isFocused } = useNavigationFocus();
  const [inFront, setInFront] = useState(isFocused);
  useEffect(() => {
    const update = async () => {
      if (!isFocused()) await afterPaint();
      setInFront(isFocused());
    };
    update();
    return subscribe(update);
  }, [subscribe, isFocused]);
  return inFront;
}
