/*
 * Shows one of two pages, new arrivals or the drop, under a common header. `page` holds the title
 * of the shown page; route params set it from outside and taps on the header from inside. The
 * lists live in the `wtw` slice, so an effect requests a page only when the slice has no total for
 * it, while a tap on a title always reloads.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { addFirebaseScreen, screenName } from '#/core/analytics';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { isLoadingFirstPage } from '#/core/store/paging';
import { allTypes } from '#/core/utils/productTypes';
import { logPromotionView } from '#/features/home/promotions';
import { NavHeader, Toast } from '#/indexes/browsingComponents';
import { getRouteParams, stringConstants } from '#/indexes/utils';
import { LaunchingSoon } from '../components/LaunchingSoon';
import { NewArrivals } from '../components/NewArrivals';
import { fetchDropPage, fetchNewArrivals, fetchNewArrivalsCarouselData, pageSize } from '../wtwSlice';
import { WTWStyles } from './WTWStyles';

const { newArrivals, launchingSoon, toastWishlist } = stringConstants;

/** The NEW tab: new arrivals and the upcoming drop. */
export function WTW() {
  const styles = WTWStyles(usePalette());
  const { dispatch, getState } = useAppStore();
  const isPlusStore = useAppSelector((state) => state.global.isPlusStore);
  const { params } = getRouteParams<'WTW'>();
  const [page, setPage] = useState<string>(params?.isWTW ? launchingSoon : newArrivals);
  /** Incremented on each tap on a title, to reset the chips. */
  const [visit, setVisit] = useState(0);
  const [isToastVisible, setToastVisible] = useState(false);

  // A tile, link or search that names a page opens it also when the tab is already mounted.
  useEffect(() => {
    // Params that do not mention `isWTW` leave the shopper's page as it is.
    if (params?.isWTW !== undefined) setPage(params.isWTW ? launchingSoon : newArrivals);
  }, [params]);

  // Both branches replace the list from its first page and ask for all types, so a chip chosen
  // earlier no longer applies.
  const load = (wanted: string) =>
    dispatch(
      wanted === launchingSoon
        ? fetchDropPage(allTypes, true)
        : fetchNewArrivals({ limit: pageSize, shopify_product_type: '', refetch: true }),
    );

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the page or the store changes
  useEffect(() => {
    // Reads the state once per run instead of subscribing, so an arriving total does not run the
    // effect again.
    const { wtw } = getState();
    if (page === launchingSoon) {
      // The total is 0 before the first response too, so the paging check prevents a second
      // request while the first is under way.
      if (!wtw.launchingSoonTotalCount && !isLoadingFirstPage(wtw.launchingSoonPaging)) load(page);
    } else if (!wtw.newArrivalsTotalCount) {
      load(page);
      dispatch(fetchNewArrivalsCarouselData());
    }
  }, [page, isPlusStore]);

  useEffect(() => {
    addFirebaseScreen(screenName.Worth_the_Wait);
    const { newArrivalsCarouselDisplay, newArrivalsCarouselData: tiles } = getState().wtw;
    if (!newArrivalsCarouselDisplay || tiles.length !== 1) return;
    // Only a single tile counts as a banner; its name uses `cta`, or `value` when `cta` is empty.
    logPromotionView({ name: `NewArrivals_Banner_${tiles[0].cta || tiles[0].value}`, slot: 'Banner' });
  }, [getState]);

  const header = (
    <NavHeader
      isWTW
      isNewArrivals={page === newArrivals}
      headerRight={false}
      callback={(title) => {
        if (!title) return;
        // `page` is still the page being left. Going from the drop with "T-Shirts" chosen to the
        // new arrivals therefore reloads the drop for all types, and the effect above loads the
        // new arrivals if they are missing.
        load(page);
        setPage(title);
        // The number is the key of `LaunchingSoon`, so a change mounts it anew and drops its local
        // state.
        setVisit(visit + 1);
      }}
    />
  );

  return (
    <View style={styles.container}>
      {page === newArrivals ? (
        <NewArrivals header={header} />
      ) : (
        <>
          {header}
          <LaunchingSoon key={visit} onWishlist={() => setToastVisible(true)} />
        </>
      )}
      <Toast message={toastWishlist} isVisible={isToastVisible} onHide={() => setToastVisible(false)} />
    </View>
  );
}
