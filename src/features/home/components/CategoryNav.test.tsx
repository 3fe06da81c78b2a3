import { fireEvent, render, screen } from '@testing-library/react-native';
import { navigate } from '#/core/navigation';
import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { InApp } from '#/ui/testing';
import type { PromoTile } from '../types';
import { CategoryNav } from './CategoryNav';

jest.mock('#/core/navigation', () => ({ ...jest.requireActual('#/core/navigation'), navigate: jest.fn() }));
beforeEach(forgetEvents);

const tile = (id: number, fields: Partial<PromoTile> = {}): PromoTile => ({
  id,
  position: id,
  x_visibility: 'all',
  type: 'product_type',
  value: `Type ${id}`,
  name: `Tile ${id}`,
  media_type: 'image',
  ...fields,
});

test.each([
  ['home tab', false, 'Home'],
  ["sale's page", true, 'Sale'],
])('a tile of the %s opens its listing, and a sale tile opens the sale', (_, isSalePage, page) => {
  const data = [
    tile(1),
    tile(2, { is_sale_banner: true, name: '' }),
    ...Array.from({ length: 13 }, (_, i) => tile(i + 3)),
  ];
  render(<CategoryNav widget="Tiles" title="Tiles" data={data} isSalePage={isSalePage} />, {
    wrapper: InApp,
  });
  expect(screen.getAllByRole('button')).toHaveLength(12);

  fireEvent.press(screen.getByRole('button', { name: 'Tile 1' }));
  const listing = { category: 'product_type', value: 'Type 1', title: 'Tile 1', fromSale: isSalePage };
  expect(navigate).toHaveBeenLastCalledWith('PLP', expect.objectContaining(listing));
  fireEvent.press(screen.getByRole('button', { name: 'Type 2' }));
  expect(navigate).toHaveBeenLastCalledWith('SaleHome');

  const chosen = recordedEvents('select_promotion').map(({ params }) => params.creative_name);
  expect(chosen).toEqual([`${page}_Tiles_Tile 1`, `${page}_Tiles_Type 2`]);
});
