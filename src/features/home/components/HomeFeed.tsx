import { type ReactNode, type RefObject, useCallback } from 'react';
import { View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { useAppDispatch, useAppSelector } from '#/core/store';
import { isIos, stringConstants } from '#/core/vocabulary';
import { useSale } from '#/features/sale/useSale';
import type { useSplashScreen } from '#/features/startup/useSplashScreen';
import { SectionBoundary, SectionFailed } from '#/ui';
import { useLastSeen } from '#/ui/hooks/useLastSeen';
import { Feed, type FeedHandle } from '#/ui/organisms/Feed/Feed';
import { getHomePageData, type HomeWidget } from '../homePage';
import { fetchHomeStaticBanners, selectFeaturedCategories } from '../homeSlice';
import { CategoryNav } from './CategoryNav';
import { HomeHero } from './HomeHero';
import { HorizontalBanner } from './HorizontalBanner';
import { NewAndPopular, NewAndPopularChips } from './NewAndPopular';
import { PreSaleBanner, useReloadAtSaleOpening } from './PreSaleBanner';

type HomeFeedProps = {
  feed: RefObject<FeedHandle | null>;
  start: ReturnType<typeof useSplashScreen>;
};

/** The home tab's sections. The last section's chips are sticky. */
export function HomeFeed({ feed, start }: HomeFeedProps) {
  const dispatch = useAppDispatch();
  const isPlusStore = useAppSelector((state) => state.global.isPlusStore);
  const categories = useAppSelector(selectFeaturedCategories);
  const banners = useAppSelector((state) => state.home.homeStaticBanners.bottom);
  const haveBannersFailed = useAppSelector((state) => state.home.hasStaticBannersFailed);
  const widgets = getHomePageData(useSale().isPreSale, isPlusStore).map(({ widget }) => widget);
  const { lastSeen, placeOf, onSectionLayout, ...view } = useLastSeen(widgets);
  useReloadAtSaleOpening();

  const isHeroFar =
    lastSeen === 'HorizontalBannerBottom' ||
    lastSeen === 'NewAndPopular' ||
    (isIos && lastSeen === 'NewAndPopularChips');

  const place = useLatest(placeOf);
  /** Scrolls to the start of the rail, just below the chips. Measured heights are rounded, hence the extra 4 points. */
  const showRailFromTop = useCallback(() => {
    const { top, isPassed } = place.current('NewAndPopularChips');
    if (isPassed) feed.current?.scrollToOffset({ offset: top + 4, animated: false });
  }, [place, feed]);

  const { fetchFeaturedCategory } = start;
  const refetchCategories = useCallback(
    () => fetchFeaturedCategory(isPlusStore),
    [fetchFeaturedCategory, isPlusStore],
  );

  const sections: Record<HomeWidget, ReactNode> = {
    HeroCarousel: (
      <HomeHero
        autoPlay={!start.isSplashVisible}
        isInViewport={!start.isSplashVisible && !isHeroFar}
        isLoading={start.isHomePageLoading}
        onRetry={start.fetchInitialData}
      />
    ),
    HorizontalBannerTop: null,
    PreSaleBanner: <PreSaleBanner />,
    CategoryNav: (
      <CategoryNav
        widget="CategoryNav"
        data={categories}
        title={stringConstants.featuredCategories}
        timerPosition="centreCategories"
        isInViewport={lastSeen !== 'NewAndPopular'}
        isLoading={start.isFeaturedCategoriesLoading}
        handleRefetch={refetchCategories}
      />
    ),
    HorizontalBannerBottom:
      haveBannersFailed && !banners.length ? (
        <SectionFailed onRetry={() => dispatch(fetchHomeStaticBanners())} />
      ) : (
        <HorizontalBanner data={banners} />
      ),
    NewAndPopularChips: <NewAndPopularChips onChoose={showRailFromTop} />,
    NewAndPopular: (
      <NewAndPopular
        id="8"
        screenName={isPlusStore ? 'Plus_Home' : 'Home'}
        widget="NewAndPopular"
        isInViewport={lastSeen !== 'HeroCarousel'}
      />
    ),
  };

  return (
    <Feed ref={feed} stickyHeaderIndices={[widgets.indexOf('NewAndPopularChips')]} {...view}>
      {widgets.map((widget) => (
        <View key={widget} onLayout={onSectionLayout(widget)}>
          <SectionBoundary reload={start.fetchInitialData}>{sections[widget]}</SectionBoundary>
        </View>
      ))}
    </Feed>
  );
}
