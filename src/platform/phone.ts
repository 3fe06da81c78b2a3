import { Linking } from 'react-native';

type Listener = (text: string) => void;

/** What is chosen on the app's icon comes as a link of a kind of its own (see `plugins/quickActions.js`). */
const quickActionOf = (url: string | null) => /^quelto:\/\/quick-action\/(\w+)$/.exec(url ?? '')?.[1] ?? null;
const linkOf = (url: string | null) => (quickActionOf(url) ? null : url);

/** The link that opened the app. */
export const launchLink = () => Linking.getInitialURL().then(linkOf);
export const launchQuickAction = () => Linking.getInitialURL().then(quickActionOf);

const hear = (textOf: (url: string) => string | null) => (listener: Listener) => {
  const subscription = Linking.addEventListener('url', ({ url }) => {
    const text = textOf(url);
    if (text) listener(text);
  });
  return () => subscription.remove();
};

/** Calls the listener with each link that is opened while the app runs; gives the function that ends it. */
export const onLink = hear(linkOf);
export const onQuickAction = hear(quickActionOf);

/** Only a browser shows the app on a page with a phone around it, which can speak to the app in writing. */
export const isOnPhonePage = () => false;
export const onSpeech = (_listener: Listener) => () => {};
