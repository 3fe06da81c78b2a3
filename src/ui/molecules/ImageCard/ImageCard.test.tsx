import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from '#/ui/atoms/Image/Image';
import { InApp } from '#/ui/testing';
import { ImageCard, type ImageCardProps } from './ImageCard';
import { ImageCardCarousel, type ImageCardCarouselProps } from './ImageCardCarousel';

const url = 'https://pictures.example/shirt.webp';
const shirt = { url, height: 282, width: 176, isInViewport: true, accessibilityLabel: 'Shirt' };
const sale = { showTimer: true, timerEndDate: Date.now() + 3_600_000, showEnds: true };

const pictures = () => screen.UNSAFE_queryAllByType(Image).length;
const pill = () =>
  ['Ends In', 'NEW'].filter((text) => screen.queryByText(text, { includeHiddenElements: true })).join();

it.each<[string, ImageCardProps, number, string]>([
  ['a picture', {}, 1, ''],
  ['no picture out of view', { isInViewport: false }, 0, ''],
  ['no picture without a height', { height: undefined }, 0, ''],
  ['a countdown', sale, 1, 'Ends In'],
  ['tags alone', { showTagsOnly: true, tags: ['NEW'] }, 1, 'NEW'],
  [
    'tags for the countdown, out of view',
    { ...sale, showTagsOnly: true, tags: ['NEW'], isInViewport: false },
    0,
    'NEW',
  ],
  ['no countdown to an unknown time', { ...sale, timerEndDate: undefined }, 1, ''],
])('shows %s', (_, props, count, text) => {
  render(<ImageCard {...shirt} {...props} />, { wrapper: InApp });
  expect([pictures(), pill()]).toEqual([count, text]);
});

it.each<[string, ImageCardCarouselProps, number]>([
  ['all pictures, each to be tapped', { showCarousel: true, images_url: [url, url] }, 2],
  ['a locked one, which opens nothing', { showLock: true }, 0],
  ['the one picture where there are no others', { showCarousel: true }, 0],
])('pages through %s', (_, props, buttons) => {
  const onPress = jest.fn();
  render(<ImageCardCarousel {...shirt} {...props} onPress={onPress} />, { wrapper: InApp });
  for (const button of screen.queryAllByRole('button')) fireEvent.press(button);
  expect([onPress.mock.calls.length, pictures()]).toEqual([buttons, buttons || 1]);
});
