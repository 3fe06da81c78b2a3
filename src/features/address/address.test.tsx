/*
 * Runs the address forms and the address book against a test backend, with a real store and real
 * navigation. The map, permissions, position and alerts are mocked, so a test decides what the
 * device reports. Many cases hold a response back, let the shopper do something else, then release
 * it, to show which of the two wins. A held request must have arrived before the next step, or the
 * test would not exercise that order.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { type } from '#/app/flowTesting';
import { signedInStore } from '#/app/testing';
import { getRouteName, goBack, navigate, navigationRef } from '#/core/navigation';
import { dispatchAndWait } from '#/core/store';
import { fetchCustomerDetails } from '#/features/account/loginSlice';
import { fetchProfileDetails } from '#/features/account/profileUpdateSlice';
import { CartFooter } from '#/features/checkout/components/CartFooter';
import { deliverToAddress, renewEstimate } from '#/features/delivery/choosePlace';
import { readStoredPlace } from '#/features/delivery/storedPlace';
import { useLocationService } from '#/features/delivery/useLocationService';
import { checkPermission, isLocationExact } from '#/platform/permissions';
import { findPosition } from '#/platform/position';
import { showAlert } from '#/platform/showAlert';
import { Text, Touchable } from '#/ui';
import { InApp, setAppState } from '#/ui/testing';
import { testBackend } from '../../../backend/testing';
import type { PinMapProps } from './map/types';
import { fetchSavedAddressList, fetchSavedAddressListSuccess } from './savedAddressSlice';
import { EditAddress } from './screens/EditAddress';
import { ModifyAddress } from './screens/ModifyAddress';
import { NewAddressPage } from './screens/NewAddressPage';

/**
 * Holds the props of the map's latest render, through which tests read the region and move the
 * pin. The name has to start with "mock": Jest lifts `jest.mock` above the imports and lets its
 * factory use outer variables with that prefix.
 */
let mockMap: PinMapProps;
jest.mock('./map/PinMap', () => ({
  PinMap(props: PinMapProps) {
    mockMap = props;
    return null;
  },
}));
jest.mock('#/platform/permissions', () => ({
  checkPermission: jest.fn(),
  isLocationExact: jest.fn(async () => true),
  openAppSettings: async () => {},
}));
jest.mock('#/platform/position', () => ({ findPosition: jest.fn() }));
jest.mock('#/platform/showAlert', () => ({ showAlert: jest.fn() }));

/**
 * `backend.fail` returns a function that releases a held response or ends the fault. Its `arrived`
 * promise resolves once the request has come in.
 */
const backend = testBackend();
const Stack = createNativeStackNavigator();
const Blank = () => null;
/**
 * A small cart: "Locate" asks for the position as the app does, and the footer supplies the "Pay"
 * button.
 */
function Bag() {
  const { getLocation } = useLocationService();
  return (
    <>
      <Touchable onPress={() => getLocation()}>
        <Text variant="h5">Locate</Text>
      </Touchable>
      <CartFooter />
    </>
  );
}
/**
 * The first entry is the stack's initial route, so going back from a form opened on top leads to
 * `home`. Blank screens serve where a test needs no more than the route name.
 */
const screens: Record<string, ComponentType> = {
  home: Blank,
  CartScreen: Bag,
  SavedAddress: Blank,
  NewAddressPage,
  ModifyAddress,
  EditAddress,
};
/**
 * Positions use `lon`, whereas saved addresses use `long`.
 */
const indiranagar = { lat: 12.9784, lon: 77.6408 };
const bandra = { lat: 19.0596, lon: 72.8295 };
const saved = {
  id: 1,
  name: 'Arjun',
  phone: '9111111111',
  address1: 'Neem Street',
  address2: 'Flat 1',
  city: 'Bengaluru',
  province: 'Karnataka',
  zip: '560038',
  default: true,
  lat: 12.97,
  long: 77.64,
};

/**
 * The address list, the customer's record and the profile are all read from this path, so a fault
 * set here hits whichever is requested next.
 */
