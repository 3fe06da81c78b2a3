/*
 * Shows `HeroCarousel` in the roles it has on the home page, the sale page, a product page and in
 * reviews. `Tiles` fetches its slides, while `Product` and `Reviews` build theirs from the
 * catalogue. `Tiles` and `Product` also dispatch requests that fill the store, whose results are
 * not read here. Their own props are spread last, so that each example can change the defaults.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useAppDispatch } from '#/core/store';
import { s, vs } from '#/core/theme';
import { fetchHeroCarouselData } from '#/features/home/homeApi';
import type { PromoTile } from '#/features/home/types';
import { fetchProductDetails, fetchShopTheLook } from '#/features/product/pdpSlice';
import { fetchTopSearches } from '#/features/search/searchSlice';
import { Text } from '#/ui/atoms/Text/Text';
import { HeroCarousel, type HeroCarouselProps } from '#/ui/organisms/HeroCarousel/HeroCarousel';
import { media, products } from '../goods';
import type { Example } from '../types';

const promo = ['<b>Free delivery</b> everywhere, even up the hill', '15 days to change your mind'];

function Tiles(props: Omit<HeroCarouselProps, 'carouselData'>) {
  const dispatch = useAppDispatch();
  // Empty until the request ends, so the carousel first renders without slides.
  const [tiles, setTiles] = useState<PromoTile[]>([]);
  // `dispatch` is stable, so both requests go out once per mount.
  useEffect(() => {
    dispatch(fetchTopSearches({ topSearchedKeys: ['white shirt', 'cargo', 'linen'] }));
    fetchHeroCarouselData().then(setTiles);
  }, [dispatch]);
  return <HeroCarousel carouselData={tiles} widget="HeroCarousel" isInViewport autoPlay {...props} />;
}

const Home = () => (
  <Tiles
    isHomeCarousal
    showViewAllButton
    needOverlay
    timerPosition="centre"
    socialBannerProps={{ data: promo }}
  />
);

/**
 * Gives a height of its own, which the home variant leaves to the carousel.
 */
const Sale = () => <Tiles isSalePage showViewAllButton needOverlay timerPosition="centre" height={vs(250)} />;

/**
 * Takes the first match. The catalogue must contain this id, since `shirt.images` is read as soon
 * as the module loads.
 */
const [shirt] = products.filter(({ shopify_product_id }) => shopify_product_id === 7189062);
const film = {
  id: 'film',
  media_type: 'video',
  media_url: media('scene/it-ferry.mp4'),
  thumbnail_url: media('scene/it-ferry.webp'),
};
/**
 * The film is added last and then sorted to the front: it counts 1 and each picture 0, so the
 * comparison is negative when `a` is the film. Pictures compare as equal and keep their order,
 * because the sort is stable.
 */
const pictures = [
  ...shirt.images.map((media_url, id) => ({ id, media_type: 'image', media_url })),
  film,
].sort((a, b) => Number(b === film) - Number(a === film));
/**
 * Its last value is much longer than the rest, which shows how the spotlight copes with wrapping.
 */
const spotlight = [
  { key: 'Fit', value: 'Relaxed Fit' },
  { key: 'Collar', value: 'Cuban Collar' },
  { key: 'Color', value: 'Off-White' },
  { key: 'Size', value: 'The model is 6 feet 1 inch tall and wears a size M' },
];

/**
 * `productSpotlightIndex` counts from 0, so 1 is the second slide, after the film.
 */
function Product(props: Partial<HeroCarouselProps>) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(fetchProductDetails({ productId: shirt.shopify_product_id }));
    dispatch(fetchShopTheLook(shirt.shopify_product_id));
  }, [dispatch]);
  return (
    <HeroCarousel
      carouselData={pictures}
      height={vs(555)}
      fromPDP
      productId={shirt.shopify_product_id}
      isInViewport
      needOverlay
      allowVideoControls
      socialBannerProps={{ type: 'flip' }}
      productSpotlightData={spotlight}
      productSpotlightIndex={1}
      {...props}
    />
  );
}

/**
 * Twelve products, 10 to 21, with the first image of each. `initialIndex` 3 opens the fourth
 * slide, whose overlay speaks of shopper 4, as the index counts from 0.
 */
const Reviews = () => (
  <HeroCarousel
    carouselData={products.slice(10, 22).map(({ images }) => images[0])}
    height={vs(500)}
    initialIndex={3}
    fromReviews
    isInViewport
    hideProgressBar
    renderOverlay={(index) => (
      <View
        style={{
          position: 'absolute',
          bottom: 0,
          left: 0,
          right: 0,
          padding: s(16),
          backgroundColor: '#000A',
        }}
      >
        <Text style={{ color: '#FFF' }}>What shopper {index + 1} says</Text>
      </View>
    )}
  />
);

export const title = 'HeroCarousel';
export const examples: Example[] = [
  { name: 'Home', Show: Home },
  { name: 'Sale', Show: Sale },
  { name: 'A product, the spotlight on its second slide', Show: Product },
  {
    name: 'A product, opened at the spotlight, upright',
    // The same index as the spotlight's, so the carousel opens right on it.
    Show: () => <Product verticalScroll initialIndex={1} />,
  },
  { name: 'Photos of reviews', Show: Reviews },
];
