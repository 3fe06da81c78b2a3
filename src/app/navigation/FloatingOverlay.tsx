import { createElement, useSyncExternalStore } from 'react';
import { getRouteName, navigationRef } from '#/core/navigation';
import { useAppSelector } from '#/core/store';
import { navigationRoutes } from '#/core/vocabulary';
import { FloatingWidgetPlus } from '#/features/home/components/FloatingWidgetPlus';
import { openScreen } from './openScreen';
import { getSwitchStoreVisibility, isTabSheetOpen } from './tabs';

const onNavigation = (changed: () => void) => navigationRef.addListener('state', changed);

const lazily = (name: 'FloatingWidget' | 'FloatingReviewSheet') => createElement(openScreen(name)());

/**
 * Overlays on the tabs' first screens; hidden while a sheet is open there. The last-purchase card stays away once
 * the profile tab has shown its tooltip.
 */
export function FloatingOverlay({ hadTooltip }: { hadTooltip: boolean }) {
  const routeName = useSyncExternalStore(onNavigation, getRouteName);
  const isSheetOpen = useAppSelector(isTabSheetOpen);
  const isPlusSession = useAppSelector((state) => state.global.isPlusSession);
  const hasLastPurchase = useAppSelector((state) => !!state.cart.floatingProductsData);
  const hasReviewSheet = useAppSelector((state) => !!state.orderDetails.floatingReviewProductId);

  function renderWidget() {
    if (isSheetOpen) return null;
    if (routeName === navigationRoutes.Home && hasLastPurchase && !hadTooltip)
      return lazily('FloatingWidget');
    return isPlusSession && getSwitchStoreVisibility() && <FloatingWidgetPlus />;
  }

  return (
    <>
      {renderWidget()}
      {hasReviewSheet && lazily('FloatingReviewSheet')}
    </>
  );
}
