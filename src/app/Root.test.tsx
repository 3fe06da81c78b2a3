import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { BackHandler, DeviceEventEmitter, Text } from 'react-native';
import { setShowAppUpdateScreen, setShowNotificationNudge, setUserId } from '#/core/globalSlice';
import { dispatchAndWait } from '#/core/store';
import { fetchCartItem, fetchCartItemSuccess } from '#/features/cart/cartSlice';
import { setSaleNotifyToastVisible } from '#/features/sale/SaleHomeSlice';
import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { loggedLines } from '#/platform/crashLog';
import { InApp } from '#/ui/testing';
import { Root } from './Root';
import { type AppStore, createStore } from './store';

const mockHome = jest.fn();
jest.mock('./navigation/screens', () => {
  const Home = () => mockHome();
  return jest.requireActual('./navigation/testing').onlyScreens({ Home: () => Home });
});

let store: AppStore;

beforeEach(async () => {
  mockHome.mockImplementation(() => <Text>The shop</Text>);
  forgetEvents();
  store = createStore();
  render(
    <InApp store={store}>
      <Root />
    </InApp>,
  );
  await screen.findByText('The shop');
});

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('the app recovers from a render error and keeps the bag', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  // Lets the start-up count of the guest bag finish first.
  await act(() => dispatchAndWait(store.dispatch, fetchCartItem({ jwtToken: '' })));
  act(() => {
    store.dispatch(setUserId('7'));
    store.dispatch(fetchCartItemSuccess({ data: { items: [{ quantity: 3 } as never] } }));
  });
  mockHome.mockImplementation(() => {
    throw new Error('no tiles');
  });
  screen.rerender(
    <InApp store={store}>
      <Root key="drawn anew" />
    </InApp>,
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

test('an update can be postponed unless it is forced', () => {
  const askFor = (isHardUpdate: boolean) =>
    act(() => store.dispatch(setShowAppUpdateScreen({ showAppUpdateScreen: true, isHardUpdate })));
  askFor(false);
  press('Skip');
  expect(screen.queryByText('Time for a Style Refresh')).toBeNull();
  askFor(true);
  screen.getByText('Time for a Style Refresh');
  expect(screen.queryByText('Skip')).toBeNull();
});

test('the notification prompt can be declined', () => {
  act(() => store.dispatch(setShowNotificationNudge(true)));
  press('Not now');
  expect(screen.queryByText('Turn on Notifications')).toBeNull();
  expect(recordedEvents('notification_nudge_tap_not_now')).toHaveLength(1);
});

test('the sale notice dismisses itself, or closes on Back', () => {
  jest.useFakeTimers();
  const leave = jest.spyOn(BackHandler, 'exitApp').mockImplementation(() => true);
  const pressBack = () => void DeviceEventEmitter.emit('hardwareBackPress');
  for (const end of [() => jest.advanceTimersByTime(5000), pressBack]) {
    act(() => store.dispatch(setSaleNotifyToastVisible(true)));
    screen.getByText('We will notify you when the sale starts');
    act(end);
    expect(screen.queryByText('We will notify you when the sale starts')).toBeNull();
  }
  expect(leave).not.toHaveBeenCalled();
  act(pressBack);
  expect(leave).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
