import { jwtDecode } from 'jwt-decode';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { type LoginPrompt, setShowLoginModal, setUserId } from '#/core/globalSlice';
import { getRouteName, navigate, type PlainRouteName, push } from '#/core/navigation';
import type { AppDispatch } from '#/core/store';
import { compareWithCurrentTime } from '#/core/utils/dates';
import { isIos, navigationRoutes as routes } from '#/core/vocabulary';
import { setLoginAccessToken } from '#/features/account/loginSlice';
import { setWebViewParams, type WebPage } from '#/features/account/webViewSlice';
import { setNpsParams } from '#/features/orders/npsSlice';
import type { NpsParams } from '#/features/orders/types';
import { logFailure } from '#/net/log';
import { webOrigin } from '#/net/settings';
import { type Credentials, clearCredentials, readCredentials } from '#/platform/secureStore';

type TokenPayload = { /** When it runs out, in seconds since 1970. */ exp?: number; sub?: string };

/** What a login token says; nothing when it is none. */
export function decodeJWT(token: string): TokenPayload | null {
  try {
    return jwtDecode<TokenPayload>(token);
  } catch (error) {
    logFailure('login token', error);
    return null;
  }
}

/** Who is signed in on this device. A login that has run out, or that nobody can read, is forgotten. */
export async function fetchToken(): Promise<Credentials | null> {
  try {
    const credentials = await readCredentials();
    if (!credentials) return null;
    if (compareWithCurrentTime(decodeJWT(credentials.password)?.exp)) return credentials;
    await clearCredentials();
  } catch (error) {
    logFailure('secure store', error);
  }
  return null;
}

/** Opens a page of the shopper's own, after the sign-in sheet if nobody is signed in. */
async function openSignedIn(dispatch: AppDispatch, prompt: Omit<LoginPrompt, 'open'>, open: () => void) {
  if (await fetchToken()) return open();
  // The sheet shows only to a shopper whom the app takes for signed out.
  dispatch(setUserId(''));
  dispatch(setLoginAccessToken(''));
  setTimeout(() => dispatch(setShowLoginModal({ ...prompt, open: true })), isIos ? 5000 : 0);
}

export function navigateToNPS(dispatch: AppDispatch, params: NpsParams) {
  dispatch(setNpsParams(params));
  return openSignedIn(dispatch, { type: 'PROFILE', navigation: routes.Nps }, () =>
    navigate(routes.Nps, params),
  );
}

const webAddress = ({ path, name, queryParams }: WebPage) => {
  const query = new URLSearchParams({ ...queryParams, isMobile: 'true' });
  return `${webOrigin}/${path}${name ? `/${encodeURIComponent(name)}` : ''}?${query}`;
};

/** Opens a page of the web shop inside the app. */
export function navigateToWebView(dispatch: AppDispatch, page: WebPage) {
  dispatch(setWebViewParams(page));
  return openSignedIn(dispatch, { type: 'PROFILE', navigation: routes.WebViewScreenChatBot }, () =>
    navigate(routes.WebViewScreenChatBot, { url: webAddress(page), ...page.additionalParams }),
  );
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
    { type: 'PROFILE', navigation: route, navigationParams: { ...params, fromLogin: true } },
    () => (getRouteName() === route ? push : navigate)(route, params),
  );
}
