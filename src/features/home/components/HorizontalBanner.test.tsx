import { fireEvent, render, screen } from '@testing-library/react-native';
import { navigate } from '#/core/navigation';
import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { InApp } from '#/ui/testing';
import type { PromoTile } from '../types';
import { HorizontalBanner } from './HorizontalBanner';

jest.mock('#/core/navigation', () => ({ ...jest.requireActual('#/core/navigation'), navigate: jest.fn() }));
beforeEach(forgetEvents);

test.each([
  ['shop-your-size-lucky-store', ['lucky_size_banner_press', 'view_promotion home_tap_lucky_size_banner']],
  ['styles-by-influencers-quelto-it', ['view_promotion home_tap_quelto_it_banner']],
  ['all-the-blues', []],
])('the banner "%s" opens its listing and logs its own events', (id, events) => {
  const banner: PromoTile = {
    id,
    position: 1,
    x_visibility: 'all',
    type: 'collection',
    value: '7',
    title: 'Pick a year',
    cta: 'Blues',
    media_type: 'image',
  };
  const film: PromoTile = { ...banner, id: 'film', title: 'A film', media_type: 'video' };
  render(<HorizontalBanner data={[film, banner]} />, { wrapper: InApp });
  expect(screen.getAllByRole('header')).toHaveLength(1);

  fireEvent.press(screen.getByRole('button', { name: 'Blues' }));
  const listing = { key: 'collection_id', value: '7', title: 'Blues', filters: {} };
  expect(navigate).toHaveBeenLastCalledWith('PLP', expect.objectContaining(listing));
  const counted = recordedEvents().map(({ name, params }) =>
    [name, params?.creative_name].filter(Boolean).join(' '),
  );
  expect(counted).toEqual(events);
});
