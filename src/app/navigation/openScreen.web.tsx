import { type ComponentType, lazy, Suspense } from 'react';
import { ActivityIndicator } from 'react-native';
import { logFailure } from '#/net/log';
import type { ScreenName } from './screens';

type Screens = typeof import('./screens').screens;

/** Screens in the main bundle. The others are in a separate chunk, fetched after the first screen renders. */
const firstScreens: Partial<Screens> = {
  Home: () => require('#/features/home/screens/Home').Home,
};

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

let screens: Screens | undefined;

/** Retries until the chunk loads. */
async function fetchScreens(): Promise<Screens> {
  while (!screens) {
    try {
      ({ screens } = await import('./screens'));
    } catch (error) {
      logFailure('screens', error);
      await wait(2000);
    }
  }
  return screens;
}
wait(2000).then(fetchScreens);

function openedEarly(name: ScreenName): ComponentType {
  const Screen = lazy(async () => ({ default: (await fetchScreens())[name]() }));
  const isOverlay = name.startsWith('Floating');
  return () => (
    <Suspense fallback={!isOverlay && <ActivityIndicator style={{ flex: 1 }} />}>
      <Screen />
    </Suspense>
  );
}

const opened: Partial<Record<ScreenName, ComponentType>> = {};

export const openScreen = (name: ScreenName) =>
  firstScreens[name] ??
  (() => {
    // Cache the component: a new identity would remount the screen.
    opened[name] ??= screens ? screens[name]() : openedEarly(name);
    return opened[name];
  });
