import { useEffect, useLayoutEffect, useState } from 'react';
import { ErrorBoundary } from 'react-error-boundary';
import { Platform, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { recordLog } from '#/core/analytics';
import { useAppDispatch, useAppSelector } from '#/core/store';
import { applySystemTheme } from '#/core/theme';
import { SignInSheet } from '#/features/account/components/login/SignInSheet';
import { fetchCartItem } from '#/features/cart/cartSlice';
import { usePriceClock } from '#/features/cart/usePriceClock';
import { TestPaymentHost } from '#/features/checkout/components/testPayment/TestPaymentHost';
import { forgetHome } from '#/features/home/homeSlice';
import { SaleNotifyToast } from '#/features/sale/components/SaleNotifyToast';
import { AppUpdate } from '#/features/startup/components/AppUpdate';
import { ErrorFallback } from '#/features/startup/components/ErrorFallback';
import { resetLaunch } from '#/features/startup/launch';
import { SiteLoginCleaner } from '#/features/support/components/SiteLoginCleaner';
import { useDeviceColourScheme } from '#/platform/colourScheme';
import { TapShield } from '#/ui/hooks/TapShield';
import { AlertHost } from '#/ui/organisms/AlertHost/AlertHost';
import { Router } from './navigation/Router';
import { NotificationNudge } from './overlays/NotificationNudge';
import { startApp } from './startSteps';

const logError = (error: unknown, { componentStack }: { componentStack?: string | null }) =>
  recordLog('Error', `${error instanceof Error ? error.message : error} === ${componentStack}`);

/** Root component: startup effects, the navigator and global overlays. */
export function Root() {
  const dispatch = useAppDispatch();
  const deviceScheme = useDeviceColourScheme();
  const followsDevice = useAppSelector((state) => state.theme.useSystemTheme);
  const isLoginRestored = useAppSelector((state) => state.global.isLoginRestored);
  const asksForSignIn = useAppSelector(({ global }) => !global.userId && global.showLoginModal);
  const showAppUpdateScreen = useAppSelector((state) => state.global.showAppUpdateScreen);
  const showNotificationNudge = useAppSelector((state) => state.global.showNotificationNudge);

  // Root mounts once per activity; a layout effect runs before the home screen's effects.
  useLayoutEffect(resetLaunch, []);

  const [schemeAtStart] = useState(deviceScheme);
  useEffect(() => void startApp(dispatch, schemeAtStart), [dispatch, schemeAtStart]);

  useEffect(() => {
    if (followsDevice) dispatch(applySystemTheme(deviceScheme));
  }, [dispatch, followsDevice, deviceScheme]);

  // A signed-in shopper's count is fetched later, with the rest of their data.
  const isGuest = useAppSelector((state) => !state.global.userId && !state.login.loginAccessToken);
  useEffect(() => {
    if (isLoginRestored && isGuest) dispatch(fetchCartItem({ jwtToken: '' }));
  }, [dispatch, isLoginRestored, isGuest]);
  usePriceClock();

  // No screen may send a request, or follow a launch link, as a guest who is in fact signed in.
  if (!isLoginRestored) return null;

  return (
    <ErrorBoundary
      onError={logError}
      // The home data may have caused the render error; the home screen refetches it.
      onReset={() => dispatch(forgetHome())}
      fallbackRender={({ resetErrorBoundary }) => <ErrorFallback resetError={resetErrorBoundary} />}
    >
      <GestureHandlerRootView style={styles.fill}>
        <Router />
        {asksForSignIn && <SignInSheet />}
        {showAppUpdateScreen && <AppUpdate />}
        {showNotificationNudge && <NotificationNudge />}
        <SaleNotifyToast />
        <TestPaymentHost />
        <SiteLoginCleaner />
        {Platform.OS === 'web' && <AlertHost />}
        <TapShield />
      </GestureHandlerRootView>
    </ErrorBoundary>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
