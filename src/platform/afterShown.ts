import { AppState } from 'react-native';

/** Outlasts the splash screen. By then, a launch link has opened its page or the sign-in sheet. */
export const splashTime = 3000;

/**
 * Calls back when something has been on screen for `delay` milliseconds. The time starts again when the shopper returns
 * from another app, or a message that arrived meanwhile would never be seen. Returns a function that cancels it.
 */
export function afterShown(delay: number, callback: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  const start = () => {
    timer = setTimeout(() => {
      subscription.remove();
      callback();
    }, delay);
  };
  const subscription = AppState.addEventListener('change', (state) => {
    clearTimeout(timer);
    if (state === 'active') start();
  });
  start();
  return () => {
    clearTimeout(timer);
    subscription.remove();
  };
}
