import { Linking } from 'react-native';

type Listener = (text: string) => void;

/** The link that opened the app. */
export const launchLink = (): Promise<string | null> => Linking.getInitialURL();

/** Calls the listener with each link that is opened while the app runs; gives the function that ends it. */
export function onLink(listener: Listener) {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

// The choices on the app's icon belong to the app's own native code, which is not part of this project.
export const launchQuickAction = (): string | null => null;
export const onQuickAction = (_listener: Listener) => () => {};
