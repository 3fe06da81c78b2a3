/*
 * Decides which screens each navigator can show. `route` joins a route name, a lazily loaded
 * screen and header options into an entry, and the arrays group entries into the root stack and
 * one stack per tab. Where a screen opens follows from these lists: a tab's stack that holds it
 * keeps the tab bar's tab in place, while a screen that only `mainStack` holds covers the tabs.
 * The first entry of a tab's array is the screen that the tab starts with, so the order matters
 * there.
 */
import type { ComponentType } from 'react';
import type { RouteName } from '#/core/navigation';
import { navigationRoutes as routes, stringConstants as texts } from '#/core/vocabulary';
import { openScreen } from './openScreen';
import type { ScreenName } from './screens';

/**
 * One screen as one navigator knows it. Entries are shared between stacks by reference, so an
 * option changed on a shared entry changes in each stack that lists it.
 */
export type RouteEntry = {
  /**
   * The name that callers navigate to. It can differ from the screen's key: `CouponPLP` and `PLP`
   * are two routes with one component.
   */
  name: RouteName;
  /** Loads the screen's component on first use. */
  screen: () => ComponentType;
  /** The stack renders its header above the screen. */
  headerVisible?: boolean;
  /** The header's title. A screen whose title depends on what it shows calls `useTitle` instead. */
  title?: string;
  /** The header shows the search icon. */
  headerRight?: boolean;
  /**
   * Left out, it stays undefined and the navigator's default applies.
   */
  gestureEnabled?: boolean;
};

/**
 * What a caller of `route` may add; the name and the screen are passed as arguments of their own
 * and cannot be overridden here.
 */
type Options = Omit<RouteEntry, 'name' | 'screen'>;

/**
 * `openScreen` only hands back a loader at this point, so building the tables loads no screen. In
 * the browser the loader caches by screen name, so two routes with the same screen get the same
 * component.
 */
const route = (name: RouteName, screen: ScreenName, options: Options = {}): RouteEntry => ({
  name,
  screen: openScreen(screen),
  ...options,
});

/** The stack's header, without the search icon. */
const header = (title?: string) => ({ headerVisible: true, headerRight: false, title });
/**
 * For screens that must not be swiped away, such as a pending payment or the thank-you page. It
 * concerns the gesture only: the tests still leave `ThankYou` with `goBack`.
 */
const noBackGesture = { gestureEnabled: false };

// Screens registered in several stacks, so that they open inside the current tab.
const PDP = route(routes.PDP, 'PDP');
const CartScreen = route(routes.CartScreen, 'Cart');
const FreeGiftPLP = route(routes.FreeGiftPLP, 'FreeGiftPLP');
const WishListScreen = route(routes.WishListScreen, 'WishList');
const Orders = route(routes.Orders, 'Orders');
const OrderDetails = route(routes.OrderDetails, 'OrderDetails');
const StoreOrderWebView = route(routes.StoreOrderWebView, 'StoreOrderWebView');
/**
 * `header()` without a title shows the header and leaves its text to the screen, which can set it
 * with `useTitle`.
 */
const Reviews = route(routes.reviews, 'Reviews', header());
const ReviewImages = route(routes.reviewImages, 'ReviewImages', header());
/** Renders its own header, so that the review sheet's backdrop covers it. */
const UGC = route(routes.UGC, 'UGC');
const Discover = route(routes.Discover, 'Discover');
const GridDiscover = route(routes.GridDiscover, 'GridDiscover');
const PLP = route(routes.PLP, 'PLP');
const QC_PLP = route(routes.QC_PLP, 'QC_PLP');
const WTW = route(routes.WTW, 'WTW');
const SearchEntryPage = route(routes.SearchEntryPage, 'SearchEntryPage');
const PLPSearch = route(routes.PLPSearch, 'PLPSearch');
const SaleHome = route(routes.SaleHome, 'SaleHome');
/**
 * Not listed in `mainStack`, so unlike most shared screens it cannot open above the tabs.
 */
