import { useSyncExternalStore } from 'react';

/**
 * The phone page sets its colour scheme on the app's iframe, because a media query in the iframe only reports
 * the computer's. Outside that iframe the media query is used.
 */
const frame = window.frameElement as HTMLElement | null;
const device = window.matchMedia('(prefers-color-scheme: dark)');

const read = () => {
  const scheme = frame?.dataset.colourScheme ?? (device.matches ? 'dark' : 'light');
  return scheme === 'dark' ? 'dark' : 'light';
};

function subscribe(changed: () => void) {
  const watch = new MutationObserver(changed);
  if (frame) watch.observe(frame, { attributeFilter: ['data-colour-scheme'] });
  device.addEventListener('change', changed);
  return () => {
    watch.disconnect();
    device.removeEventListener('change', changed);
  };
}

/** The device's colour scheme; re-renders when it changes. */
export const useDeviceColourScheme = (): 'light' | 'dark' => useSyncExternalStore(subscribe, read);
