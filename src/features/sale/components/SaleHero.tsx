/*
 * Shows the sale's hero carousel, a shimmer while its tiles load, or a notice with a retry. It
 * does not request the tiles by itself; only the retry does.
 */
import { useAppDispatch, useAppSelector } from '#/core/store';
import { vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';
import { HeroCarousel, SectionFailed, Shimmer } from '#/ui';
import { fetchSaleHeroCarouselData, selectSaleHeroTiles } from '../SaleHomeSlice';

const height = vs(250);

export function SaleHero({ isInViewport }: { isInViewport: boolean }) {
  const dispatch = useAppDispatch();
  const tiles = useAppSelector(selectSaleHeroTiles);
  const isLoading = useAppSelector((state) => state.SaleHome.isSaleHeroCarouselLoading);
  // Checked before the loading flag, so tiles already in the store stay visible during a reload or
  // after a failed one.
  if (tiles.length) {
    return (
      <HeroCarousel
        widget="HeroCarousel"
        carouselData={tiles}
        height={height}
        isSalePage
        showViewAllButton
        needOverlay
        autoPlay
        timerPosition="centre"
        isInViewport={isInViewport}
      />
    );
  }
  if (isLoading) return <Shimmer width={screenWidth} height={height} />;
  // Also reached when loading has ended without a tile for this shopper's membership, not just
  // after a failure.
  return <SectionFailed onRetry={() => dispatch(fetchSaleHeroCarouselData())} />;
}
