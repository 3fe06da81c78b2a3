/*
 * Shows `Image` in its four fits and in the states around loading. One example asks for a path
 * named `never` to bring about a failure; another passes no `uri` at all, so it stays in its
 * loading state.
 */
import { View } from 'react-native';
import { s, vs } from '#/core/theme';
import { Image } from '#/ui/atoms/Image/Image';
import { media, products } from '../goods';
import type { Example } from '../types';

/**
 * Shared by the failed and the loading example, so that the two can be compared at the same size.
 */
const size = { width: s(150), height: vs(180) };

export const title = 'Image';
export const examples: Example[] = [
  {
    name: 'Contain, cover, stretch, center',
    // `as const` keeps the names literal, as `resizeMode` needs. Four boxes of 84 and three gaps
    // of 8 make 360 before scaling, the width of the wide scene below.
    Show: () => (
      <View style={{ flexDirection: 'row', gap: s(8) }}>
        {(['contain', 'cover', 'stretch', 'center'] as const).map((fit) => (
          <Image
            key={fit}
            uri={products[0].preview_image}
            width={s(84)}
            height={vs(84)}
            resizeMode={fit}
            accessibilityLabel={products[0].title}
          />
        ))}
      </View>
    ),
  },
  { name: 'Failed to load', Show: () => <Image uri="/media/never" {...size} showLoader /> },
  { name: 'Loading, with spinner', Show: () => <Image {...size} showLoader /> },
  {
    name: 'A wide scene',
    // `cover` fills the box and cuts off what does not fit its proportions.
    Show: () => (
      <Image uri={media('scene/hero-sale.webp')} width={s(360)} height={vs(200)} resizeMode="cover" />
    ),
  },
];
