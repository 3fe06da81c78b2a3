import { Linking } from 'react-native';

type Listener = (text: string) => void;

/** Quick actions arrive as links with a dedicated prefix (see `plugins/quickActions.js`). */
const quickActionOf = (url: string | null) => /^quelto:\/\/quick-action\/(\w+)$/.exec(url ?? '')?.[1] ?? null;
const linkOf = (url: string | null) => (quickActionOf(url) ? null : url);

/** The link that opened the app. */
export const launchLink = () => Linking.getInitialURL().then(linkOf);
export const launchQuickAction = () => Linking.getInitialURL().then(quickActionOf);

const subscribe = (textOf: (url: string) => string | null) => (listener: Listener) => {
  const subscription = Linking.addEventListener('url', ({ url }) => {
    const text = textOf(url);
    if (text) listener(text);
  });
  return () => subscription.remove();
};

/** Subscribes to links opened while the app runs; returns an unsubscribe function. */
export const onLink = subscribe(linkOf);
export const onQuickAction = subscribe(quickActionOf);

/** The phone page and its simulated speech exist only on the web. */
export const isOnPhonePage = () => false;
export const onSpeech = (_listener: Listener) => () => {};
