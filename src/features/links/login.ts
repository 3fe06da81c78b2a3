import type { UnknownAction } from '@reduxjs/toolkit';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { type LoginPrompt, setShowLoginModal } from '#/core/globalSlice';
import { getRouteName, navigate, type PlainRouteName, push } from '#/core/navigation';
import { endSession } from '#/core/session';
import type { AppDispatch } from '#/core/store';
import { isIos, navigationRoutes as routes } from '#/core/vocabulary';
import { hasExpired } from '#/features/account/credentials';
import { setWebViewParams, type WebPage } from '#/features/account/webViewSlice';
import { setNpsParams } from '#/features/orders/npsSlice';
import type { NpsParams } from '#/features/orders/types';
import { currentToken } from '#/net/session';
import { webOrigin } from '#/net/settings';
import type { Link } from './link';

const supportFeedback = 'support-feedback';

/**
 * Opens a page of the shopper's own, after the sign-in sheet if nobody is signed in. `remember` stores what the page
 * is to show; it is dispatched after an expired session has been reset.
 */
function openSignedIn(
  dispatch: AppDispatch,
  prompt: Omit<LoginPrompt, 'open'>,
  open: () => void,
  remember?: UnknownAction,
) {
  if (currentToken() && hasExpired(currentToken())) dispatch(endSession('expired'));
  if (remember) dispatch(remember);
  if (currentToken()) open();
  else setTimeout(() => dispatch(setShowLoginModal({ ...prompt, open: true })), isIos ? 5000 : 0);
}

export function navigateToNPS(dispatch: AppDispatch, params: NpsParams) {
  return openSignedIn(
    dispatch,
    { type: 'PROFILE', navigation: { name: routes.Nps, params } },
    () => navigate(routes.Nps, params),
    setNpsParams(params),
  );
}

const webAddress = ({ path, name, queryParams }: WebPage) => {
  const query = new URLSearchParams({ ...queryParams, isMobile: 'true' });
  return `${webOrigin}/${path}${name ? `/${encodeURIComponent(name)}` : ''}?${query}`;
};

/** Opens a page of the web shop inside the app. */
export function navigateToWebView(dispatch: AppDispatch, page: WebPage) {
  const params = { url: webAddress(page), ...page.additionalParams };
  return openSignedIn(
    dispatch,
    { type: 'PROFILE', navigation: { name: routes.WebViewScreenChatBot, params } },
    () => navigate(routes.WebViewScreenChatBot, params),
    setWebViewParams(page),
  );
}

/** The form for one purchase or, if the link names none, the page for feedback on the support. */
export function openFeedback({ segments: [, form_type, order_number], query }: Link, dispatch: AppDispatch) {
  if (order_number && form_type !== supportFeedback)
    return navigateToNPS(dispatch, { form_type, order_number, source: query.source });
  return navigateToWebView(dispatch, {
    path: 'rate-your-experience',
    name: supportFeedback,
    queryParams: query,
    additionalParams: { fromSupport: true, supportContext: 'FEEDBACK' },
  });
}

export const navigateToRouteAfterLogin = (
  dispatch: AppDispatch,
  route: PlainRouteName,
  type: LoginPrompt['type'],
) =>
  openSignedIn(dispatch, { type }, () => {
    navigate(route);
    if (route === routes.UGC) addFirebaseEvent(eventName.view_rating_and_review_page);
  });

/** Opens one of the web shop's account pages: "orders", "refunds", "store-orders" or "chatbot". */
export function navigateToPostOrderWebViewWithLogin(dispatch: AppDispatch, item: string) {
  const route = routes.PostOrderWebView;
  const params = { item, fromProfile: true, useOverlay: false, showHeader: false, injectJavaScript: true };
  return openSignedIn(
    dispatch,
    { type: 'PROFILE', navigation: { name: route, params: { ...params, fromLogin: true } } },
    () => (getRouteName() === route ? push : navigate)(route, params),
  );
}
