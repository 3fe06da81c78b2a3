import { StatusBar } from 'expo-status-bar';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { addFirebaseEvent, addFirebaseScreen, eventName, recordLog, screenName } from '#/core/analytics';
import { getRouteName, getRouteParams, isScreenFocused, navigationRef } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { imgUrls, navigationRoutes } from '#/core/vocabulary';
import { AreaSelectionModal } from '#/features/address/components/AreaSelectionModal';
import { DeliveryCheckerModal } from '#/features/delivery/components/DeliveryCheckerModal';
import { useSplashScreen } from '#/features/startup/useSplashScreen';
import { leaveApp, onBackKey } from '#/platform/exitApp';
import { Image } from '#/ui';
import type { FeedHandle } from '#/ui/organisms/Feed/Feed';
import { HomeFeed } from '../components/HomeFeed';
import { useFreshTiles } from '../useFreshTiles';
import { HomeStyles, logoSize } from './HomeStyles';

/** The back key exits the app only while Home is in front; the screen stays mounted below others. */
function useExitOnBack() {
  useEffect(
    () =>
      onBackKey(() => {
        if (getRouteName() !== navigationRoutes.Home) return false;
        leaveApp();
        return true;
      }),
    [],
  );
}

/** Logs each visit and handles a tap on the already active home tab. Returns the feed's ref. */
function useVisits() {
  const feed = useRef<FeedHandle>(null);
  const { params } = getRouteParams<'home'>();
  const isPlusStore = useAppSelector((state) => state.global.isPlusStore);
  useEffect(() => {
    if (feed.current && params?.scrollToTop) {
      feed.current.scrollToOffset({ offset: 0 });
      navigationRef.setParams({ scrollToTop: false });
      recordLog('Home', 'Scrolled to top');
    } else {
      recordLog('Home', 'loaded');
    }
    addFirebaseScreen(screenName.Home);
    if (isPlusStore) addFirebaseEvent(eventName.view_plus_store_home);
  }, [params, isPlusStore]);
  return feed;
}

/** Its own component, so that gaining and losing focus does not re-render the feed. */
const LightStatusBar = () => isScreenFocused() && <StatusBar style="light" />;

export function Home() {
  const styles = HomeStyles(usePalette());
  const { top } = useSafeAreaInsets();
  const isDark = useAppSelector((state) => state.theme.mode === 'dark');
  const isStoreLoading = useAppSelector((state) => state.home.isHomeLoading);
  const start = useSplashScreen();
  const feed = useVisits();
  useExitOnBack();
  useFreshTiles();

  return (
    <View style={styles.container}>
      <LightStatusBar />
      <View style={[styles.statusBar, { height: top }]} />
      {start.isHomeOpen && !isStoreLoading ? (
        <HomeFeed feed={feed} start={start} />
      ) : (
        <View style={styles.loader}>
          <Image
            uri={isDark ? imgUrls.logoDarkLoader : imgUrls.logoLoader}
            {...logoSize}
            style={styles.logo}
            accessibilityLabel="Loading"
          />
        </View>
      )}
      <DeliveryCheckerModal />
      <AreaSelectionModal />
    </View>
  );
}
