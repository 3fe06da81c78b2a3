import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { setShowAppUpdateScreen, setShowNotificationNudge, setUserId } from '#/core/globalSlice';
import { fetchCartItemSuccess } from '#/features/cart/cartSlice';
import { setSaleNotifyToastVisible } from '#/features/sale/SaleHomeSlice';
import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { loggedLines } from '#/platform/crashLog';
import { Root } from './Root';
import { createStore } from './store';

const mockHome = jest.fn();
jest.mock('./navigation/screens', () => {
  const { TabBar } = jest.requireActual('./navigation/TabBar');
  const screens: Record<string, unknown> = { TabBar, Home: () => mockHome() };
  return { screens: new Proxy({}, { get: (_, name: string) => () => screens[name] ?? (() => null) }) };
});

let store: ReturnType<typeof createStore>;

beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation();
  mockHome.mockImplementation(() => <Text>The shop</Text>);
  forgetEvents();
  store = createStore();
  render(
    <Provider store={store}>
      <Root />
    </Provider>,
  );
  await screen.findByText('The shop');
});

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('an error in drawing has a way back, and the bag is still full', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  act(() => {
    store.dispatch(setUserId('7'));
    store.dispatch(fetchCartItemSuccess({ data: { items: [{ quantity: 3 } as never] } }));
  });
  mockHome.mockImplementation(() => {
    throw new Error('no tiles');
  });
  screen.rerender(
    <Provider store={store}>
      <Root key="drawn anew" />
    </Provider>,
  );
  await screen.findByText('Oops! Something went wrong');
  expect(screen.queryByRole('tab')).toBeNull();
  expect(recordedEvents('app_exception_fallback')).toHaveLength(1);
  expect(loggedLines().at(-1)).toMatch(/^Error==> no tiles === /);

  press('Try again');
  await waitFor(() => expect(recordedEvents('app_exception_fallback')).toHaveLength(2));

  mockHome.mockImplementation(() => <Text>The shop</Text>);
  press('Try again');
  await screen.findByText('The shop');
  expect(store.getState()).toMatchObject({ global: { userId: '7' }, cart: { quantity: 3 } });
});

test('an update can be put off unless the shop insists', () => {
  const askFor = (isHardUpdate: boolean) =>
    act(() => store.dispatch(setShowAppUpdateScreen({ showAppUpdateScreen: true, isHardUpdate })));
  askFor(false);
  press('Skip');
  expect(screen.queryByText('Time for a Style Refresh')).toBeNull();
  askFor(true);
  screen.getByText('Time for a Style Refresh');
  expect(screen.queryByText('Skip')).toBeNull();
});

test('who is asked for notifications can decline', () => {
  act(() => store.dispatch(setShowNotificationNudge(true)));
  press('Not now');
  expect(screen.queryByText('Turn on Notifications')).toBeNull();
  expect(recordedEvents('notification_nudge_tap_not_now')).toHaveLength(1);
});

test('the note about the sale goes by itself', () => {
  jest.useFakeTimers();
  act(() => store.dispatch(setSaleNotifyToastVisible(true)));
  screen.getByText('We will notify you when the sale starts');
  act(() => jest.advanceTimersByTime(5000));
  expect(screen.queryByText('We will notify you when the sale starts')).toBeNull();
  jest.useRealTimers();
});
