/*
 * Draws ProductSpotlight over a product picture, with five key and value pairs as its data.
 */
import { View } from 'react-native';
import { vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';
import { Image } from '#/ui/atoms/Image/Image';
import { ProductSpotlight, type SpotlightEntry } from '#/ui/molecules/ProductSpotlight/ProductSpotlight';
import { products } from '../goods';
import type { Example } from '../types';

/**
 * The last value is much longer than the others, so the example includes a text that needs more
 * room.
 */
const entries = [
  { key: 'Fit', value: 'Relaxed Fit' },
  { key: 'Collar', value: 'Cuban Collar' },
  { key: 'Sleeve Length', value: 'Half Sleeve' },
  { key: 'Color', value: 'Off-White' },
  { key: 'Size', value: 'The model is 6 feet 1 inch tall and wears a size M' },
];

/**
 * The picture comes first because later siblings paint above earlier ones where they overlap.
 */
const over = (productSpotlightData: SpotlightEntry[]) => () => (
  <View>
    <Image uri={products[3].images[1]} width={screenWidth} height={vs(580)} resizeMode="cover" />
    <ProductSpotlight productSpotlightData={productSpotlightData} />
  </View>
);

export const title = 'ProductSpotlight';
export const examples: Example[] = [{ name: 'Five lines', Show: over(entries) }];
