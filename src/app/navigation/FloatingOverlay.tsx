import { type ComponentType, createElement, useState } from 'react';
import { useAppSelector } from '#/core/store';
import { navigationRoutes } from '#/core/vocabulary';
import { FloatingWidgetPlus } from '#/features/home/components/FloatingWidgetPlus';
import type { FloatingWidgetProps } from '#/features/orders/components/review/FloatingWidget';
import { openScreen } from './openScreen';
import { getSwitchStoreVisibility, isTabSheetOpen } from './tabs';
import { useRouteName } from './useRouteName';

const renderCard = (props: FloatingWidgetProps) =>
  createElement(openScreen('FloatingWidget')() as ComponentType<FloatingWidgetProps>, props);

/**
 * Overlays on the tabs' first screens; hidden while a sheet is open there. The last-purchase card stays away once
 * the profile tab has shown its tooltip.
 */
export function FloatingOverlay({ hadTooltip }: { hadTooltip: boolean }) {
  const routeName = useRouteName();
  const isSheetOpen = useAppSelector(isTabSheetOpen);
  const isPlusSession = useAppSelector((state) => state.global.isPlusSession);
  const lastPurchase = useAppSelector((state) => state.cart.floatingProductsData);
  const hasReviewSheet = useAppSelector((state) => !!state.orderDetails.floatingReviewProductId);
  const [haveReviewWidget, setHaveReviewWidget] = useState<boolean>();

  const mayReview = routeName === navigationRoutes.Home && !!lastPurchase && !hadTooltip;
  // Outside of a plus session the switch comes with the card, and so at once at its place.
  const isOffered = mayReview && !!lastPurchase.plus_store_eligibility && haveReviewWidget !== undefined;
  return (
    <>
      {!isSheetOpen && mayReview && renderCard({ onShownChange: setHaveReviewWidget })}
      {/* Not a child of the card: it stays mounted while the card loads, appears and goes. */}
      {!isSheetOpen && (isPlusSession || isOffered) && getSwitchStoreVisibility() && (
        <FloatingWidgetPlus haveReviewWidget={haveReviewWidget} />
      )}
      {hasReviewSheet && createElement(openScreen('FloatingReviewSheet')())}
    </>
  );
}
