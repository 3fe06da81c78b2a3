/*
 * Draws the bag's title bar with a back button and a wishlist button that carries the wishlist's
 * count, and hosts the event hook for viewing the bag.
 */
import { goBack, navigate, returnToTab } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { navigationRoutes } from '#/core/vocabulary';
import { NavHeader } from '#/ui';
import { useViewCartEvent } from '../useFetchCart';
import { cartStyles } from './cartStyles';

export function CartHeader({ fromBottomNav }: { fromBottomNav?: boolean }) {
  const palette = usePalette();
  const count = useAppSelector((state) => state.wishList.count);
  const previousTab = useAppSelector((state) => state.global.previousTab);
  // Here, not in the screen, so that a new total does not re-render every widget.
  useViewCartEvent();
  return (
    <NavHeader
      headerTitle="bag"
      leftIconProps={{
        // Opened as a tab, the bag returns to the tab used before it; otherwise it goes back one
        // screen. A missing `fromBottomNav` counts as the latter.
        onPress: () => (fromBottomNav ? returnToTab(previousTab) : goBack()),
      }}
      rightIconProps={{
        accessibilityLabel: count ? `Open the wishlist, ${count} in it` : 'Open the wishlist',
        svgIconProps: { name: count ? 'WishListStatsSvg' : 'WishListSvg', primaryColor: palette.primaryText },
        count,
        counterStyle: cartStyles(palette).count,
        showCount: count > 0,
        // Only the icon, label and counter depend on the count; an empty wishlist can be opened as
        // well.
        onPress: () => navigate(navigationRoutes.WishListScreen),
      }}
    />
  );
}
