/*
 * Shows the sale page as a feed of five sections. On mount it requests the carousel, the offers
 * and the first page of trending products, and the sections then read the results from the store.
 * `useRevealed` decides how many sections are mounted, and `useLastSeen` tells where the shopper
 * is. Both live on the feed's scroll and layout events. Each section has its own boundary, so an
 * error while rendering one leaves the others standing.
 */
import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { addFirebaseScreen, screenName } from '#/core/analytics';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { allTypes } from '#/core/utils/productTypes';
import { CategoryNav, NavHeader, Text } from '#/indexes/browsingComponents';
import { SectionBoundary } from '#/ui';
import { useLastSeen } from '#/ui/hooks/useLastSeen';
import { Feed, type FeedHandle } from '#/ui/organisms/Feed/Feed';
import { SaleHero } from '../components/SaleHero';
import { SellingFast, SellingFastChips } from '../components/SellingFast';
import { TrendingOffersLoading } from '../components/TrendingOffersLoading';
import {
  fetchSaleHeroCarouselData,
  fetchTrendingOffers,
  fetchTrendingPage,
  resetTrendingProductsChips,
} from '../SaleHomeSlice';
import { useRevealed } from '../useRevealed';
import { SaleHomeStyles } from './SaleHomeStyles';

/**
 * The order on the page, and also the index base for revealing and for the sticky chips. `as
 * const` keeps the names literal, so `sections` below does not compile until every name has its
 * content.
 */
const SaleHomePageData = [
  'HeroCarousel',
  'CategoryNav',
  'NewAndPopularTitle',
  'NewAndPopularChips',
  'NewAndPopular',
] as const;
type Section = (typeof SaleHomePageData)[number];
const chipsPlace = SaleHomePageData.indexOf('NewAndPopularChips');

/**
 * Offers that are already loaded stay on show during a reload or after a failure. With no offers,
 * a failure still renders `CategoryNav` with empty data, since that is where the refetch handler
 * goes.
 */
function Offers() {
  const dispatch = useAppDispatch();
  const offers = useAppSelector((state) => state.SaleHome.featuredCategories);
  const isLoading = useAppSelector((state) => state.SaleHome.offersLoading);
  const hasFailed = useAppSelector((state) => state.SaleHome.hasOffersFailed);
  // Loading is checked before failure, so a retry shows the placeholder even if the failure is
  // still on record.
  if (!offers.length && isLoading) return <TrendingOffersLoading />;
  // Offers are optional: hide the section when there are none.
  if (!offers.length && !hasFailed) return null;
  return (
    <CategoryNav
      widget="featured_categories"
      data={offers}
      title="offers for you"
      timerPosition="centreCategories"
      isSalePage
      isInViewport
      handleRefetch={() => dispatch(fetchTrendingOffers())}
    />
  );
}

export function SaleHome() {
  const palette = usePalette();
  const styles = SaleHomeStyles(palette);
  const dispatch = useAppDispatch();
  const feed = useRef<FeedHandle>(null);
  const chip = useAppSelector((state) => state.SaleHome.topProductsChip);
  // `seen` and `reveal` collect the remaining event handlers of the two hooks, which the feed
  // needs below.
  const { lastSeen, placeOf, onSectionLayout, ...seen } = useLastSeen(SaleHomePageData);
  const { revealed, ...reveal } = useRevealed(SaleHomePageData.length);

  // A layout effect, so that no section flashes its empty state.
  useLayoutEffect(() => {
    dispatch(fetchSaleHeroCarouselData());
    dispatch(fetchTrendingOffers());
    // Chips are set only by the first page after a reset, so this has to come before the fetch.
    // Otherwise the chips of an earlier visit would stay.
    dispatch(resetTrendingProductsChips());
    dispatch(fetchTrendingPage(allTypes, true));
  }, [dispatch]);
  useEffect(() => {
    addFirebaseScreen(screenName.Festive_Sale);
  }, []);

  // The hero still counts as in view while the offers just below it are the last section seen.
  const isNearTop = lastSeen === 'HeroCarousel' || lastSeen === 'CategoryNav';
  // All five elements are created on each render, but a section's component runs only once it is
  // revealed and placed in the feed.
  const sections: Record<Section, ReactNode> = {
    HeroCarousel: <SaleHero isInViewport={isNearTop} />,
    CategoryNav: <Offers />,
    NewAndPopularTitle: (
      <Text variant="h2" uppercase accessibilityRole="header" style={styles.title}>
        Selling fast
      </Text>
    ),
    NewAndPopularChips: (
      <SellingFastChips
        chip={chip}
        onChoose={(name) => {
          // Show the new list from its start, just below the chips.
          const { top, isPassed } = placeOf('NewAndPopularChips');
          // Scrolls only when the chips have been passed. From higher up, this would pull the page
          // down under the shopper's finger. Rounding up keeps the offset from ending a fraction
          // short of the chips: a top of 812.4 gives 813.
          if (isPassed) feed.current?.scrollToOffset({ offset: Math.ceil(top), animated: false });
          dispatch(fetchTrendingPage(name, true));
        }}
      />
    ),
    NewAndPopular: <SellingFast chip={chip} />,
  };

  // The sticky index counts the feed's children. With three sections revealed, index 3 would be
  // the loading indicator, so it is passed only from the fourth section on, when the chips are
  // there.
  return (
    <View style={styles.container}>
      <NavHeader headerTitle="Sale" headerRight={false} />
      <Feed
        ref={feed}
        stickyHeaderIndices={revealed > chipsPlace ? [chipsPlace] : undefined}
        contentContainerStyle={styles.content}
        onScroll={(event) => {
          // The feed takes one handler per event, so each event goes to both hooks. Without the
          // first call the last seen section would go stale, without the second no section would
          // be revealed by scrolling.
          seen.onScroll(event);
          reveal.onScroll(event);
        }}
        onLayout={(event) => {
          seen.onLayout(event);
          reveal.onLayout(event);
        }}
        onContentSizeChange={reveal.onContentSizeChange}
      >
        {SaleHomePageData.slice(0, revealed).map((section) => (
          <View key={section} onLayout={onSectionLayout(section)}>
            <SectionBoundary>{sections[section]}</SectionBoundary>
          </View>
        ))}
        {revealed < SaleHomePageData.length && (
          <ActivityIndicator accessibilityLabel="Loading" color={palette.primaryText} style={styles.loader} />
        )}
      </Feed>
    </View>
  );
}
