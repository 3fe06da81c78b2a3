import { memo, useMemo } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { SectionFailed } from '#/ui';
import { HeroCarousel } from '#/ui/organisms/HeroCarousel/HeroCarousel';
import { selectHeroTiles } from '../homeSlice';
import { HomeHeroStyles } from './HomeHeroStyles';
import { TopBand } from './TopBand';

type HomeHeroProps = {
  autoPlay: boolean;
  isInViewport: boolean;
  /** A retry is in progress. */
  isLoading: boolean;
  onRetry: () => void;
};

/** The home carousel. If it fails to load, the search bar and the delivery promise still render. */
export const HomeHero = memo(function HomeHero({
  autoPlay,
  isInViewport,
  isLoading,
  onRetry,
}: HomeHeroProps) {
  const palette = usePalette();
  const styles = HomeHeroStyles(palette);
  const tiles = useAppSelector(selectHeroTiles);
  const bar = useAppSelector((state) => state.home.messageBarData);
  const ticker = useMemo(() => ({ type: bar?.type, data: bar?.promo ?? [] }), [bar]);

  if (tiles.length) {
    return (
      <HeroCarousel
        widget="HeroCarousel"
        carouselData={tiles}
        topBand={<TopBand />}
        showViewAllButton
        needOverlay
        isHomeCarousal
        autoPlay={autoPlay}
        isInViewport={isInViewport}
        socialBannerProps={ticker}
        timerPosition="centre"
      />
    );
  }
  return (
    <View style={styles.missing}>
      <TopBand />
      {isLoading ? (
        <ActivityIndicator accessibilityLabel="Loading" color={palette.white} />
      ) : (
        <SectionFailed color={palette.white} onRetry={onRetry} />
      )}
    </View>
  );
});
