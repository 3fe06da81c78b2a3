import { useSyncExternalStore } from 'react';
import { getRouteName, navigationRef } from '#/core/navigation';
import { useAppSelector } from '#/core/store';
import { FloatingWidgetPlus } from '#/features/home/components/FloatingWidgetPlus';
import { getSwitchStoreVisibility, isTabSheetOpen } from './tabs';

const onNavigation = (changed: () => void) => navigationRef.addListener('state', changed);

/** Overlays on the tabs' first screens; hidden while a sheet is open there. */
export function FloatingOverlay() {
  useSyncExternalStore(onNavigation, getRouteName);
  const isSheetOpen = useAppSelector(isTabSheetOpen);
  const isPlusSession = useAppSelector((state) => state.global.isPlusSession);
  if (isSheetOpen || !isPlusSession || !getSwitchStoreVisibility()) return null;
  return <FloatingWidgetPlus />;
}
