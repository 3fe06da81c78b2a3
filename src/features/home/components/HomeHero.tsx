import { memo, useMemo } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { SectionFailed } from '#/ui';
import { HeroCarousel } from '#/ui/organisms/HeroCarousel/HeroCarousel';
import { HomeHeroStyles } from './HomeHeroStyles';
import { TopBand } from './TopBand';

type HomeHeroProps = {
  autoPlay: boolean;
  isInViewport: boolean;
  /** The tiles are being asked for once more. */
  isLoading: boolean;
  onRetry: () => void;
};

/** The carousel that the home tab opens with. Where it did not come, its search and delivery promise are still there. */
export const HomeHero = memo(function HomeHero({
  autoPlay,
  isInViewport,
  isLoading,
  onRetry,
}: HomeHeroProps) {
  const palette = usePalette();
  const styles = HomeHeroStyles(palette);
  const tiles = useAppSelector((state) => state.home.heroCarouselData);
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
