/*
 * Covers a range of price combinations for PriceView: both prices, equal ones, one of them left
 * out, a fraction, free, and styling variants. The show helper closes over one set of props and
 * returns the component that an Example expects.
 */
import { View } from 'react-native';
import { s } from '#/core/theme';
import { PriceView, type PriceViewProps } from '#/ui/atoms/PriceView/PriceView';
import type { Example } from '../types';

/**
 * The props object is created once, at module load, and each render passes the same values.
 */
const show = (props: PriceViewProps) => () => (
  <View style={{ paddingHorizontal: s(16) }}>
    <PriceView {...props} />
  </View>
);

export const title = 'PriceView';
export const examples: Example[] = [
  { name: 'Reduced', Show: show({ productPrice: 1299, discountedPrice: 899 }) },
  { name: 'The same price twice', Show: show({ productPrice: 899, discountedPrice: 899 }) },
  { name: 'No list price', Show: show({ discountedPrice: 899 }) },
  { name: 'No price to pay', Show: show({ productPrice: 1299 }) },
  { name: 'A part of a rupee', Show: show({ productPrice: 1299, discountedPrice: 389.7 }) },
  {
    name: 'Free',
    Show: show({ productPrice: 1299, discountedPrice: 899, showFreePrice: true }),
  },
  {
    name: 'On a video',
    ground: 'black',
    Show: show({ productPrice: 1299, discountedPrice: 899, showWhiteTheme: true }),
  },
  {
    name: 'As product cards show it',
    Show: show({
      productPrice: 1299,
      discountedPrice: 899,
      textVariant: 'textLight12',
      discountTextVariant: 'textLight12',
    }),
  },
];
