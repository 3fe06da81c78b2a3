/*
 * Shows ShopTheLookPreview over a product picture with several images and with one, then
 * AnimatedImage with a uri and without one. The pictures come from the shared sample products.
 */
import { View } from 'react-native';
import { s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';
import { AnimatedImage } from '#/ui/atoms/AnimatedImage/AnimatedImage';
import { Image } from '#/ui/atoms/Image/Image';
import { ShopTheLookPreview } from '#/ui/atoms/ShopTheLookPreview/ShopTheLookPreview';
import { products } from '../goods';
import type { Example } from '../types';

/**
 * Picks indexes 0, 40, 80 and so on; the sixth image is therefore product 200.
 */
const look = products.filter((_, index) => index % 40 === 0).map((product) => product.preview_image);

/**
 * autoHideMs is 600,000 ms, or ten minutes, which leaves time to look at the preview.
 */
const over = (images: string[]) => () => (
  <View>
    <Image uri={products[3].preview_image} width={screenWidth} height={vs(420)} resizeMode="cover" />
    <ShopTheLookPreview visible autoHideMs={600_000} title="IN THIS STYLE" images={images} />
  </View>
);

export const title = 'ShopTheLookPreview and AnimatedImage';
export const examples: Example[] = [
  { name: 'Four of six', Show: over(look.slice(0, 6)) },
  { name: 'One', Show: over(look.slice(0, 1)) },
  {
    name: 'AnimatedImage',
    Show: () => <AnimatedImage uri={look[1]} width={s(160)} height={vs(200)} resizeMode="cover" showLoader />,
  },
  {
    name: 'AnimatedImage, still loading',
    Show: () => <AnimatedImage width={s(160)} height={vs(100)} showLoader />,
  },
];
