import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { type AppStore, createStore } from '#/app/store';
import { setLocation, setUserId } from '#/core/globalSlice';
import { setQcStatus } from '#/features/delivery/clickPostSlice';
import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { fetchSizeInfo } from '../pdpSlice';
import { NotifyMe } from './NotifyMe';

const joggers = 7763313; // Only some stores have them, for quick delivery
const received = 'Request received! We’ll notify you as soon as this size is back in stock';

const backend = testBackend();
let store: AppStore;
beforeEach(() => {
  jest.spyOn(Alert, 'alert').mockImplementation();
  store = createStore();
  store.dispatch(setUserId('61'));
  store.dispatch(setLocation({ lat: 13.04, lon: 80.23 }));
});

const close = jest.fn();
async function open() {
  store.dispatch(fetchSizeInfo(joggers));
  render(
    <InApp store={store}>
      <NotifyMe
        productId={joggers}
        productName="Monday Bandh Joggers"
        productType="Joggers & Trackpants"
        setIsOpenNotifyMe={close}
      />
    </InApp>,
  );
  await screen.findAllByRole('radio');
}
const sizes = () => screen.getAllByRole('radio').map((each) => within(each).getByText(/\w/).props.children);
const send = () => fireEvent.press(screen.getByRole('button', { name: 'Notify Me' }));

test('only unavailable sizes are offered', async () => {
  await open();
  expect(sizes()).toEqual(['S', 'M', 'L', 'XL', 'XXL']);
  act(() => {
    store.dispatch(setQcStatus(true));
  });
  expect(sizes()).toEqual(['S', 'L']);
});

test('a request goes out once a size is chosen; a failed one can be sent again', async () => {
  forgetEvents();
  await open();
  send();
  expect(store.getState().pdp.requestLoading).toBe(false);
  fireEvent.press(screen.getAllByRole('radio')[0]);
  backend.fail('/admin/v1/product_request', { status: 400, times: 1 });
  send();
  await waitFor(() => expect(Alert.alert).toHaveBeenCalledTimes(1));
  expect(close).not.toHaveBeenCalled();

  // The second response says "already requested", which shows the same confirmation.
  for (const times of [1, 2]) {
    send();
    await waitFor(() => expect(close).toHaveBeenCalledTimes(times));
    expect(Alert.alert).toHaveBeenLastCalledWith(received, undefined, undefined);
  }
  expect(backend.world.productRequests).toEqual([
    expect.objectContaining({ shopify_product_id: joggers, user_id: '61', request_type: 'notify_me' }),
  ]);
  expect(recordedEvents().filter(({ name }) => name === 'pdp_notify_me_success')).toHaveLength(1);
});
