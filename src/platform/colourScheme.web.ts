import { useSyncExternalStore } from 'react';

/**
 * The phone page writes its phone's mode on the frame that holds the app, because a framed page is only told the
 * computer's. Without such a frame the computer, or the phone, is the device.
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

/** The display mode that the device asks for, followed as it changes. */
export const useDeviceColourScheme = (): 'light' | 'dark' => useSyncExternalStore(subscribe, read);
