import type { ComponentType } from 'react';
import { useOnReturn } from '#/core/hooks/useOnReturn';
import { goBack } from '#/core/navigation';
import { ErrorScreen, errorScreenTypes } from '#/ui';
import { deferred, Placeholder } from '#/ui/deferred.web';
import { store } from '../store';
import type { Screen, ScreenName } from './screens';

/** The screens whose code has arrived. Only Home is in the main bundle. */
const loaded: Partial<Record<ScreenName, Screen>> = {
  Home: () => require('#/features/home/screens/Home').Home,
};

const loadBrowsing = async () => {
  Object.assign(loaded, (await import('./browsingScreens')).browsingScreens);
};
const loadCustomer = async () => {
  Object.assign(loaded, (await import('./customerScreens')).customerScreens);
};

/** Opening a screen asks again for what could not be fetched ahead. */
const ignore = () => {};

setTimeout(async () => {
  await loadBrowsing().catch(ignore);
  /** The customer's screens are fetched ahead only for a shopper who is about to need them. */
  const prefetchForCustomer = () => {
    const { login, cart } = store.getState();
    if (!login.loginAccessToken && !cart.quantity) return;
    unsubscribe();
    loadCustomer().catch(ignore);
  };
  const unsubscribe = store.subscribe(prefetchForCustomer);
  prefetchForCustomer();
}, 2000);

async function fetchScreen(name: ScreenName) {
  if (!loaded[name]) await loadBrowsing();
  if (!loaded[name]) await loadCustomer();
  return (loaded[name] as Screen)();
}

function Waiting({ onRetry }: { onRetry?: () => void }) {
  // The screen of a tab stays mounted after its failure.
  useOnReturn(() => onRetry?.());
  return onRetry ? (
    <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={onRetry} onClose={goBack} />
  ) : (
    <Placeholder />
  );
}
const Nothing = () => null;

const opened: Partial<Record<ScreenName, ComponentType>> = {};

export const openScreen = (name: ScreenName) => () => {
  // Cache the component: a new identity would remount the screen.
  opened[name] ??=
    loaded[name]?.() ?? deferred(() => fetchScreen(name), name.startsWith('Floating') ? Nothing : Waiting);
  return opened[name];
};
