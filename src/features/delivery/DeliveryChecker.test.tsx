/*
 * Drives the delivery sheet, the area sheet and the delivery panel through a real store, real
 * saved state in AsyncStorage and a test backend; only permissions, position and alerts are
 * mocked. Most tests type a pincode or press a row, wait for the sheet to close or an area list to
 * appear, and then compare the store with what was stored under the `app` and `address` keys. Two
 * of them control when an answer or a failure arrives, to check what happens when the shopper acts
 * first.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import { type AppStore, createStore } from '#/app/store';
import { setDeliveryPromise } from '#/core/globalSlice';
import { AreaSelectionModal } from '#/features/address/components/AreaSelectionModal';
import { fetchSavedAddressListSuccess } from '#/features/address/savedAddressSlice';
import { setOpenDeliveryPromiseModal } from '#/features/home/homeSlice';
import { checkPermission, type PermissionOutcome } from '#/platform/permissions';
import { findPosition } from '#/platform/position';
import { showAlert } from '#/platform/showAlert';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../backend/testing';
import { choosePlace } from './choosePlace';
import { fetchEstimatedDeliveryDate } from './clickPostSlice';
import { DeliveryChecker } from './components/DeliveryChecker';
import { DeliveryCheckerModal } from './components/DeliveryCheckerModal';
import { readStoredPlace } from './storedPlace';

// `checkPermission` has no outcome here; the tests that press "Enable location" set their own.
jest.mock('#/platform/permissions', () => ({
  checkPermission: jest.fn(),
  isLocationExact: async () => true,
  openAppSettings: async () => {},
}));
jest.mock('#/platform/position', () => ({ findPosition: jest.fn() }));
jest.mock('#/platform/showAlert', () => ({ showAlert: jest.fn() }));

const backend = testBackend();
let store: AppStore;

// Storage is emptied before the store is created, so no place from an earlier test can be read.
// The sheet opens from a store flag, hence the dispatch.
beforeEach(async () => {
  await AsyncStorage.clear();
  store = createStore();
  store.dispatch(setOpenDeliveryPromiseModal(true));
});

/**
 * The area sheet is rendered beside the tested element, because a pincode with several areas opens
 * it through the store.
 */
const show = (what = <DeliveryCheckerModal />) =>
  render(
    <InApp store={store}>
      {what}
      <AreaSelectionModal />
    </InApp>,
  );

const apply = (pincode: string) => {
  fireEvent.changeText(screen.getByLabelText('Pincode'), pincode);
  fireEvent.press(screen.getByRole('button', { name: 'Apply pincode' }));
};

const isOpen = () => store.getState().home.openDeliveryPromiseModal;
/**
 * Gives an empty object while nothing is stored, so that a polling `waitFor` fails on the
 * comparison rather than on parsing.
 */
const remembered = async () => JSON.parse((await AsyncStorage.getItem('app')) ?? '{}');

test('the sheet shows pincode errors, and closes on a serviceable pincode', async () => {
  show();
  apply('5600');
  await screen.findByText('PLEASE ENTER A VALID PINCODE.');
  // Four digits are refused before a request is made.
  expect(backend.asked).toEqual([]);

  apply('999999');
  await screen.findByText('Delivery unavailable at 999999. Try a different pincode');
  // Only one request fails. A 503 says nothing about the place, so the message is about the
  // connection and the sheet stays open; the next attempt gets the normal answer.
  backend.fail('/main/orders/delivery-checker/v1', { status: 503, times: 1 });
  apply('403001');
  await screen.findByText(/Check your connection/);
  expect(isOpen()).toBe(true);

  // The space is dropped: the store ends up with 403001.
  apply('403 001');
  await waitFor(() => expect(isOpen()).toBe(false));
  expect(store.getState().global.pinCode).toBe('403001');
  // A typed pincode that belongs to no saved address is stored with an empty address id.
  expect(await remembered()).toMatchObject({ preference: 'pinCode', preferred_address_id: '' });
});

