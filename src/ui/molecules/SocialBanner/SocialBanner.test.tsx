/*
 * Covers the strip in both modes of use: texts passed in, and stats fetched for a product through
 * a real store and the test backend. `show` keeps one store across rerenders, so stats loaded for
 * one product are still there when the test returns to it. The marquee's arithmetic is checked
 * directly on `crawlOf`.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createStore } from '#/app/store';
import { readMarkup } from '#/ui/atoms/ServerText/markup';
import { testBackend } from '../../../../backend/testing';
import { crawlOf } from './crawl';
import { SocialBanner, type SocialBannerProps } from './SocialBanner';

testBackend();

function show(props: SocialBannerProps) {
  const store = createStore();
  // `more` is merged over the first props, not over those of the previous change, so each change
  // must repeat what it still needs.
  const banner = (more: SocialBannerProps) => (
    <Provider store={store}>
      <SocialBanner {...props} {...more} />
    </Provider>
  );
  const { rerender, toJSON } = render(banner({}));
  return { store, toJSON, change: (more: SocialBannerProps) => rerender(banner(more)) };
}

it('cycles through the texts, starting immediately', () => {
  jest.useFakeTimers();
  const data = ['One', 'Two', 'Three'];
  show({ data, flipTimer: 2000 });
  // Returns every text on screen, so the comparison also fails if two show at once.
  const shown = () => data.filter((text) => screen.queryByText(text));
  const seen = [shown()];
  for (let turn = 0; turn < 3; turn++) {
    act(() => jest.advanceTimersByTime(2000));
    seen.push(shown());
  }
  // Restored before the assertion, so that a failure cannot leave fake timers on for the next
  // test.
  jest.useRealTimers();
  expect(seen).toEqual([['One'], ['Two'], ['Three'], ['One']]);
});

it('shows the stats of the current product', async () => {
  const [shirt, trousers] = [7189062, 7183631];
  const { store, toJSON, change } = show({ productId: shirt });
  expect(toJSON()).toBeNull();
  const first = async (productId: number) => {
    await waitFor(() => expect(store.getState().pdp.socialStats[productId]).toBeTruthy());
    // The store holds HTML, while the screen shows plain text, so the runs are joined to get
    // something to search for.
    const [{ runs }] = readMarkup(store.getState().pdp.socialStats[productId]?.[0] ?? '');
    return runs.map(({ text }) => text).join('');
  };
  const ofShirt = await first(shirt);
  change({ productId: trousers });
  // The first product's stats must not linger while the second's load.
  expect(toJSON()).toBeNull();
  const ofTrousers = await first(trousers);
  expect(ofTrousers).not.toBe(ofShirt);
  await screen.findByText(ofTrousers);
  change({ productId: shirt });
  // No waiting here: the stats come straight from the store.
  screen.getByText(ofShirt);
  change({ productId: shirt, data: [] });
  expect(toJSON()).toBeNull();
});

it('computes the width and duration of the marquee', () => {
  // The separator has 37 characters, so the joined text has 3 + 37 + 2 = 42. At 7 per character
  // that gives 294, an end of -294 / 3 = -98 and a duration of 20 × 294 = 5880.
  expect(crawlOf(['abc', 'de'], '#FFF')).toMatchObject({ width: 294, end: -98, duration: 5880 });
  expect(crawlOf([''], '#FFF').width).toBe(1);
});