const StreaksInfo = route(routes.StreaksInfo, 'StreaksInfo', header());

/**
 * Spread into `mainStack` below, so these are plain entries of the root stack and not a navigator
 * of their own. Their names must not clash with others there.
 */
export const creatorsProgramStack: RouteEntry[] = [
  route(routes.CreatorsLandingPage, 'CreatorsLandingPage'),
  route(routes.CreatorRegistration, 'CreatorRegistration'),
  route(routes.CreatorsBottomTab, 'CreatorsBottomTab'),
  route(routes.CreatorsGigDetails, 'CreatorsGigDetails'),
  route(routes.GigPLP, 'GigPLP'),
  route(routes.CreatorsGigFaqs, 'CreatorsGigFaqs'),
  route(routes.CreatorsGigTermsAndConditions, 'CreatorsGigTermsAndConditions'),
  route(routes.CreatorsPaymentSuccessPage, 'CreatorsPaymentSuccessPage'),
  route(routes.CreatorsPaymentPending, 'CreatorsPaymentPending', noBackGesture),
  route(routes.CreatorSupport, 'CreatorSupport'),
  route(routes.CreatorAgreement, 'CreatorAgreement'),
  route(routes.GigsAnalyticsDetails, 'GigsAnalyticsDetails'),
  route(routes.PayoutRedeemSuccessPage, 'PayoutRedeemSuccessPage'),
];

/**
 * Also spread into the root stack. Several routes differ from their screens' keys, for example
 * `GiftCardSuccessPage`, which opens `GiftCardPaymentSuccess`.
 */
export const giftCardStack: RouteEntry[] = [
  route(routes.GiftCardLandingPage, 'GiftCardLandingPage'),
  route(routes.GiftCardPastPurchasesPage, 'GiftCardPastPurchasesPage', header('Past Purchases')),
  route(routes.GiftCardDetailsPage, 'GiftCardDetailPage'),
  route(routes.GiftCardTnCPage, 'GiftCardTnCPage', header('About Gift Cards')),
  route(routes.GiftCardFaqsPage, 'GiftCardFaqsPage', header('FAQs')),
  route(routes.GiftCardRedeem, 'GiftCardRedeem'),
  route(routes.GiftCardBuyPage, 'GiftCardBuyPage'),
  route(routes.GiftCardPaymentPage, 'GiftCardPayment'),
  route(routes.GiftCardPaymentPendingPage, 'GiftCardPaymentPending'),
  route(routes.GiftCardSuccessPage, 'GiftCardPaymentSuccess'),
];

/** Every screen of the root stack that covers the tab bar. */
export const mainStack: RouteEntry[] = [
  route(routes.CameraScreen, 'CameraScreen'),
  route(routes.ComingSoon, 'ComingSoon', header()),
  PDP,
  CartScreen,
  FreeGiftPLP,
  route(routes.EditAddress, 'EditAddress', header()),
  route(routes.NewAddressPage, 'NewAddressPage'),
  WishListScreen,
  route(routes.SavedAddress, 'SavedAddress', header(texts.savedAddress)),
  route(routes.ModifyAddress, 'ModifyAddress', header()),
  route(routes.CouponsScreen, 'Coupons'),
  route(routes.CouponPLP, 'PLP'),
  route(routes.Register, 'Register', { ...header(texts.register), ...noBackGesture }),
  route(routes.Payment, 'Payment'),
  route(routes.PaymentPending, 'PaymentPending', noBackGesture),
  route(routes.ThankYou, 'ThankYou', noBackGesture),
  route(routes.UpdateProfile, 'UpdateProfile'),
  route(routes.Settings, 'Settings'),
  route(routes.XFAQs, 'XFAQs', header('FAQs')),
  route(routes.XTermsConditions, 'XTermsConditions', header()),
  route(routes.ContactUs, 'ContactUs', header(texts.CustomerSupport)),
  Orders,
  OrderDetails,
  StoreOrderWebView,
  route(routes.PostOrderWebView, 'PostOrderWebView'),
  route(routes.storeLocator, 'StoreLocator'),
  Reviews,
  ReviewImages,
  route(routes.PrivacyPolicy, 'PrivacyPolicy', header('PRIVACY POLICY')),
  route(routes.XCoins, 'QueltoXHistory'),
  route(routes.XPerks, 'QueltoXPerks'),
  route(routes.Refunds, 'Refunds'),
  route(routes.Nps, 'Nps'),
  route(routes.ReturnAndExchange, 'ReturnAndExchange', header('RETURN & EXCHANGE POLICY')),
  UGC,
  route(routes.WebViewScreenChatBot, 'WebViewScreenChatBot'),
  route(routes.Shipping, 'ShippingPage'),
  ...creatorsProgramStack,
  ...giftCardStack,
];