test.each<[string, PermissionOutcome, { lat: number; lon: number } | undefined, string | undefined]>([
  ['is delivered to', 'granted', { lat: 12.9784, lon: 77.6408 }, undefined],
  ['is not delivered to', 'granted', { lat: 48.85, lon: 2.35 }, 'Delivery unavailable at your location.'],
  ['cannot be found', 'granted', undefined, 'We could not find you'],
  ['stays secret', 'blocked', undefined, undefined],
])(
  'the shopper wants it where the device is, at a place that %s',
  async (_, permission, position, problem) => {
    jest.mocked(checkPermission).mockResolvedValue(permission);
    // A row without a position makes the search reject, as when the device finds none in time.
    jest.mocked(findPosition).mockImplementation(async () => {
      if (!position) throw new Error('no position in time');
      return position;
    });
    const alerted = jest.mocked(showAlert).mock.calls;
    show();
    fireEvent.press(screen.getByRole('button', { name: 'Enable location' }));
    await waitFor(() => {
      // A problem may be told in an alert or in the sheet's own alert element, so both are joined
      // into one text. Where no problem is expected, `stringContaining('')` accepts any text and
      // only the closing counts; this includes the blocked permission, which closes the sheet
      // without a place.
      const said = [...alerted.flat(), screen.queryByRole('alert')?.props.children].join();
      expect([isOpen(), said]).toEqual([!!problem, expect.stringContaining(problem ?? '')]);
    });
    // The check carries coordinates only, so this pincode comes from the first area in the answer.
    expect(store.getState().global.pinCode).toBe(position && !problem ? '560038' : '');
  },
);

test('a position that cannot be found is not reported once the sheet has closed', async () => {
  let fail = () => {};
  // Stays pending until `fail` is called, which lets the sheet close while the search still runs.
  const search = new Promise<never>((_, reject) => {
    fail = () => reject(new Error('no position'));
  });
  jest.mocked(checkPermission).mockResolvedValue('granted');
  jest.mocked(findPosition).mockReturnValue(search);
  show();
  fireEvent.press(screen.getByRole('button', { name: 'Enable location' }));
  await waitFor(() => expect(findPosition).toHaveBeenCalled());
  act(() => void store.dispatch(setOpenDeliveryPromiseModal(false)));
  // The async `act` lets the rejection's handlers run first; otherwise the assertion could pass
  // merely because nothing had happened yet.
  await act(async () => fail());
  expect(showAlert).not.toHaveBeenCalled();
});

test('the shopper chooses among the areas of a pincode', async () => {
  show();
  apply('560034');
  await screen.findByText('Select Area');
  // Submit appears only once an area is picked.
  expect(screen.queryByRole('button', { name: 'Submit' })).toBeNull();
  fireEvent.press(screen.getByRole('radio', { name: 'Agara, Bengaluru' }));
  fireEvent.press(screen.getByRole('button', { name: 'Submit' }));

  const { deliveryPromiseArea, location, openMultiAreaModal, deliverySla } = store.getState().global;
  expect(deliveryPromiseArea).toMatchObject({ area: 'Agara', location });
  // The choice of an area makes no new estimate: the 1 day found for the pincode is carried over.
  expect([openMultiAreaModal, deliverySla]).toEqual([false, 1]);
  // The store changes at once but storage is written asynchronously, so this has to poll.
  await waitFor(async () => expect((await remembered()).area.area).toBe('Agara'));
  const address = JSON.parse((await AsyncStorage.getItem('address')) ?? '{}');
  expect(address).toMatchObject({ address1: 'Agara', zip: '560034', province: 'Karnataka', name: '' });
});

test('an estimate that was asked for before the choice of an area does not undo it', async () => {
  show();
  apply('560034');
  const radio = await screen.findByRole('radio', { name: 'Agara, Bengaluru' });
  const held = backend.fail('/main/orders/delivery-checker/v1', { held: true, times: 1 });
  // Carries no `defaultArea`, so its answer would set the first area of the pincode and undo the
  // choice.
  const renewal = { pincode: '560034', showMultiAreaModal: false, isRepeat: true };
  act(() => void store.dispatch(fetchEstimatedDeliveryDate(renewal)));
  // The choice must fall while this check is running, since only then does `chooseArea` start
  // another that carries the chosen area.
  await held.arrived;
  fireEvent.press(radio);
  fireEvent.press(screen.getByRole('button', { name: 'Submit' }));
  const { deliveryPromiseArea, location } = store.getState().global;
  // Releases the held answer, which is outdated by now. The place is compared only after loading
  // has ended, so the later check has had its say too.
  await act(held);
  await waitFor(() => expect(store.getState().clickPost.loading).toBe(false));
  expect(store.getState().global).toMatchObject({ deliveryPromiseArea, location });
});

