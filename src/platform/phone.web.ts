/**
 * In a browser the phone around the app is a page of its own (`backend/phone`). It hands in the links and quick
 * actions that a phone's system would: with the app's address at the start, and as messages later.
 */
type Listener = (text: string) => void;

// Read at once: navigation soon puts its own address in the place of this one.
const launch = new URLSearchParams(window.location.search);

export const launchLink = () => launch.get('link');
export const launchQuickAction = () => launch.get('quick_action');

/** Otherwise the app has the window to itself. */
export const isOnPhonePage = () => window.parent !== window;

const hear = (name: 'link' | 'quickAction' | 'speech' | 'sms') => (listener: Listener) => {
  const receive = ({ origin, source, data }: MessageEvent) => {
    if (!isOnPhonePage() || source !== window.parent || origin !== window.location.origin) return;
    const text = data?.[name];
    if (typeof text === 'string') listener(text);
  };
  window.addEventListener('message', receive);
  return () => window.removeEventListener('message', receive);
};

/** Calls the listener with each link that is opened while the app runs; gives the function that ends it. */
export const onLink = hear('link');
export const onQuickAction = hear('quickAction');
/** What is said to the phone, in writing. */
export const onSpeech = hear('speech');
export const onSms = hear('sms');
