/*
 * Decides where a link tapped in a text leads. handleLinkPress first separates external addresses,
 * which go to openAddress or to a web view, from links into the app. An in-app link is tried as an
 * exact route name and then, through handleCustomRoutes, as a path whose first segment picks a
 * handler. A path without a handler is logged and opens nothing.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { navigate, type PlainRouteName } from '#/core/navigation';
import { ownValue } from '#/core/utils/ownValue';
import { navigationRoutes as routes } from '#/core/vocabulary';
import { logFailure } from '#/net/log';
import { webOrigin } from '#/net/settings';
import { openAddress } from '#/platform/openAddress';
import { navigateToGiftCard, openCollection, openLaunchingSoon, openNewPage, to } from './pages';

type Dispatch = (action: UnknownAction) => unknown;

export type WebViewOptions = { useOverlay?: boolean; showHeader?: boolean; injectJavaScript?: boolean };

export type LinkOptions = {
  dispatch: Dispatch;
  /** Web pages open in the app instead of the browser. */
  openExternalInWebView?: boolean;
  webViewOptions?: WebViewOptions;
};

/** Whether a link leads out of the app: a web page, a phone number or a mail address. */
export const isExternalLink = (url: string) => /^(https?:\/\/|tel:|mailto:)/.test(url);

/**
 * Pages under `account/`; any other name falls back to the Profile route in handleAccountRoutes.
 */
const accountPages: Record<string, PlainRouteName | undefined> = {
  profile: routes.UpdateProfile,
  orders: routes.Orders,
  wishlist: routes.WishListScreen,
  refunds: routes.Refunds,
};

/**
 * Filtering drops a missing argument, so `help-center` alone gives `/help-center?isMobile=true`
 * with no slash before the query.
 */
const openHelp = (page: string, argument?: string) =>
  navigate(routes.WebViewScreenChatBot, {
    url: `${webOrigin}/${[page, argument].filter(Boolean).join('/')}?isMobile=true`,
  });

type Opens = (argument: string | undefined, dispatch: Dispatch) => void;

const handleAccountRoutes: Opens = (page = '') => navigate(ownValue(accountPages, page) ?? routes.Profile);

/**
 * Serves both `cart` and `checkout`: the bare path and `checkout/cart` open the cart, while
 * another step such as `checkout/payment` does nothing.
 */
const openBag: Opens = (argument = 'cart') => {
  if (argument === 'cart') navigate(routes.CartScreen);
};

/** Handlers by first path segment. */
const paths: Record<string, Opens | undefined> = {
  account: handleAccountRoutes,
  products: (productName) => {
    if (productName) navigate(routes.PDP, { productName });
  },
  collections: (name, dispatch) => {
    if (name) openCollection(name, dispatch);
  },
  'gift-card': navigateToGiftCard,
  refunds: to(routes.Refunds),
  orders: to(routes.Orders),
  profile: to(routes.UpdateProfile),
  cart: openBag,
  checkout: openBag,
  wishlist: to(routes.WishListScreen),
  'contact-us': to(routes.ContactUs),
  'store-locator': to(routes.storeLocator),
  'store-near-me': to(routes.storeLocator),
  wtw: openNewPage,
  launching_soon: openLaunchingSoon,
  'new-wtw': openNewPage,
  'new-drops': openNewPage,
  sale: to(routes.SaleHome),
  'festive-sale': to(routes.SaleHome),
  'help-center': (argument) => openHelp('help-center', argument),
  chatbot: (argument) => openHelp('chatbot', argument),
  'quelto-x-perks': to(routes.XPerks),
  'x-transactions': to(routes.XCoins),
  'x-coins-on-the-way': to(routes.XCoins, { isOnTheWay: true }),
  'join-quelto-squad': (id) => navigate(routes.CreatorsLandingPage, { id }),
};

function handleCustomRoutes(url: string, dispatch: Dispatch) {
  // `/products/linen-shirt` becomes `products` and `linen-shirt`. If the leading slash stayed, the
  // first piece would be empty. Segments after the second are dropped.
  const [first, argument] = url.replace(/^\//, '').split('/');
  const open = ownValue(paths, first);
  // A trailing slash, as in `checkout/`, yields an empty argument; turning it into undefined lets
  // the handlers' default parameters apply.
  if (open) open(argument || undefined, dispatch);
  else logFailure('link in a text', new Error(`unknown path "${first}"`));
}

/** Opens a link in server-provided text. */
export function handleLinkPress(url: string, options: LinkOptions) {
  const { dispatch, openExternalInWebView = false, webViewOptions = {} } = options;
  const external = isExternalLink(url);
  addFirebaseEvent(external ? eventName.tap_on_order_tracking_link : eventName.tap_on_order_refunds);
  if (external) {
    // `tel:` and `mailto:` addresses go to openAddress even when openExternalInWebView is set,
    // because a web view is used just for http and https.
    if (!openExternalInWebView || !url.startsWith('http')) return void openAddress(url);
    const { useOverlay = true, showHeader = true, injectJavaScript = false } = webViewOptions;
    return navigate(routes.WebViewScreenChatBot, { url, useOverlay, showHeader, injectJavaScript });
  }
  // A link may name any route, but cannot give it parameters.
  if (Object.hasOwn(routes, url)) return navigate(routes[url as keyof typeof routes] as PlainRouteName);
  handleCustomRoutes(url, dispatch);
}
