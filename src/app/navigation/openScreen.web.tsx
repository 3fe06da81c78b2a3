import { type ComponentType, lazy, Suspense } from 'react';
import { ActivityIndicator } from 'react-native';
import { usePalette } from '#/core/store';
import { loadChunk } from '#/platform/loadChunk';
import { store } from '../store';
import type { Screen, ScreenName } from './screens';

/** The screens whose code has arrived. Only Home is in the main bundle. */
const loaded: Partial<Record<ScreenName, Screen>> = {
  Home: () => require('#/features/home/screens/Home').Home,
};

const loadBrowsing = loadChunk('screens', async () => {
  Object.assign(loaded, (await import('./browsingScreens')).browsingScreens);
});
const loadCustomer = loadChunk('screens', async () => {
  Object.assign(loaded, (await import('./customerScreens')).customerScreens);
});

/** The customer's screens are fetched ahead only for a shopper who is about to need them. */
function prefetchForCustomer() {
  const { login, cart } = store.getState();
  if (login.loginAccessToken || cart.quantity) loadCustomer();
}

setTimeout(async () => {
  await loadBrowsing();
  prefetchForCustomer();
  store.subscribe(prefetchForCustomer);
}, 2000);

async function fetchScreen(name: ScreenName) {
  await loadBrowsing();
  if (!loaded[name]) await loadCustomer();
  return (loaded[name] as Screen)();
}

function Loading() {
  return <ActivityIndicator aria-label="Loading" color={usePalette().primaryText} style={{ flex: 1 }} />;
}

function openedEarly(name: ScreenName, isOverlay: boolean): ComponentType {
  const Lazy = lazy(async () => ({ default: await fetchScreen(name) }));
  return () => (
    <Suspense fallback={isOverlay ? null : <Loading />}>
      <Lazy />
    </Suspense>
  );
}

const opened: Partial<Record<ScreenName, ComponentType>> = {};

export const openScreen = (name: ScreenName) => () => {
  // Cache the component: a new identity would remount the screen.
  opened[name] ??= loaded[name]?.() ?? openedEarly(name, name.startsWith('Floating'));
  return opened[name];
};
