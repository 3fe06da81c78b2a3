import { useSyncExternalStore } from 'react';
import { getRouteName, navigationRef } from '#/core/navigation';

const onNavigation = (changed: () => void) => navigationRef.addListener('state', changed);

/** The name of the screen in front. */
export const useRouteName = () => useSyncExternalStore(onNavigation, getRouteName);
