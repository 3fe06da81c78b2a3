import { type ComponentType, createElement, useState, useSyncExternalStore } from 'react';
import { getRouteName, navigationRef } from '#/core/navigation';
import { useAppSelector } from '#/core/store';
import { navigationRoutes } from '#/core/vocabulary';
import { FloatingWidgetPlus } from '#/features/home/components/FloatingWidgetPlus';
import type { FloatingWidgetProps } from '#/features/orders/components/review/FloatingWidget';
import { openScreen } from './openScreen';
import { getSwitchStoreVisibility, isTabSheetOpen } from './tabs';

const onNavigation = (changed: () => void) => navigationRef.addListener('state', changed);

const renderCard = (props: FloatingWidgetProps) =>
  createElement(openScreen('FloatingWidget')() as ComponentType<FloatingWidgetProps>, props);

/**
 * Overlays on the tabs' first screens; hidden while a sheet is open there. The last-purchase card stays away once
 * the profile tab has shown its tooltip.
 */
export function FloatingOverlay({ hadTooltip }: { hadTooltip: boolean }) {
  const routeName = useSyncExternalStore(onNavigation, getRouteName);
  const isSheetOpen = useAppSelector(isTabSheetOpen);
  const isPlusSession = useAppSelector((state) => state.global.isPlusSession);
  const lastPurchase = useAppSelector((state) => state.cart.floatingProductsData);
  const hasReviewSheet = useAppSelector((state) => !!state.orderDetails.floatingReviewProductId);
  const [haveReviewWidget, setHaveReviewWidget] = useState(false);

  const mayReview = routeName === navigationRoutes.Home && !!lastPurchase && !hadTooltip;
  const maySwitch = isPlusSession || (mayReview && !!lastPurchase.plus_store_eligibility);
  return (
    <>
      {!isSheetOpen && mayReview && renderCard({ onShownChange: setHaveReviewWidget })}
      {/* Not a child of the card: it stays mounted while the card loads, appears and goes. */}
      {!isSheetOpen && maySwitch && getSwitchStoreVisibility() && (
        <FloatingWidgetPlus haveReviewWidget={haveReviewWidget} />
      )}
      {hasReviewSheet && createElement(openScreen('FloatingReviewSheet')())}
    </>
  );
}
