/**
 * On the web, the phone page (`backend/phone`) simulates the OS. It passes links and quick actions as query
 * parameters at launch and as messages afterwards.
 */
type Listener = (text: string) => void;

// Read at module load, before navigation replaces the URL.
const launch = new URLSearchParams(window.location.search);

export const launchLink = () => launch.get('link');
export const launchQuickAction = () => launch.get('quick_action');

/** True when the app runs inside an iframe. */
export const isOnPhonePage = () => window.parent !== window;

const subscribe = (name: 'link' | 'quickAction' | 'speech' | 'sms') => (listener: Listener) => {
  const receive = ({ origin, source, data }: MessageEvent) => {
    if (!isOnPhonePage() || source !== window.parent || origin !== window.location.origin) return;
    const text = data?.[name];
    if (typeof text === 'string') listener(text);
  };
  window.addEventListener('message', receive);
  return () => window.removeEventListener('message', receive);
};

/** Subscribes to links opened while the app runs; returns an unsubscribe function. */
export const onLink = subscribe('link');
export const onQuickAction = subscribe('quickAction');
/** Simulated speech, delivered as text. */
export const onSpeech = subscribe('speech');
export const onSms = subscribe('sms');