/**
 * `PDP` opened from home gives `home,PDP` inside this tab, although the root stack lists it as
 * well, because the innermost stack that holds a name takes it. Removing an entry here would make
 * the same call cover the tabs if `mainStack` has the screen.
 */
export const HomeStack: RouteEntry[] = [
  route(routes.Home, 'Home'),
  Discover,
  GridDiscover,
  PLP,
  QC_PLP,
  PDP,
  ReviewImages,
  Reviews,
  WTW,
  SearchEntryPage,
  PLPSearch,
  SaleHome,
  CartScreen,
  WishListScreen,
  FreeGiftPLP,
  UGC,
];

/** For a discover tab, which the tab bar does not list at present. */
export const DiscoverStack: RouteEntry[] = [
  Discover,
  GridDiscover,
  PLP,
  PDP,
  ReviewImages,
  Reviews,
  WTW,
  SearchEntryPage,
  PLPSearch,
  CartScreen,
  WishListScreen,
  FreeGiftPLP,
];

/**
 * Unlike the home stack, it has no `Discover`, `GridDiscover` or `UGC`. `UGC` is in the root stack
 * and so covers the tabs when opened from here.
 */
export const ShopStack: RouteEntry[] = [
  route(routes.Shop, 'Shop'),
  PLP,
  QC_PLP,
  PDP,
  ReviewImages,
  Reviews,
  WTW,
  SearchEntryPage,
  PLPSearch,
  SaleHome,
  CartScreen,
  WishListScreen,
  FreeGiftPLP,
];

/**
 * `WTW` is the first screen here but an ordinary one in the home and shop stacks, so it can also
 * open on top of those tabs.
 */
export const wtwStack: RouteEntry[] = [
  WTW,
  PLP,
  PDP,
  ReviewImages,
  Reviews,
  SearchEntryPage,
  PLPSearch,
  CartScreen,
  WishListScreen,
  FreeGiftPLP,
];

/**
 * The bag has this tab and is also listed in the other stacks, so `navigate` to `CartScreen` from
 * home opens it above home and leaves this tab alone. There is no `PLP` here: a listing cannot
 * open inside the bag's tab.
 */
export const cartStack: RouteEntry[] = [
  CartScreen,
  FreeGiftPLP,
  StreaksInfo,
  PDP,
  ReviewImages,
  Reviews,
  WishListScreen,
];

/**
 * `Orders`, `OrderDetails` and `StoreOrderWebView` are listed here as well as in the root stack.
 * Opened from the profile they stay in its tab, so back returns there; opened from another tab
 * they cover the tabs.
 */
export const moreStack: RouteEntry[] = [
  route(routes.Profile, 'Profile'),
  Discover,
  GridDiscover,
  // A look's listing and its search stay in this tab, so that back returns to the feed.
  PLP,
  SearchEntryPage,
  PLPSearch,
  StreaksInfo,
  CartScreen,
  FreeGiftPLP,
  PDP,
  ReviewImages,
  Reviews,
  WishListScreen,
  Orders,
  OrderDetails,
  StoreOrderWebView,
];
