import { hide as hideSplash } from 'expo-splash-screen';
import { useCallback, useEffect, useState } from 'react';
import { useOnReturn } from '#/core/hooks/useOnReturn';
import { type TaskTools, useAppSelector, useAppStore } from '#/core/store';
import { useLocationService } from '#/features/delivery/useLocationService';
import { fetchHomeStaticBanners, setRefetchNP } from '#/features/home/homeSlice';
import { loadCarousel, loadCategories } from '#/features/home/loadTiles';
import { handleQuickAction, navigateHandler } from '#/features/links';
import { fetchLaunchingSoonOffer } from '#/features/wtw/wtwSlice';
import { onLink, onQuickAction } from '#/platform/phone';
import { readChoices } from './choices';
import { fetchDeliveryPromise, getEDD } from './delivery';
import { followLaunch } from './launch';
import { onUserLogin } from './login';
import {
  attempt,
  checkAppUpdate,
  countNotifications,
  loadMessageBar,
  loadShop,
  restoreChoices,
} from './stages';

const splashTime = 2000;

/** How long the start waits for the tiles. Later ones keep their placeholders, and are shown when they arrive. */
const tilesTime = 4000;

async function fetchOtherInfo(
  store: TaskTools,
  locationService: ReturnType<typeof useLocationService>,
  onPlaceSought: () => void,
) {
  // Read again: the shopper may have changed a choice since the start.
  const choices = await readChoices();
  store.dispatch(fetchHomeStaticBanners());
  restoreChoices(store, choices);
  attempt('delivery', fetchDeliveryPromise(store, locationService)).then(onPlaceSought);
  const token = store.getState().login.loginAccessToken;
  if (token) onUserLogin(store.dispatch, token);
  loadShop(store, !!choices.isPlusStore);
  attempt('notifications', countNotifications());
}

/**
 * Startup sequence, run when the home screen mounts. Content above the fold is requested first and the rest in
 * stages, so that on a slow network nothing competes with the first image.
 */
export function useSplashScreen() {
  const store = useAppStore();
  const locationService = useLocationService();
  const [isSplashVisible, setSplashVisible] = useState(true);
  const [isHomeOpen, setHomeOpen] = useState(false);
  const [isHomePageLoading, setHomePageLoading] = useState(true);
  const [isFeaturedCategoriesLoading, setFeaturedCategoriesLoading] = useState(true);
  const [isPlaceSought, setPlaceSought] = useState(false);

  const fetchFeaturedCategory = useCallback(
    async (isPlusStore: boolean) => {
      setFeaturedCategoriesLoading(true);
      await attempt('categories', loadCategories(store, isPlusStore));
      setFeaturedCategoriesLoading(false);
    },
    [store],
  );

  const fetchOtherData = useCallback(
    async (isPlusStore: boolean, isLate: Promise<unknown>) => {
      const tiles = [attempt('message bar', loadMessageBar(store)), fetchFeaturedCategory(isPlusStore)];
      await Promise.race([Promise.all(tiles), isLate]);
      await fetchOtherInfo(store, locationService, () => setPlaceSought(true));
    },
    [store, locationService, fetchFeaturedCategory],
  );

  const fetchInitialData = useCallback(async () => {
    setHomePageLoading(true);
    const isLate = new Promise<void>((resolve) => setTimeout(resolve, tilesTime));
    const { isPlusStore = false } = await readChoices();
    attempt('update', checkAppUpdate(store));
    const carousel = attempt('carousel', loadCarousel(store, isPlusStore)).then(() =>
      setHomePageLoading(false),
    );
    // Requested early: the sale banner is above the categories and would shift them if it arrived late.
    store.dispatch(fetchLaunchingSoonOffer(false));
    await Promise.race([carousel, isLate]);
    setHomeOpen(true);
    await fetchOtherData(isPlusStore, isLate);
  }, [store, fetchOtherData]);

  /** Retries the startup requests after a network failure. */
  const startAgain = useCallback(() => {
    if (!store.getState().home.newAndPopularList.length) store.dispatch(setRefetchNP(true));
    return fetchInitialData();
  }, [store, fetchInitialData]);

  useEffect(() => {
    const started = fetchInitialData();
    const openLink = (link: string | null) => navigateHandler(link, store.dispatch, started);
    attempt('link', followLaunch(openLink));
    const stopListening = [onLink(openLink), onQuickAction(handleQuickAction)];
    const timer = setTimeout(() => {
      hideSplash();
      setSplashVisible(false);
    }, splashTime);
    return () => {
      clearTimeout(timer);
      for (const stop of stopListening) stop();
    };
  }, [fetchInitialData, store]);

  const defaultPinCode = useAppSelector((state) => state.login.defaultPinCode);
  const addresses = useAppSelector((state) => state.savedAddress.savedAddressList);
  // biome-ignore lint/correctness/useExhaustiveDependencies: also runs when only the default address changes
  useEffect(() => {
    if (isPlaceSought) attempt('saved address', getEDD(store));
  }, [store, isPlaceSought, addresses, defaultPinCode]);
  // Repeats a check that failed, or was not possible behind another screen.
  useOnReturn(() => void (isPlaceSought && attempt('saved address', getEDD(store))));

  return {
    /** The splash screen is still in front of the home screen. */
    isSplashVisible,
    /** The feed can be shown. It stays while the requests are repeated. */
    isHomeOpen,
    /** The carousel's request is still running. */
    isHomePageLoading,
    isFeaturedCategoriesLoading,
    fetchFeaturedCategory,
    fetchInitialData: startAgain,
  };
}
