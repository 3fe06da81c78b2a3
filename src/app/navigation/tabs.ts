import type { ComponentType } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { setPreviousTab, setShowLoginModal } from '#/core/globalSlice';
import { getRouteName, getTabName, navigate, pop, type TabName } from '#/core/navigation';
import type { AppDispatch, RootState } from '#/core/store';
import type { Palette } from '#/core/theme';
import { navigationRoutes, svgIconsName } from '#/core/vocabulary';
import {
  CartStackNavigator,
  HomeStackNavigator,
  MoreStackNavigator,
  ShopStackNavigator,
  WTWStackNavigator,
} from './tabStacks';

export type TabItem = {
  item_id: 'home' | 'shop' | 'new' | 'cart' | 'profile';
  route: TabName;
  /** Accessibility label. */
  label: string;
  component: ComponentType;
  visible: boolean;
  /** Shown in place of an icon. */
  title?: string;
  /** Logged on every press. */
  eventName: string;
  firebaseEvent?: string;
};

export const bottomNavData = (): TabItem[] => [
  {
    item_id: 'home',
    route: 'HomeStack',
    label: 'Home',
    component: HomeStackNavigator,
    visible: true,
    eventName: eventName.bottom_nav_home,
    firebaseEvent: eventName.View_Home,
  },
  {
    item_id: 'shop',
    route: 'ShopStack',
    label: 'Shop',
    component: ShopStackNavigator,
    visible: true,
    eventName: eventName.bottom_nav_shop,
    firebaseEvent: eventName.View_Shop,
  },
  {
    item_id: 'new',
    route: 'wtwStack',
    label: 'New',
    component: WTWStackNavigator,
    visible: true,
    title: 'NEW',
    eventName: eventName.bottom_nav_new,
  },
  {
    item_id: 'cart',
    route: 'CartStack',
    label: 'Bag',
    component: CartStackNavigator,
    visible: true,
    eventName: eventName.bottom_nav_cart,
    firebaseEvent: eventName.View_Cart,
  },
  {
    item_id: 'profile',
    route: 'profile',
    label: 'Profile',
    component: MoreStackNavigator,
    visible: true,
    eventName: eventName.bottom_nav_profile,
  },
];

export const getSvgIconProps = (id: TabItem['item_id'], palette: Palette, focused: boolean) => {
  switch (id) {
    case 'shop':
      return {
        name: svgIconsName.ShopSvg,
        primaryColor: focused ? palette.tertiaryColor : palette.primaryBackground,
      };
    case 'cart':
      return { name: svgIconsName.CartActiveSvg };
    case 'profile':
      return {
        name: svgIconsName.ProfileInactiveSvg,
        secondaryColor: focused ? palette.primaryText : palette.primaryBackground,
      };
    default:
      return { name: focused ? svgIconsName.HomeActiveSvg : svgIconsName.HomeInactiveSvg };
  }
};

/** A tab's first screen, and the route name that counts as "already there" when the tab is pressed. */
const firstScreens: Partial<
  Record<TabName, { screen: 'shop' | 'home' | 'WTW' | 'CartScreen'; current: string }>
> = {
  ShopStack: { screen: navigationRoutes.Shop, current: 'shop' },
  HomeStack: { screen: navigationRoutes.Home, current: 'home' },
  wtwStack: { screen: navigationRoutes.WTW, current: 'new' },
  CartStack: { screen: navigationRoutes.CartScreen, current: 'cart' },
};

/** Handles a tab press; `button.ownPress` is the tab navigator's default handler. */
export function handleTabNavigation(
  item: TabItem,
  button: { isSelected: boolean; ownPress: () => void },
  userId: string,
  dispatch: AppDispatch,
) {
  addFirebaseEvent(item.eventName);
  if (item.firebaseEvent) addFirebaseEvent(item.firebaseEvent);
  if (item.item_id === 'profile' && !userId) {
    dispatch(setShowLoginModal({ open: true, type: 'PROFILE' }));
    return;
  }
  // The bag goes back to the tab that is left, however that one was opened.
  const tab = item.item_id === 'cart' ? getTabName() : item.route;
  if (tab && tab !== 'CartStack') dispatch(setPreviousTab(tab));
  const current = getRouteName();
  const isListing = current === navigationRoutes.PLP || current === navigationRoutes.PLPSearch;
  // `pop` selects the home tab, which the default handler of an already selected tab would not undo.
  if (isListing && !button.isSelected) pop(1);
  const target = firstScreens[item.route];
  if (!target) return button.ownPress();
  navigate(item.route, {
    screen: target.screen,
    params: { scrollToTop: current === target.current, fromBottomNav: true },
  });
}

const routesWithoutTabBar: string[] = [
  navigationRoutes.CartScreen,
  'CartStack',
  navigationRoutes.SearchEntryPage,
  navigationRoutes.WishListScreen,
  navigationRoutes.Orders,
  navigationRoutes.StoreOrderWebView,
  navigationRoutes.PostOrderWebView,
  navigationRoutes.OrderDetails,
  navigationRoutes.FreeGiftPLP,
  navigationRoutes.StreaksInfo,
  navigationRoutes.reviewImages,
  navigationRoutes.reviews,
  navigationRoutes.UGC,
];

/** The tab bar's `display` value for the focused screen. */
export function getTabBarVisibility(hideBottomNav = false): 'none' | 'flex' {
  const current = getRouteName();
  const isHidden =
    routesWithoutTabBar.includes(current) || (hideBottomNav && current === navigationRoutes.Profile);
  return isHidden ? 'none' : 'flex';
}

/** The store switch is shown only on the home and shop tabs. */
export const getSwitchStoreVisibility = () =>
  [navigationRoutes.Home, navigationRoutes.Shop, 'ShopStack'].includes(getRouteName());

/** These sheets render below the floating overlay, so the overlay hides while one is open. */
export const isTabSheetOpen = ({ global, home }: RootState) =>
  global.openMultiAreaModal || home.openDeliveryPromiseModal;
