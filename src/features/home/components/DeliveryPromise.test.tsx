import { fireEvent, render, screen } from '@testing-library/react-native';
import { createStore } from '#/app/store';
import { type DeliverySla, setDeliveryPromise } from '#/core/globalSlice';
import { setQcStatus } from '#/features/delivery/clickPostSlice';
import { InApp } from '#/ui/testing';
import { DeliveryPromise } from './DeliveryPromise';

const areaObj = { area: 'Indiranagar', city: 'Bengaluru', pincode: '560038', state: 'Karnataka' };
const known = { pincode: '560038', areaObj, edd: 'December 30' };

test.each<[string, DeliverySla, boolean, string]>([
  ['a day that lies ahead', 3, false, 'Get it by 3 days, December 30'],
  ['the same where quick delivery reaches', 3, true, 'Get it by 3 days'],
  ['the next day', 1, false, 'Get it Tomorrow'],
  ['this day', 0, false, 'Get it Today'],
  ['no answer yet', '', false, 'Enter Pincode'],
])('the strip promises %s', (_, sla, isQuick, text) => {
  const store = createStore();
  store.dispatch(setDeliveryPromise({ ...known, sla }));
  store.dispatch(setQcStatus(isQuick));
  render(
    <InApp store={store}>
      <DeliveryPromise />
    </InApp>,
  );
  expect(screen.getByText(text)).toBeTruthy();
  expect(screen.getByText('560038 - Bengaluru, Indiranagar')).toBeTruthy();
  expect(!!screen.queryByRole('button', { name: /60 minutes/ })).toBe(isQuick);

  fireEvent.press(screen.getByText(text));
  expect(store.getState().home.openDeliveryPromiseModal).toBe(true);
});
