/*
 * Renders the capsule list on its own with a store filled through the real loading function.
 * FlatList's events are fired by hand, because nothing is laid out or scrolled here, and the test
 * reads back the list's data and the playing flag of each video.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { createStore } from '#/app/store';
import { recordedEvents } from '#/platform/analyticsRecord';
import { Film } from '#/ui/atoms/Film/Film';
import { inApp } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { handleFetchQueltoItCapsules } from '../capsuleActions';
import { Capsules } from './Capsules';

testBackend();

test('reveals two cards at each end of the list, plays the visible one and reports taps', async () => {
  const store = createStore();
  await handleFetchQueltoItCapsules(store.dispatch, { limit: 2 });
  // Without refetch this load adds to the first, so the store holds three capsules: one full page
  // of two and a remainder.
  await handleFetchQueltoItCapsules(store.dispatch, { limit: 1, includeId: 9001 });
  const [onCard, onProduct] = [jest.fn(), jest.fn()];
  render(
    <Capsules
      widget="QueltoIT"
      isInViewport
      onPressFromDiscover={onCard}
      onProductPressFromDiscover={onProduct}
    />,
    {
      wrapper: inApp(store),
    },
  );
  const list = screen.UNSAFE_getByType(FlatList);
  const playing = () => screen.UNSAFE_getAllByType(Film).map(({ props }) => props.playing);
  const keys = () => list.props.data.map(list.props.keyExtractor);
  expect(keys()).toHaveLength(2);
  // The neighbour already has a player but stays paused until it becomes the visible card.
  expect(playing()).toEqual([true, false]);

  fireEvent(list, 'endReached');
  // Counting distinct keys also proves that no two cards share one.
  expect(new Set(keys()).size).toBe(3);
  const card = { index: 1, isViewable: true, item: list.props.data[1] };
  fireEvent(list, 'viewableItemsChanged', { changed: [card], viewableItems: [card] });
  expect(playing().slice(0, 2)).toEqual([false, true]);

  fireEvent.press(screen.getByRole('button', { name: 'Monday, but sharper' }));
  fireEvent.press(screen.getByRole('button', { name: 'Window Seat Poplin Shirt in Sky' }));
  expect([onCard, onProduct].map((callback) => callback.mock.calls.length)).toEqual([1, 1]);
  expect(recordedEvents('select_promotion')[0].params.creative_name).toBe(
    'Discover_QueltoIT_Monday, but sharper',
  );
});
