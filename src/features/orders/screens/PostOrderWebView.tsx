/*
 * Shows the account pages of the web shop inside the app and gives them some control over the
 * screen around them. The page mounts once a short wait for sign-in is over, with a loader on top
 * until it reports a load or an error. Messages from the page can claim the next back press or ask
 * to leave the screen. When the screen unmounts, it refreshes the balances that the pages may have
 * changed. The page's ref from useInvoicePage is what the back key, the site login and the return
 * script all work on.
 */
import { type RefObject, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { useOnReturn } from '#/core/hooks/useOnReturn';
import { useTimeout } from '#/core/hooks/useTimeout';
import { getRouteParams, goBack, isScreenFocused, type RouteParams } from '#/core/navigation';
import { useNotifications } from '#/core/notifications';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { imgUrls } from '#/core/vocabulary';
import { clearWebViewParams } from '#/features/account/webViewSlice';
import { fetchWalletBalance } from '#/features/cart/cartSlice';
import { fetchCouponItem } from '#/features/coupons/couponSlice';
import { useSiteLogin } from '#/features/support/useSiteLogin';
import { onBackKey } from '#/platform/exitApp';
import {
  ErrorScreen,
  errorScreenTypes,
  Image,
  NavHeader,
  WebPage,
  type WebPageHandle,
  WebViewScreenStyles,
} from '#/ui';
import { accountPageUrl } from '../accountPageUrl';
import { accountPageScript, backKeyScript, downloadHooksScript, returnScript } from '../invoice/pageScripts';
import { useInvoicePage } from '../invoice/useInvoicePage';

const appHeaders = { 'X-From-App': 'true', 'X-From-WebView': 'true' };

/** Gives a sign-in that is under way the time to finish before the first page loads. */
function useIsReady(token: string, fromLogin: boolean) {
  // With a token and fromLogin the wait is 1500 ms, with a token alone it is 0, and without a
  // token it is 3000 ms whatever fromLogin says. A delay of 0 makes the first render ready, so the
  // page then mounts without an extra render.
  const delay = token ? (fromLogin ? 1500 : 0) : 3000;
  const [isReady, setReady] = useState(delay === 0);
  useTimeout(() => setReady(true), delay);
  return isReady;
}

/** Leaves the screen once for any number of requests, and only while it is in front. */
function useLeave() {
  const isFocused = useLatest(isScreenFocused());
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return () => {
    // The first request starts the timer and later ones find it set, so goBack runs once. The
    // timer stays set after going back, which also blocks requests that arrive while the screen
    // closes. If another screen is in front when it fires, it is cleared, so that a later request
    // can still leave.
    timer.current ??= setTimeout(() => {
      if (isFocused.current) goBack();
      else timer.current = undefined;
    }, 100);
  };
}

/**
 * A page with a way back of its own requests the next press of the back key. One request covers one press, so a page
 * that hangs cannot trap the shopper. Returns the setter for that request.
 */
function usePageBackKey(page: RefObject<WebPageHandle | null>) {
  const isFocused = useLatest(isScreenFocused());
  const isRequested = useRef(false);
  useEffect(
    () =>
      onBackKey(() => {
        // Without a request, without focus or without a mounted page, the handler returns false to
        // show that it did not use the press.
        if (!isRequested.current || !isFocused.current || !page.current) return false;
        // Cleared before the script runs, so the page has to send a new request to take the press
        // after this one.
        isRequested.current = false;
        page.current.run(backKeyScript);
        return true;
      }),
    [page, isFocused],
  );
  return (value: boolean) => {
    isRequested.current = value;
  };
}

export function PostOrderWebView() {
  const { dispatch, getState } = useAppStore();
  const styles = WebViewScreenStyles(usePalette());
  const params: Partial<RouteParams['PostOrderWebView']> = getRouteParams<'PostOrderWebView'>().params ?? {};
  const { item, fromProfile = false, fromLogin = false } = params;
  const token = useAppSelector((state) => state.login.loginAccessToken);
  const isDark = useAppSelector((state) => state.theme.mode === 'dark');
  const [status, setStatus] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const isReady = useIsReady(token, fromLogin);
  const leave = useLeave();
  const { checkNotifications } = useNotifications('orders');
  // The message callback uses setPageTakesBackKey, which can only be declared below because it
  // needs the ref returned here. It must therefore not be called during this render, only once a
  // page sends a message.
  const { key, reopen, pageProps } = useInvoicePage(accountPageUrl(params), {
    onOtherMessage({ action, test }) {
      if (action === 'handleBackKey') setPageTakesBackKey(true);
      else if (action === 'goBackToApp' && !test) leave();
    },
  });
  const setPageTakesBackKey = usePageBackKey(pageProps.ref);
  const login = useSiteLogin(pageProps.ref);
  useOnReturn(() => pageProps.ref.current?.run(returnScript));

  useEffect(() => {
    if (token) checkNotifications();
  }, [token, checkNotifications]);

  // The work is in the cleanup, so it happens on unmount. The token is read from the store at that
  // moment, because the one from the render that set up the effect may have been replaced or
  // removed by then.
  useEffect(
    () => () => {
      dispatch(clearWebViewParams());
      // A cancellation or a payout on the pages changes the wallet, the coins and the coupons.
      const jwtToken = getState().login.loginAccessToken;
      if (!jwtToken) return;
      dispatch(fetchWalletBalance({ jwtToken }));
      dispatch(fetchCouponItem({ jwtToken }));
    },
    [dispatch, getState],
  );

  // This early return has to stay below every hook call, since React needs the same hooks in each
  // render. It also unmounts the web page, so a retry starts with a fresh one under the loader.
  if (status === 'failed') {
    const retry = () => {
      reopen();
      setStatus('loading');
    };
    return (
      <View style={styles.container}>
        <NavHeader headerRight={false} />
        <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={retry} />
      </View>
    );
  }

  function onLoad() {
    // A request for the back key belongs to the page that sent it, so a newly loaded page starts
    // without one.
    setPageTakesBackKey(false);
    // A load reported after an error must not hide the error screen. Only a retry leaves the
    // failed state.
    setStatus((last) => (last === 'failed' ? last : 'loaded'));
    if (token) checkNotifications();
  }

  // True as well when the screen was opened without an item.
  const onlyOnInvoices = item !== 'orders' && item !== 'store-orders';
  const hooks = downloadHooksScript({ onlyOnInvoices, searchAgainAfter: [2000, 5000] });

  // The loader is drawn together with the page, not instead of it, because the page has to be
  // mounted to load. It also covers the wait before isReady. The page's key includes whether there
  // is a token, so signing in or out mounts a new web view, while swapping one token for another
  // does not.
  return (
    <View style={styles.container}>
      {isReady && (
        <WebPage
          key={`${key} ${!!token}`}
          {...pageProps}
          title="Your account"
          headers={{ ...appHeaders, ...login.headers }}
          // The login comes last, because it makes the page render.
          script={accountPageScript(fromProfile) + hooks + login.script}
          onLoad={onLoad}
          onError={() => setStatus('failed')}
          style={styles.container}
        />
      )}
      {status === 'loading' && (
        <>
          <View style={styles.loadingContainer}>
            <Image
              uri={isDark ? imgUrls.logoDarkLoader : imgUrls.logoLoader}
              width={s(120)}
              height={s(120)}
              style={styles.loaderImage}
              accessibilityLabel="Loading"
            />
          </View>
          <View style={styles.loadingHeader}>
            <NavHeader headerRight={false} />
          </View>
        </>
      )}
    </View>
  );
}