test('an area that is chosen but not submitted changes nothing', async () => {
  show();
  apply('560034');
  fireEvent.press(await screen.findByRole('radio', { name: 'Agara, Bengaluru' }));
  // The area sheet is rendered last, so the last Close button is taken.
  fireEvent.press(screen.getAllByRole('button', { name: 'Close' }).slice(-1)[0]);

  const { deliveryPromiseArea, location, openMultiAreaModal, multiAreaModalData } = store.getState().global;
  expect(openMultiAreaModal).toBe(false);
  // Until an area is submitted, the place is the first area of the answer, with that area's
  // position.
  expect(multiAreaModalData[0]).toMatchObject({ area: deliveryPromiseArea?.area, location });
});

test('an area that is chosen but not submitted is forgotten with its pincode', async () => {
  show();
  apply('560034');
  fireEvent.press(await screen.findByRole('radio', { name: 'Agara, Bengaluru' }));
  // Another pincode replaces the list while the area sheet is open. A missing Submit shows that
  // the earlier pick did not carry over.
  act(() => void choosePlace(store.dispatch, 'pinCode', { pincode: '400053' }));
  await screen.findByRole('radio', { name: 'Azad Nagar, Mumbai' });
  expect(screen.queryByRole('button', { name: 'Submit' })).toBeNull();
});

const address = { name: 'Office', phone: '9820012345', address1: 'Fort', address2: '1', city: 'Mumbai' };

test('saved addresses list the default first, and typing a saved pincode selects its address', async () => {
  // The default address is deliberately second here, so that finding it in the first row proves
  // the sorting. Row 1 is therefore address 1.
  store.dispatch(
    fetchSavedAddressListSuccess([
      { ...address, id: 1, zip: '403001', province: 'Goa', default: false },
      { ...address, id: 2, name: 'Home', zip: '400050', province: 'Maharashtra', default: true },
    ]),
  );
  show();
  const rows = screen.getAllByRole('button', { name: /Mumbai/ });
  within(rows[0]).getByText('Default');
  fireEvent.press(rows[1]);
  await waitFor(() => expect(isOpen()).toBe(false));
  expect(await remembered()).toMatchObject({ preference: 'default', preferred_address_id: 1 });
  expect(store.getState().home.defaultAddressIndex).toBe(1);

  act(() => void store.dispatch(setOpenDeliveryPromiseModal(true)));
  apply('400050');
  await waitFor(() => expect(isOpen()).toBe(false));
  // The pincode was typed, yet it is stored as the choice of saved address 2, not as a `pinCode`
  // preference.
  expect(await remembered()).toMatchObject({ preference: 'default', preferred_address_id: 2 });
  // `placeOf` puts `address2` before `address1`.
  expect(store.getState().global.deliveryPromiseArea?.area).toBe('1, Fort');
});

test('of several addresses with the typed pincode, the chosen one stays', async () => {
  const there = { ...address, zip: '400050', province: 'Maharashtra', default: false };
  store.dispatch(fetchSavedAddressListSuccess([1, 2, 3].map((id) => ({ ...there, id }))));
  // The stored id is the string '2' while the list has numbers, so the match must not depend on
  // the type. Taking the first address with the pincode would give 1.
  const choice = { preference: 'default', pinCode: '400050', preferred_address_id: '2' };
  await AsyncStorage.setItem('app', JSON.stringify(choice));
  show();
  await act(readStoredPlace);
  apply('400050');
  await waitFor(() => expect(isOpen()).toBe(false));
  expect(await remembered()).toMatchObject({ preferred_address_id: 2 });
});

test.each([
  [0, 'Get it Today'],
  [1, 'Get it Tomorrow'],
  [4, 'Get it by 4 days, May 4'],
])('in %i days it says "%s"', (sla, text) => {
  const areaObj = { area: 'Panaji', city: 'Goa', pincode: '403001', state: 'Goa' };
  // The promise is set directly, so the wording is tested without a check. The date shows only in
  // the row for 4 days.
  store.dispatch(setDeliveryPromise({ pincode: '403001', areaObj, sla, edd: 'May 4' }));
  show(<DeliveryChecker />);
  screen.getByText(text);
  screen.getByText('403001, Panaji, Goa');
});

test('a read-only panel opens the editable one', () => {
  const openModal = jest.fn();
  show(<DeliveryChecker editable={false} openModal={openModal} />);
  fireEvent.press(screen.getByRole('button', { name: 'Enter pincode' }));
  expect(openModal).toHaveBeenCalledTimes(1);
});
