/*
 * Shows `BannerCard` as picture, video and category tile. No viewport is tracked here: the
 * examples state by flags whether a card is in view, and `two` sets a pair side by side for
 * comparison. The shared constants hold what several cards need, and an example overrides them by
 * spreading its own props later.
 */
import { View } from 'react-native';
import { s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';
import { BannerCard, type BannerCardProps } from '#/ui/atoms/BannerCard/BannerCard';
import { media, products } from '../goods';
import type { Example } from '../types';

/**
 * Two separate flags, one for the card and one for its video. The tap-to-pause example sets only
 * the first to false and keeps the second true.
 */
const inView = { isInViewport: true, isVideoInViewport: true };
const film = {
  ...inView,
  mediaType: 'video',
  url: media('scene/it-ferry.mp4'),
  thumbnailUrl: media('scene/it-ferry.webp'),
};
/**
 * Two halves of 176 and the gap of 8 make 360 before scaling.
 */
const half = { width: s(176), height: vs(300) };
/**
 * Five hours from when the module loads, 18,000,000 ms. Taken once, so that rendering again does
 * not push the end of the countdown back.
 */
const soon = Date.now() + 5 * 3600_000;
const noop = () => {};

/**
 * Returns a component rather than an element, since `Show` is rendered as one. Each card's own
 * props come after `half` and may change its size.
 */
const two = (left: BannerCardProps, right: BannerCardProps) => () => (
  <View style={{ flexDirection: 'row', gap: s(8) }}>
    <BannerCard {...half} {...left} />
    <BannerCard {...half} {...right} />
  </View>
);

export const title = 'BannerCard';
/**
 * Order matters where `film` is spread: the failing example replaces its `url` afterwards but
 * keeps the thumbnail, while the ended one replaces both.
 */
export const examples: Example[] = [
  {
    name: 'A picture with title, call to action and countdown',
    Show: () => (
      <BannerCard
        {...inView}
        url={media('scene/it-studio.webp')}
        height={vs(420)}
        needOverlay
        needTopOverlay
        showTimer
        timerEndDate={soon}
        timerPosition="topRight"
        title="A quiet studio"
        buttonTitle="View All"
        onPress={noop}
      />
    ),
  },
  {
    name: 'Video with sound and title; with tap to pause',
    Show: two(
      { ...film, allowAudioControls: true, autoRepeat: true, needOverlay: true, title: 'The ferry' },
      { ...film, allowVideoControls: true, isInViewport: false },
    ),
  },
  {
    name: 'Failed video with retry; ended video',
    Show: two(
      { ...film, url: '/media/scene/none.mp4', retry: true },
      { ...film, url: media('scene/it-goa.mp4'), thumbnailUrl: media('scene/it-goa.webp'), retry: true },
    ),
  },
  {
    name: 'Out of view; a product’s picture, a tap opens it',
    Show: two(
      { url: products[3].images[0], needOverlay: true, title: 'Not yet' },
      { ...inView, url: products[3].images[0], fromPDP: true, accessibilityLabel: products[3].title },
    ),
  },
  {
    name: 'A category',
    // The only card here as wide as the screen. Having no visible title, it carries an
    // `accessibilityLabel`.
    Show: () => (
      <BannerCard
        {...inView}
        url={products[40].images[1]}
        width={screenWidth}
        height={vs(160)}
        needOverlay
        showTimer
        timerEndDate={soon}
        timerPosition="centreCategories"
        onPress={noop}
        accessibilityLabel="Layers"
      />
    ),
  },
];
