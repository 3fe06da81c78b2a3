import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openApp } from '#/app/flowTesting';
import { type AppStore, createStore } from '#/app/store';
import { getRouteName, goBack, navigate, push } from '#/core/navigation';
import { listen } from '#/platform/speech';
import { skipDoubleTapGuard } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { fetchTopSearches } from '../searchSlice';

jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    PLPSearch: () => jest.requireActual('./PLPSearch').PLPSearch,
    SearchEntryPage: () => jest.requireActual('./SearchEntryPage').SearchEntryPage,
  }),
);
jest.mock('#/platform/speech', () => ({ canListen: () => true, listen: jest.fn() }));
jest.mock('#/core/permissions', () => ({ ensureVoicePermission: async () => true }));

const backend = testBackend();
let store: AppStore;
beforeEach(async () => {
  await AsyncStorage.clear();
  store = createStore();
  store.dispatch(
    fetchTopSearches({
      topSearchedKeys: ['jeans', 'linen shirt'],
      searchProductTypeMapping: { jeans: 'Jeans' },
      searchRedirectionMapping: { new: { key: 'feature', value: 'wtw' } },
    }),
  );
  await openApp(store);
  await step(() => push('SearchEntryPage'));
});

const step = (take: () => void) => act(async () => take());
const press = async (name: string) => {
  const button = await screen.findByRole('button', { name });
  await step(() => fireEvent.press(button));
};
const search = async (text: string) => {
  fireEvent.changeText(screen.getByLabelText('Search'), text);
  await step(() => fireEvent(screen.getByLabelText('Search'), 'submitEditing'));
};
const firstStyle = (query: Record<string, string>) => backend.world.catalogue.list(query)[0].title;

test('a mistyped query is corrected and becomes the first recent search', async () => {
  await search(' Linnen Shrit ');
  expect(await screen.findByText(firstStyle({ keyword: 'linen shirt' }))).toBeTruthy();
  expect(screen.getByText('No matching styles for linnen shrit')).toBeTruthy();
  expect(screen.getByText(/Showing results for linen shirt instead/)).toBeTruthy();
  expect(screen.getByLabelText('Search')).toHaveProp('value', 'Linnen shrit');

  await step(goBack);
  expect(screen.getByLabelText('Search')).toHaveProp('value', '');
  expect(screen.getByRole('header', { name: 'Recent Searches' })).toBeTruthy();
  expect(screen.getByRole('button', { name: 'linnen shrit' })).toBeTruthy();
});

test('a search without results suggests other searches', async () => {
  await search('sherwani');
  expect(await screen.findByText(/Try a new keyword/)).toBeTruthy();
  await press('jeans');
  expect(await screen.findByText(firstStyle({ product_type: 'Jeans' }))).toBeTruthy();
  // A top search is not added to the recent searches.
  await step(goBack);
  expect(screen.queryByRole('button', { name: 'sherwani' })).toBeTruthy();
  expect(screen.getAllByRole('button', { name: 'jeans' })).toHaveLength(1);
});

test('"new" opens the new arrivals, and is remembered', async () => {
  await search('new');
  await waitFor(() => expect(getRouteName()).toBe('WTW'));
  await step(() => navigate('SearchEntryPage'));
  await press('new');
  await waitFor(() => expect(getRouteName()).toBe('WTW'));
});

test('results in two tabs keep their products and their words', async () => {
  await search('polo');
  const polo = firstStyle({ keyword: 'polo' });
  expect(await screen.findByText(polo)).toBeTruthy();
  await step(() => navigate('ShopStack', { screen: 'SearchEntryPage' }));
  await search('corduroy');
  expect(await screen.findByText(firstStyle({ keyword: 'corduroy' }))).toBeTruthy();
  await step(() => navigate('HomeStack'));
  expect(screen.getByText(polo)).toBeTruthy();
  expect(screen.getByLabelText('Search')).toHaveProp('value', 'Polo');
});

test('each section that fails to load has its own retry', async () => {
  await step(goBack);
  backend.fail('/main/search/trending-products', 404);
  await step(() => push('SearchEntryPage'));
  expect(await screen.findByText('The trending styles could not be loaded.')).toBeTruthy();
  expect(screen.getByRole('button', { name: 'linen shirt' })).toBeTruthy();
  backend.heal();
  await press('Try again');
  expect(await screen.findByText(firstStyle({}))).toBeTruthy();
});

describe('by voice', () => {
  const speechCallbacks = () => jest.mocked(listen).mock.calls.at(-1)?.[1];
  const say = (text: string) => {
    speechCallbacks()?.onText(text);
    speechCallbacks()?.onEnd(text);
  };
  const stop = jest.fn();
  beforeEach(() => {
    jest.mocked(listen).mockReturnValue(stop);
  });

  test('searches for the transcript', async () => {
    await press('Search by voice');
    expect(screen.getByText('Listening...')).toBeTruthy();
    await step(() => say('Polo'));
    expect(screen.getByLabelText('Search')).toHaveProp('value', 'Polo');
    await waitFor(() => expect(getRouteName()).toBe('PLPSearch'));
    const search = '/products/search?page=1&limit=100&voice_search=true&keyword=polo';
    await waitFor(() => expect(backend.asked.join()).toContain(search));
  });

  test('nothing opens after the shopper leaves or cancels', async () => {
    await press('Search by voice');
    skipDoubleTapGuard();
    await press('Stop listening');
    expect(stop).toHaveBeenCalledTimes(1);

    skipDoubleTapGuard();
    await press('Search by voice');
    jest.useFakeTimers();
    act(() => say('Polo'));
    act(goBack);
    await act(async () => jest.runOnlyPendingTimers());
    jest.useRealTimers();
    expect(getRouteName()).toBe('home');
  });
});
