export type HomeWidget =
  | 'HeroCarousel'
  | 'HorizontalBannerTop'
  | 'PreSaleBanner'
  | 'CategoryNav'
  | 'HorizontalBannerBottom'
  | 'NewAndPopularChips'
  | 'NewAndPopular';

const ids: Record<HomeWidget, number> = {
  HeroCarousel: 1,
  CategoryNav: 2,
  HorizontalBannerTop: 3,
  HorizontalBannerBottom: 4,
  PreSaleBanner: 5,
  NewAndPopularChips: 7,
  NewAndPopular: 8,
};

/** The sections of the home tab, from top to bottom. */
export function getHomePageData(isPreSale: boolean, isPlusStore: boolean) {
  const preSale: HomeWidget[] = isPreSale ? ['PreSaleBanner'] : [];
  const widgets: HomeWidget[] = isPlusStore
    ? ['HeroCarousel', ...preSale, 'CategoryNav', 'NewAndPopularChips', 'NewAndPopular']
    : [
        'HeroCarousel',
        'HorizontalBannerTop',
        ...preSale,
        'CategoryNav',
        'HorizontalBannerBottom',
        'NewAndPopularChips',
        'NewAndPopular',
      ];
  return widgets.map((widget) => ({ id: ids[widget], widget }));
}
