import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createStore } from '#/app/store';
import type { ProductSummary } from '#/features/listing/types';
import { InApp } from '#/ui/testing';
import { fetchShopTheLookSuccess } from '../pdpSlice';
import { ShopTheLookModal } from './ShopTheLookModal';

const piece = (id: number) =>
  ({
    id,
    shopify_product_id: id,
    title: `Piece ${id}`,
    selling_price: 900,
    images: [],
    variants: [],
  }) as never;
const [trousers, glasses, sandals] = [1, 2, 3].map(piece) as ProductSummary[];

const onRequestAddToCart = jest.fn();
function open(exact?: ProductSummary[], pairs?: ProductSummary[]) {
  const store = createStore();
  const arrive = (shop_the_look: ProductSummary[], similar_shop_the_look_products: ProductSummary[]) =>
    store.dispatch(
      fetchShopTheLookSuccess({ productId: 9, data: { shop_the_look, similar_shop_the_look_products } }),
    );
  if (exact && pairs) arrive(exact, pairs);
  render(
    <InApp store={store}>
      <ShopTheLookModal isOpen onClose={jest.fn()} productId={9} onRequestAddToCart={onRequestAddToCart} />
    </InApp>,
  );
  return arrive;
}
const shown = () => ({
  tabs: screen.queryAllByRole('tab').length,
  pieces: screen.queryAllByText(/^Piece/).map((title) => title.props.children),
  exact: screen.queryAllByText('EXACT MATCH').length,
});

test.each([
  ['both kinds', [trousers, glasses], [sandals], { tabs: 2, pieces: ['Piece 1', 'Piece 2'], exact: 2 }],
  ['only the look itself', [trousers], [], { tabs: 0, pieces: ['Piece 1'], exact: 1 }],
  ['only what goes with it', [], [sandals], { tabs: 0, pieces: ['Piece 3'], exact: 0 }],
  ['nothing', undefined, undefined, { tabs: 0, pieces: [], exact: 0 }],
])('a look with %s', (_, exact, pairs, expected) => {
  open(exact, pairs);
  expect(shown()).toEqual(expected);
});

test('matching products have their own tab; a look that loads late opens on the exact products', () => {
  const arrive = open([trousers], [sandals]);
  fireEvent.press(screen.getByRole('tab', { name: 'PAIR IT WITH' }));
  expect(shown()).toMatchObject({ pieces: ['Piece 3'], exact: 0 });
  fireEvent.press(screen.getByRole('button', { name: 'Add to bag' }));
  expect(onRequestAddToCart).toHaveBeenCalledWith(sandals);

  act(() => {
    arrive([], [sandals]);
  });
  act(() => {
    arrive([glasses], [sandals]);
  });
  expect(shown()).toMatchObject({ pieces: ['Piece 2'], exact: 1 });
});
