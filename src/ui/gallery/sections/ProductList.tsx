/*
 * Lays out sample products with ProductList in grids of different column counts, at the end of a
 * list and in a horizontal strip. The grid helper sets screen to true; the horizontal example is
 * written out without it.
 */
import { s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';
import { ProductList, type ProductListProps } from '#/ui/organisms/ProductList/ProductList';
import { products } from '../goods';
import type { Example } from '../types';

type Props = Partial<ProductListProps<(typeof products)[number]>>;
/**
 * Two such cards leave 2 * s(2.5) of the screen width free.
 */
const half = { height: vs(282), width: screenWidth / 2 - s(2.5) };

/**
 * Takes every fiftieth product: indexes 0, 50, 100 and so on.
 */
const some = products.filter((_, index) => index % 50 === 0);

/**
 * data comes before the spread, so an example can pass a shorter list.
 */
const show = (props: Props) => () => <ProductList data={some} {...props} />;
const grid = (name: string, props: Props): Example => ({ name, screen: true, Show: show(props) });

export const title = 'ProductList';
export const examples: Example[] = [
  grid('Two in a row', { dimensions: half, showHeader: true, headerTitle: 'You may also like' }),
  grid('Three in a row', {
    numOfColumns: 3,
    dimensions: { height: vs(175), width: screenWidth / 3 - s(3) },
    showDetails: false,
    showWishlistIcon: false,
  }),
  grid('Mosaic', { numOfColumns: 9, dimensions: half }),
  grid('One in a row', { numOfColumns: 1, dimensions: { height: vs(580), width: screenWidth } }),
  grid('The end of the list', { data: some.slice(0, 3), showProductCount: { totalCount: 3 } }),
  grid('More to come', { data: some.slice(0, 2), showProductCount: { totalCount: 30 } }),
  {
    name: 'Horizontal',
    Show: () => (
      <ProductList
        data={some}
        horizontal
        dimensions={{ height: vs(180), width: s(130) }}
        showWishlistIcon={false}
        showAddToCartIcon
        showColors={false}
        getBadgeLabel={(_, index) => (index < 2 ? 'EXACT MATCH' : undefined)}
      />
    ),
  },
];
