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
  const banner = (more: SocialBannerProps) => (
    <Provider store={store}>
      <SocialBanner {...props} {...more} />
    </Provider>
  );
  const { rerender, toJSON } = render(banner({}));
  return { store, toJSON, change: (more: SocialBannerProps) => rerender(banner(more)) };
}

it('shows one text after the other, the first at once', () => {
  jest.useFakeTimers();
  const data = ['One', 'Two', 'Three'];
  show({ data, flipTimer: 2000 });
  const shown = () => data.filter((text) => screen.queryByText(text));
  const seen = [shown()];
  for (let turn = 0; turn < 3; turn++) {
    act(() => jest.advanceTimersByTime(2000));
    seen.push(shown());
  }
  jest.useRealTimers();
  expect(seen).toEqual([['One'], ['Two'], ['Three'], ['One']]);
});

it('says of each product what belongs to it', async () => {
  const [shirt, trousers] = [7189062, 7183631];
  const { store, toJSON, change } = show({ productId: shirt });
  expect(toJSON()).toBeNull();
  const first = async (productId: number) => {
    await waitFor(() => expect(store.getState().pdp.socialStats[productId]).toBeTruthy());
    const [{ runs }] = readMarkup(store.getState().pdp.socialStats[productId]?.[0] ?? '');
    return runs.map(({ text }) => text).join('');
  };
  const ofShirt = await first(shirt);
  change({ productId: trousers });
  expect(toJSON()).toBeNull();
  const ofTrousers = await first(trousers);
  expect(ofTrousers).not.toBe(ofShirt);
  await screen.findByText(ofTrousers);
  change({ productId: shirt });
  screen.getByText(ofShirt);
  change({ productId: shirt, data: [] });
  expect(toJSON()).toBeNull();
});

it('gives a line that runs through its width and its time', () => {
  expect(crawlOf(['abc', 'de'], '#FFF')).toMatchObject({ width: 294, end: -98, duration: 5880 });
  expect(crawlOf([''], '#FFF').width).toBe(1);
});
