/*
 * Puts ImageCard and ImageCardCarousel on display with sample products, two cards side by side in
 * each example but the last, which is a single banner as wide as the screen. Each Show renders
 * fixed props, and no state is kept here. The three products and the end of the countdown are
 * picked when the module loads, so the examples share them.
 */
import { View } from 'react-native';
import { s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';
import { DateType } from '#/features/home/types';
import { ImageCard } from '#/ui/molecules/ImageCard/ImageCard';
import { ImageCardCarousel } from '#/ui/molecules/ImageCard/ImageCardCarousel';
import { media, products } from '../goods';
import type { Example } from '../types';

const size = { width: s(170), height: vs(260) };
/**
 * Five hours, or 18,000,000 ms, after the module loads rather than after the example opens, so a
 * remount continues the same countdown.
 */
const soon = Date.now() + 5 * 3600_000;
const row = { flexDirection: 'row', gap: s(8), paddingHorizontal: s(6) } as const;
const noop = () => {};
/**
 * The gaps skip entries by position: these are products 0, 3 and 5, so the order of the list
 * decides which pictures appear.
 */
const [shirt, , , jacket, , trousers] = products;

export const title = 'ImageCard';
export const examples: Example[] = [
  {
    name: 'Countdown and quick delivery; tags alone',
    Show: () => (
      <View style={row}>
        <ImageCard
          {...size}
          url={shirt.preview_image}
          accessibilityLabel={shirt.title}
          isInViewport
          onPress={noop}
          showTimer
          timerEndDate={soon}
          timerProps={{ dateType: DateType.END_DATE }}
          showQCLogo
        />
        <ImageCard
          {...size}
          url={jacket.preview_image}
          accessibilityLabel={jacket.title}
          isInViewport
          onPress={noop}
          showTagsOnly
          tags={['BUY 2 GET 10% OFF']}
        />
      </View>
    ),
  },
  {
    name: 'Out of view; without a picture',
    // The first card leaves isInViewport unset and the second passes no url.
    Show: () => (
      <View style={row}>
        <ImageCard {...size} url={shirt.preview_image} showTagsOnly tags={['NEW']} />
        <ImageCard {...size} isInViewport showLoader />
      </View>
    ),
  },
  {
    name: 'Locked; all pictures to page through',
    Show: () => (
      <View style={row}>
        <ImageCardCarousel {...size} url={trousers.preview_image} isInViewport showLock />
        <ImageCardCarousel
          {...size}
          images_url={jacket.images}
          accessibilityLabel={jacket.title}
          isInViewport
          showCarousel
          onPress={noop}
        />
      </View>
    ),
  },
  {
    name: 'A banner',
    Show: () => (
      <ImageCard
        url={media('scene/banner-lucky.webp')}
        width={screenWidth}
        height={vs(120)}
        isInViewport
        accessibilityLabel="Shop your size"
        onPress={noop}
      />
    ),
  },
];