const customerPath = '/main/users/user/v3';
const oldRecord = { data: { shopify_user_id: 1, addresses: [saved] } };

// The chosen delivery place is kept in storage and would leak into the next test. `mockReset` also
// drops unused one-time answers and the call count, which one test compares with an exact number.
beforeEach(async () => {
  await AsyncStorage.clear();
  jest.mocked(checkPermission).mockResolvedValue('granted');
  jest.mocked(findPosition).mockReset().mockResolvedValue(indiranagar);
});

/**
 * Renders the app for a signed-in customer, then runs `go`, since navigation works only once the
 * container is mounted. Tests that change addresses pass copies, which keeps the shared `saved` as
 * it is.
 */
async function open(go: () => void, addresses: (typeof saved)[] = []) {
  const shopper = signedInStore(backend, '9111111111', { addresses });
  render(
    <InApp store={shopper.store}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          {Object.entries(screens).map(([name, component]) => (
            <Stack.Screen key={name} name={name} component={component} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </InApp>,
  );
  await act(async () => go());
  return shopper;
}

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
/** Fills in the map form and saves. */
function save(flat: string) {
  type('Flat No, Building Name', flat);
  type('Name', 'Arjun');
  type('Phone', '9111111111');
  press('Save Address');
}
/**
 * Moves the pin as a finger would: the start of the move is reported before its end, and the new
 * position comes with the end.
 */
const drag = (to: typeof bandra) =>
  act(() => {
    mockMap.onMoveStart();
    mockMap.onMoveEnd(to);
  });
/**
 * Looks at the latest alert only. Without a `subject` the message may be any text, as every string
 * contains ''.
 */
const alerted = (title: string, subject = '') =>
  waitFor(() => expect(showAlert).toHaveBeenLastCalledWith(title, expect.stringContaining(subject)));

test('a moved pin is not saved until its own address is known; failures keep what was typed', async () => {
  const { customer } = await open(() => navigate('NewAddressPage', { savedAddress: saved }), [{ ...saved }]);
  await screen.findByText('Neem Street, Bengaluru, Karnataka, 560038');
  // Fails a single lookup, so the one after "Try again" succeeds.
  backend.fail('/main/users/get-address', { status: 500, times: 1 });
  drag(bandra);
  await screen.findByText('Could not look up this address.');
  // The form still knows the old address here, but the pin has left it. Saving must complain
  // instead of storing Neem Street with Bandra's position.
  press('Save Address');
  await screen.findByText('Address not found. Please adjust pin and retry');
  press('Try again');
  await screen.findByText(/Bandra West, Mumbai/);
  await waitFor(() => expect(screen.queryByText(/^Address not found/)).not.toBeOnTheScreen());

  const reason = 'You can save 20 addresses';
  // A plain 500 gives the general advice, while the 409 carries a message of its own that must
  // reach the shopper.
  for (const [fault, message] of [
    [{ status: 500 }, 'Check your connection'],
    [{ status: 409, body: { message: reason } }, reason],
  ] as const) {
    backend.fail('/main/users/address/v4', { ...fault, times: 1 });
    press('Save Address');
    await alerted('Could not save the address', `Flat 1: ${message}`);
    // The button has to be enabled again before the next round, or that press would do nothing.
    await waitFor(() => expect(screen.getByRole('button', { name: 'Save Address' })).toBeEnabled());
  }
  press('Save Address');
  await waitFor(() => expect(getRouteName()).toBe('home'));
  // A single record with id 1 shows that the address was replaced and not added. The flat is kept,
  // while pincode and position are those of the moved pin.
  expect(customer.addresses).toMatchObject([{ id: 1, address2: 'Flat 1', zip: '400050', lat: bandra.lat }]);
});

test('a late response for an earlier position does not replace the newest address', async () => {
  const release = backend.fail('/main/users/get-address', { held: true, times: 1 });
  await open(() => navigate('NewAddressPage'));
  // The lookup for the first position must be the one that is held. Dragging earlier could let the
  // second lookup take the hold.
  await waitFor(() => expect(backend.asked).toContain('POST /main/users/get-address'));
  drag(bandra);
  await screen.findByText(/Bandra West/);
  // Indiranagar's address arrives now, after Bandra's, and must be ignored.
  await act(release);
  expect(screen.getByText(/Bandra West/)).toBeOnTheScreen();
});

test('a return to the app reads the position without a prompt, and keeps the pin and the fields', async () => {
  await open(() => navigate('NewAddressPage'));
  await screen.findByText(/Indiranagar/);
  type('Flat No, Building Name', 'Flat 4');
  // From here on the phone is in Bandra while the pin stays in Indiranagar, so the form shows a
  // distance in Kms.
  jest.mocked(findPosition).mockResolvedValue(bandra);
  setAppState('active');
  await screen.findByText(/Kms/);
  // The argument `false` is what keeps this reading from prompting the shopper.
  expect(findPosition).toHaveBeenLastCalledWith(false);
  expect(mockMap.region).toMatchObject(indiranagar);
  expect(screen.getByDisplayValue('Flat 4')).toBeOnTheScreen();
});

test('an approximate position only moves the map; the shopper sets the pin', async () => {
  jest.mocked(isLocationExact).mockResolvedValueOnce(false);
  await open(() => navigate('NewAddressPage'));
  await screen.findByText(/Only your approximate location/);
  // The map shows the area, but no address is taken from it, which is why saving fails until the
  // pin has been dragged.
  expect(mockMap.region).toMatchObject(indiranagar);
  press('Save Address');
  await screen.findByText('Address not found. Please adjust pin and retry');
  drag(bandra);
  await screen.findByText(/Bandra West/);
  expect(screen.queryByText(/Kms/)).toBeNull();
});

// The complaint shows how far the form was filled in. After an exact position the address is known
// and the name is the next thing missing; after an approximate one the address itself is.
test.each([
  [false, /^Only your approximate location/, /^Address not found. Please adjust pin/],
  [true, /^Indiranagar, Bengaluru, Karnataka, 560038/, /^Name not found/],
])('with a found place, exact: %s, "Pay" opens the form that says "%s"', async (isExact, text, problem) => {
  // This answer stays in force after the test and `beforeEach` does not undo it. The last row sets
  // true, the same as the default, so keep that row last.
  jest.mocked(isLocationExact).mockResolvedValue(isExact);
  await open(() => navigate('CartScreen'));
  press('Locate');
  await screen.findByText(/Indiranagar/);
  press(/^pay/i);
  await screen.findByText(text);
  press('Save Address');
  await screen.findByText(problem);
});

test('without a fix the map can still be moved, and an unserved pincode is named', async () => {
  jest.mocked(findPosition).mockRejectedValue(new Error('no position'));
  await open(() => navigate('NewAddressPage'));
  await screen.findByText(/Could not find your location/);
  drag({ lat: 9.1667, lon: 92.7833 });
  await screen.findByText(/744301/);
  // Asks for the position a second time. It fails again, and this time an alert says so, because
  // the shopper asked.
  press('Turn on Location');
  await alerted('Could not find your location');
  save('Hut 2');
  await alerted('Pincode is not serviceable');
  expect(screen.getByDisplayValue('Hut 2')).toBeOnTheScreen();
});

test.each([
  ['stays where the shopper has put it', true, /Bandra West/],
  ['leaves the place that the app has given it', false, /Indiranagar/],
])('when "Turn on Location" takes long, the pin %s meanwhile', async (_, isShoppers, address) => {
  // The promise runs its callback at once, so `find` is already the real resolver when the test
  // goes on. Calling it later delivers the position.
  let find = (_position: typeof indiranagar) => {};
  const found = new Promise<typeof indiranagar>((resolve) => {
    find = resolve;
  });
  // The search on opening fails, which brings up "Turn on Location"; the search started by that
  // button stays pending.
  jest.mocked(findPosition).mockRejectedValueOnce(new Error('no position')).mockReturnValueOnce(found);
  // An address without coordinates has its position looked up by pincode. Holding that answer too
  // lets both arrive after the drag.
  const lookup = backend.fail('/main/users/get-location-info', { held: true });
  await open(() => navigate('NewAddressPage', { savedAddress: { ...saved, lat: null, long: null } }));
  await lookup.arrived;
  fireEvent.press(await screen.findByText('Turn on Location'));
  // With the drag, neither late answer may move the pin away from Bandra. Without it, the found
  // position may still set the pin.
  if (isShoppers) drag(bandra);
  await act(lookup);
  await act(async () => find(indiranagar));
  await screen.findByText(address);
});

test.each([
  ['the form has closed', () => act(goBack)],
  ['a place is searched for instead', () => press('Search for Delivery area')],
])('a position that cannot be found is reported, but not once %s', async (_, leave) => {
  jest.mocked(findPosition).mockRejectedValue(new Error('no position'));
  await open(() => navigate('NewAddressPage'));
  fireEvent.press(await screen.findByText('Turn on Location'));
  await alerted('Could not find your location');
  let fail = () => {};
  jest.mocked(findPosition).mockReturnValue(
    new Promise((_resolve, reject) => {
      fail = () => reject(new Error('no position'));
    }),
  );
  fireEvent.press(await screen.findByText('Turn on Location'));
  // The three calls are the one on opening and one for each press of the button. Waiting for the
  // third makes sure that the pending search has begun before the shopper leaves.
  await waitFor(() => expect(findPosition).toHaveBeenCalledTimes(3));
  leave();
  await act(async () => fail());
  // The one alert is from the first press; the failure after leaving adds none.
  expect(showAlert).toHaveBeenCalledTimes(1);
});

test('with location refused a place is found by search, also after a failed search', async () => {
  jest.mocked(checkPermission).mockResolvedValue('blocked');
  await open(() => navigate('NewAddressPage'));
  await screen.findByText('No location found');
  press('Search Area Manually');
  type('Search for Delivery area', 'zzzzz');
  await screen.findByText('No results found');
  // The failure is limited to one request, so "Try again" can repeat the search for Saket without
  // typing it anew.
  backend.fail('/main/users/search-address', { status: 500, times: 1 });
  type('Search for Delivery area', 'Saket');
  fireEvent.press(await screen.findByText('Try again'));
  fireEvent.press(await screen.findByText('Saket'));
  await screen.findByText(/Saket, New Delhi, 110017/);
  expect(mockMap.region).toMatchObject({ lat: 28.5245, lon: 77.2066 });
});

test('the flat line names the found place, unless something else has been typed there', async () => {
  await open(() => navigate('NewAddressPage'));
  // Searches for a place, waits until the results have closed and returns what the flat field then
  // holds.
  async function find(place: string) {
    fireEvent.press(await screen.findByText('Search for Delivery area'));
    type('Search for Delivery area', place);
    fireEvent.press(await screen.findByText(place));
    await waitFor(() => expect(screen.queryByText('Search Results')).not.toBeOnTheScreen());
    return screen.getByLabelText('Flat No, Building Name').props.value;
  }
  // The searches run one after the other, as each is awaited within the array. Lower Parel may
  // replace Saket because the search put that name there, not the shopper.
  expect([await find('Saket'), await find('Lower Parel')]).toEqual(['Saket', 'Lower Parel']);
  type('Flat No, Building Name', 'Flat 9, Rose Villa');
  expect([await find('Saket'), await find('Lower Parel')]).toEqual(Array(2).fill('Flat 9, Rose Villa'));
  // An emptied field counts as not typed in, so the next place fills it again.
  type('Flat No, Building Name', '');
  expect(await find('Saket')).toBe('Saket');
});

test.each([
  ['list', fetchSavedAddressList],
  ['customer’s record', fetchCustomerDetails],
  ['profile', fetchProfileDetails],
])(
  'a new address is listed at once, and an older %s that arrives late does not take it away',
  async (_, ask) => {
    const { store, token } = await open(() => navigate('NewAddressPage'), [{ ...saved }]);
    // Holds a record that still has Flat 1, as if it had been read before the save.
    const old = backend.fail(customerPath, { held: true, times: 1, body: oldRecord });
    act(() => void store.dispatch(ask({ jwtToken: token })));
    await old.arrived;
    // Later reads get no answer, so the list can get the new address only from the save itself.
    // This is set after the older request has arrived, because both use the same path.
    backend.fail(customerPath, 'hang');
    await screen.findByText(/Indiranagar/);
    save('Flat 9');
    const list = () => store.getState().savedAddress.savedAddressList;
    await waitFor(() => expect(list()).toHaveLength(1));
    act(goBack);
    await act(old);
    // One entry, Flat 9, means that the late record neither replaced the list nor added Flat 1 to
    // it.
    expect(list()).toMatchObject([{ address2: 'Flat 9' }]);
  },
);

test('an address is to be the default one only while no other is known to be', async () => {
  const { store } = await open(() => navigate('NewAddressPage'));
  await screen.findByRole('checkbox', { checked: true });
  // The list arrives while the form is open, and its address is already the default, so the box
  // must clear without a tap.
  act(() => void store.dispatch(fetchSavedAddressListSuccess([saved])));
  await screen.findByRole('checkbox', { checked: false });
});

test('the customer’s record supplies the addresses when their own request has failed', async () => {
  const { store, token } = signedInStore(backend, '9111111111', { addresses: [saved] });
  // The profile request is sent first and held. The list request then fails by itself, and the
  // fault is lifted before the profile is released, so the addresses can come only from that
  // record.
  const record = backend.fail(customerPath, { held: true, times: 1 });
  store.dispatch(fetchProfileDetails({ jwtToken: token }));
  await record.arrived;
  const heal = backend.fail(customerPath, 500);
  await dispatchAndWait(store.dispatch, fetchSavedAddressList({ jwtToken: token }));
  heal();
  await record();
  expect(store.getState().savedAddress.savedAddressList).toMatchObject([{ address2: 'Flat 1' }]);
});

test('the address book lists two default addresses, and a failed delete keeps its own card', async () => {
  // Both copies keep `default: true`. The book must show the two cards and not assume a single
  // default.
  await open(() => navigate('ModifyAddress'), [{ ...saved }, { ...saved, id: 2, address2: 'Flat 2' }]);
  await screen.findByText('Flat 2');
  backend.fail('/main/users/address/v2', { status: 500, times: 1 });
  press('Delete Flat 2');
  await alerted('Could not delete the address', 'Flat 2: ');
  // Deleting Flat 1 right after the failure for Flat 2 shows that the result of one request does
  // not affect the other card.
  press('Delete Flat 1');
  await waitFor(() => expect(screen.queryByText('Flat 1')).not.toBeOnTheScreen());
  expect(screen.getByText('Flat 2')).toBeOnTheScreen();
});

test('the pincode form replaces an address, without the position of its old pincode', async () => {
  const { customer } = await open(() => navigate('EditAddress', { savedAddress: saved }), [{ ...saved }]);
  type('Pincode', '744301');
  await screen.findByText('Pincode is not serviceable');
  // The served pincode fills in the state, and the locality typed next is matched against its
  // areas: 'azad' offers Azad Nagar.
  type('Pincode', '400053');
  await screen.findByLabelText('State, Maharashtra');
  type('Area/ Locality/ Town', 'azad');
  press('Azad Nagar');
  press('Save Address');
  await waitFor(() => expect(getRouteName()).toBe('SavedAddress'));
  await waitFor(() => expect(customer.addresses).toMatchObject([{ address1: 'Azad Nagar', city: 'Mumbai' }]));
  // The old coordinates belong to 560038 and would be wrong for 400053, so the new record must
  // have none.
  expect(customer.addresses[0].lat).toBeUndefined();
});

const openMapForm = () => navigate('NewAddressPage', { savedAddress: saved });
const openFromBook = () => navigate('NewAddressPage', { savedAddress: saved, needEdd: false });
const openPincodeForm = () => navigate('EditAddress', { savedAddress: saved });
/**
 * Each entry gives how to open the form, the label of its flat field and the request to hold. The
 * pincode form appears twice, as it saves the new address and then deletes the old one, and either
 * request can be late.
 */
const lateRequests = {
  'the map form’s save': [openMapForm, 'Flat No, Building Name', 'POST /main/users/address/v4'],
  'a save for the address book': [openFromBook, 'Flat No, Building Name', 'POST /main/users/address/v4'],
  'the pincode form’s save': [openPincodeForm, 'House/ Flat/ Office No.', 'POST /main/users/address/v3'],
  'its removal of Flat 1': [openPincodeForm, 'House/ Flat/ Office No.', 'DELETE /main/users/address/v2'],
} as const;
const places = { 'Flat 1': saved, 'Office 2': { ...saved, id: 2, address2: 'Office 2', default: false } };
/**
 * `checked` renews the estimate for a place, whereas `chosen` makes it the delivery place. The
 * keys also serve as words in the test titles.
 */
const events = { checked: renewEstimate, chosen: deliverToAddress };

// The last column is the expected delivery place. If Flat 1 was picked during the save, the place
// must follow it to Flat 9; if Office 2 was chosen, the finished save must not take delivery away
// from it.
test.each<[keyof typeof lateRequests, keyof typeof places, keyof typeof events, string]>([
  ['the map form’s save', 'Flat 1', 'checked', 'Flat 9'],
  ['the map form’s save', 'Office 2', 'chosen', 'Office 2'],
  ['a save for the address book', 'Flat 1', 'chosen', 'Flat 9'],
  ['the pincode form’s save', 'Flat 1', 'chosen', 'Flat 9'],
  ['the pincode form’s save', 'Office 2', 'chosen', 'Office 2'],
  ['its removal of Flat 1', 'Flat 1', 'chosen', 'Flat 9'],
])('Flat 1 becomes Flat 9: with %s late and %s %s meanwhile, %s is the place', async (...row) => {
  const [request, place, event, end] = row;
  const [openForm, field, path] = lateRequests[request];
  const held = backend.fail(path, { held: true, times: 1 });
  const addresses = Object.values(places).map((address) => ({ ...address }));
  const { customer, store } = await open(openForm, addresses);
  type(field, 'Flat 9');
  press('Save Address');
  // The save is now on its way. The form closes and the shopper acts before the answer is
  // released.
  await act(() => held.arrived);
  act(goBack);
  await act(() => events[event](store.dispatch, places[place]));
  await act(held);
  await waitFor(async () => {
    const { preferred_address_id } = await readStoredPlace();
    // The stored id is resolved through the customer's records, because a replaced address can
    // have a new id.
    expect(customer.addresses.find(({ id }) => id === preferred_address_id)?.address2).toBe(end);
  });
  // `toMatch` needs a string, so this also fails when no area is set.
  expect(store.getState().global.deliveryPromiseArea?.area).not.toMatch('Flat 1');
  expect(customer.addresses.map(({ address2 }) => address2).sort()).toEqual(['Flat 9', 'Office 2']);
});

// The numbers are positions in `saves`: [1, 0] answers Flat 2 before Flat 1. Delivery must follow
// the order of saving, not that of the answers.
test.each([
  ['first', [0, 1]],
  ['last', [1, 0]],
])('delivery goes to the later of two new addresses, with the earlier one answered %s', async (_, order) => {
  const { customer } = await open(() => navigate('home'));
  const saves = [];
  for (const flat of ['Flat 1', 'Flat 2']) {
    act(() => navigate('NewAddressPage'));
    await screen.findByText(/Indiranagar/);
    // A new hold is set in each round, just before saving, so each save has its own release.
    const held = backend.fail('POST /main/users/address/v4', { held: true, times: 1 });
    save(flat);
    await act(() => held.arrived);
    act(goBack);
    saves.push(held);
  }
  for (const index of order) await act(saves[index]);
  await waitFor(() => expect(customer.addresses).toHaveLength(2));
  // The newest address is found by its flat, as the order of the answers can affect which id it
  // gets.
  const newest = customer.addresses.find(({ address2 }) => address2 === 'Flat 2');
  await waitFor(async () => expect((await readStoredPlace()).preferred_address_id).toBe(newest?.id));
});
