import { Image } from 'expo-image';
import { type ReactElement, type ReactNode, useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { AppState, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { recordLog } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { ErrorScreen, errorScreenTypes, IconButton, LoadFailed, SectionBoundary } from '#/ui';
import { PLPStyles } from '#/ui/molecules/ListingShimmers/PLPStyles';
import { Feed } from '#/ui/organisms/Feed/Feed';
import { ProductList } from '#/ui/organisms/ProductList/ProductList';
import { gridMemory, type ListingKind } from '../../grids';
import {
  getDimensions,
  getNumOfColumns,
  NAVBAR_HEIGHT,
  NAVBAR_HEIGHT_WITHOUT_CHIP,
  PARTIAL_SEARCH_HEIGHT,
} from '../../layout';
import type { ListingChip, ListingResponse } from '../../types';
import { hasMore, type ListingControls } from '../../useListing';
import { type FilterSource, PLPFilterModal } from '../PLPFilterModal/PLPFilterModal';
import { PLPHeader } from '../PLPHeader/PLPHeader';
import { PLPShimmers } from '../PLPShimmers/PLPShimmers';
import { ListingPageStyles } from './ListingPageStyles';
import { useListingScroll } from './useListingScroll';

type ListingPageProps = {
  controls: ListingControls;
  /** Selects which stored grid preference applies. */
  kind?: ListingKind;
  /** Renders the title or the search field at the top. */
  renderTitleBar?: (bar: { scrollToTop: () => void; isBare: boolean }) => ReactNode;
  /** Rendered between the title bar and the list. */
  strip?: ReactNode;
  /** Scrolls with the list; the chips and buttons then become sticky. */
  banner?: ReactElement | null;
  /** Sticks to the top with the chips. Requires `banner`. */
  bannerNote?: ReactNode;
  /** The slice that holds the filters, where it is not `plp`. */
  filterSource?: FilterSource;
  /** Chips in title case, no count on the filter sheet, and the banner also when there is nothing to list. */
  fromQuickCom?: boolean;
  /** The backend's interpretation of the search query. */
  search?: { isPartial: boolean; query?: ListingResponse['query'] };
  /** `ErrorScreen` type for an empty result; `isBare` means that no filter is applied. */
  emptyType: (isBare: boolean) => string;
  /** Sheets. */
  children?: ReactNode;
};

/** The chip row is hidden when there are fewer chips. */
const minChips = 4;

/** Prefetch distance in screens; enough for a fast fling in the three-column grid. */
const screensAhead = 4;

/** Clears the image cache on a memory warning and on unmount: images dominate a long listing's memory. */
function useImageCacheCleanup() {
  useEffect(() => {
    const subscription = AppState.addEventListener('memoryWarning', () => {
      recordLog('PLP', 'Memory warning received');
      Image.clearMemoryCache();
    });
    return () => {
      // On the web there are no memory warnings, and so no subscription.
      subscription?.remove();
      Image.clearMemoryCache();
    };
  }, []);
}

/** Shared listing layout: a collapsing bar with chips, grid and filter buttons, above the products. */
export function ListingPage({
  controls,
  kind = 'others',
  renderTitleBar,
  strip,
  banner,
  bannerNote,
  filterSource,
  fromQuickCom = false,
  search,
  emptyType,
  children,
}: ListingPageProps) {
  const { listing, list, isBusy, filters } = controls;
  const palette = usePalette();
  const [isFilterOpen, setFilterOpen] = useState(false);
  const grid = useAppSelector((state) => gridMemory[kind].read(state.global));
  useImageCacheCleanup();

  const products = list?.productList ?? [];
  const isChipsLoading = controls.hasChips && (!list || list.isChipsLoading);
  const showChips = controls.hasChips && (!list || isChipsLoading || list.PLPChipsData.length >= minChips);
  const hasFailed = !!list?.hasFailed;
  const isEmpty = !isBusy && !products.length && !hasFailed;
  const isBare = isEmpty && !isChipsLoading && !Object.keys(filters).length;
  const barHeight = isBare
    ? 0
    : (showChips ? NAVBAR_HEIGHT : NAVBAR_HEIGHT_WITHOUT_CHIP) +
      (search?.isPartial ? PARTIAL_SEARCH_HEIGHT : 0);

  const scroll = useListingScroll(barHeight);
  const styles = { ...PLPStyles(palette, banner ? 0 : barHeight), ...ListingPageStyles(palette) };
  const { hidden } = scroll;
  const barStyle = useAnimatedStyle(() => ({ transform: [{ translateY: -hidden.value }] }));

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when a new list starts loading
  useLayoutEffect(() => {
    if (isBusy) scroll.startAtTop();
  }, [isBusy]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the grid changes
  useLayoutEffect(() => scroll.keepPlace(), [grid]);

  // A stable callback keeps the memoised header from rendering with each page of products.
  const latest = useLatest(controls);
  const chooseChip = useCallback((chip: ListingChip) => latest.current.chooseChip(chip), [latest]);
  const bar = !isBare && (
    <PLPHeader
      showChips={showChips}
      PLPChipsData={list?.PLPChipsData ?? []}
      isChipsLoading={isChipsLoading}
      selectedChip={controls.chip}
      onClickChip={chooseChip}
      setShowFilterModal={controls.hasFilters ? setFilterOpen : undefined}
      isPartialSearch={search?.isPartial}
      query={search?.query}
      isNewArrivals={kind === 'newArrivals'}
      isLuckySize={kind === 'luckySize'}
      fromQuickCom={fromQuickCom}
    />
  );

  const isSmall = grid === 'Grid333Svg';
  const content =
    isBusy || !list ? (
      <PLPShimmers />
    ) : (
      <ProductList
        data={products}
        keyProp={grid}
        numOfColumns={getNumOfColumns(grid)}
        dimensions={getDimensions(grid)}
        showDetails={!isSmall}
        showWishlistIcon={!isSmall}
        displayTimer
        onEndReached={controls.loadMore}
        onEndReachedThreshold={screensAhead}
        showBottomLoader={hasMore(list, listing)}
        ListFooterComponent={
          hasFailed ? (
            <LoadFailed message="More styles could not be loaded." onRetry={controls.retry} />
          ) : undefined
        }
      />
    );
  const stickyBar = banner && (
    <View style={styles.headerSaleBanner}>
      {bannerNote}
      {bar}
    </View>
  );

  return (
    <View style={styles.container}>
      {renderTitleBar?.({ scrollToTop: scroll.scrollToTop, isBare })}
      {!isBare && strip}
      <View style={styles.area}>
        {/* Before the list, which has no end for a screen reader. */}
        {!banner && bar && <Animated.View style={[styles.navBar, barStyle]}>{bar}</Animated.View>}
        {isBusy || products.length ? (
          <Feed
            ref={scroll.feed}
            bounces={false}
            onScroll={scroll.onScroll}
            onContentSizeChange={scroll.onContentSizeChange}
            stickyHeaderIndices={banner ? [1] : undefined}
          >
            {banner}
            {stickyBar}
            <View style={styles.productContainer}>
              <SectionBoundary resetKey={products}>{content}</SectionBoundary>
            </View>
          </Feed>
        ) : (
          <>
            {/* The quick-delivery banner, its note and the bar together leave the empty state no room. */}
            {(fromQuickCom ? isBare || hasFailed : !isBare) && banner}
            {stickyBar}
            <View style={[styles.productContainer, styles.area]}>
              {hasFailed ? (
                <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={controls.retry} />
              ) : (
                <ErrorScreen type={emptyType(isBare)} />
              )}
            </View>
          </>
        )}
        {scroll.isFarDown && (
          <IconButton
            accessibilityLabel="Back to top"
            svgIconProps={{
              name: svgIconsName.ChevronUpSvg,
              primaryColor: palette.white,
              height: vs(24),
              width: s(24),
            }}
            containerStyle={styles.scrollToTopButton}
            onPress={scroll.scrollToTop}
          />
        )}
      </View>
      <PLPFilterModal
        showModal={isFilterOpen}
        closeModal={() => setFilterOpen(false)}
        callback={controls.applyFilters}
        selectedFilter={filters}
        category={listing.category}
        params={controls.fixedFilters}
        source={filterSource}
        showFilterCount={!fromQuickCom}
      />
      {children}
    </View>
  );
}
