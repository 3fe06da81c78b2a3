import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { InApp } from '#/ui/testing';
import { PriceView, type PriceViewProps } from './PriceView';

/** The rendered text, with struck-through prices between dashes. */
const shown = () =>
  screen
    .queryAllByText(/./)
    .map(({ props }) =>
      StyleSheet.flatten(props.style).textDecorationLine === 'line-through'
        ? `-${props.children}-`
        : props.children,
    )
    .join(' ');

test.each<[string, PriceViewProps]>([
  ['-₹1299- ₹899', { productPrice: 1299, discountedPrice: 899 }],
  ['₹899', { productPrice: 899, discountedPrice: 899 }],
  ['₹899', { productPrice: 0, discountedPrice: 899 }],
  ['₹1299', { productPrice: 1299 }],
  ['₹1299', { productPrice: 1299, discountedPrice: 0 }],
  ['-₹1299- ₹389.7', { productPrice: 1299, discountedPrice: 389.7 }],
  ['-₹1299- ₹433.33', { productPrice: 1299, discountedPrice: 433.33333 }],
  ['-₹1299- FREE', { productPrice: 1299, discountedPrice: 899, showFreePrice: true }],
  ['-₹899- FREE', { discountedPrice: 899, showFreePrice: true }],
  ['-₹899- FREE', { productPrice: 899, discountedPrice: 899, showFreePrice: true }],
  ['', {}],
])('renders "%s"', (text, props) => {
  render(<PriceView {...props} />, { wrapper: InApp });
  expect(shown()).toBe(text);
});
