import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { createStore } from '#/app/store';
import { useKeyboard } from '#/core/hooks/useKeyboard';
import { showAlert } from '#/platform/showAlert';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { StoreLocator } from './StoreLocator';

jest.mock('#/core/hooks/useKeyboard', () => ({ useKeyboard: jest.fn() }));
jest.mock('#/platform/showAlert', () => ({ showAlert: jest.fn() }));

const backend = testBackend();
const path = '/admin/v1/stores/public';
const openURL = jest.spyOn(Linking, 'openURL');

beforeEach(() => {
  jest.mocked(useKeyboard).mockReturnValue(0);
  openURL.mockReset();
});

const show = (store = createStore()) =>
  render(
    <InApp store={store}>
      <StoreLocator />
    </InApp>,
  );
const type = async (text: string) =>
  fireEvent.changeText(await screen.findByLabelText('Select a City or State'), text);
const press = async (name: string | RegExp, role = 'button') => {
  const control = await screen.findByRole(role, { name });
  await act(async () => fireEvent.press(control));
};
const shownStores = () => screen.queryAllByText(/^Quelto /).length;

test('a city opens its state with its own stores, which can be called and found', async () => {
  show();
  await screen.findByText('Spreading style across 24 stores in 14 cities. Find a QUELTO Store near you');
  await type('pune');
  screen.getByRole('button', { name: 'Maharashtra, 3', expanded: true });
  expect([shownStores(), screen.queryByText('Karnataka')]).toEqual([3, null]);

  await press('Call Quelto FC Road, +91 5550000110', 'link');
  await press('Get Directions to Quelto FC Road', 'link');
  expect(openURL.mock.calls.flat()).toEqual(['tel:915550000110', expect.stringContaining('mlat=18.5236')]);

  await press('Clear search');
  screen.getByRole('button', { name: 'Maharashtra, 7', expanded: false });
});

test('a city from the sheet fills the search and closes the state that was open', async () => {
  show();
  await press('Delhi, 3');
  await press('Choose a city');
  await press('Bengaluru');
  await screen.findByDisplayValue('Bengaluru');
  screen.getByRole('button', { name: 'Karnataka, 4', expanded: true });
  expect(shownStores()).toBe(4);
});

test('the cross waits for the keyboard to close', async () => {
  jest.mocked(useKeyboard).mockReturnValue(300);
  show();
  await type('pune');
  fireEvent.press(screen.getByRole('button', { name: 'Clear search' }));
  screen.getByDisplayValue('pune');
  await screen.findByText('Karnataka');
});

test('a failed load offers a retry, and a later failure keeps the stores', async () => {
  const store = createStore();
  backend.fail(path, { body: {}, times: 1 });
  const { unmount } = show(store);
  await press('Try again');
  await screen.findByText('Karnataka');

  unmount();
  backend.fail(path, 404);
  show(store);
  screen.getByLabelText('Loading stores');
  await screen.findByText('Karnataka');
});

test('odd records are listed, and an unsafe link is not opened', async () => {
  const odd = {
    id: 1,
    name: '<b>Quelto Fort</b>',
    city: 'Mumbai ',
    state: ' Maharashtra',
    poc: null,
    maps_link: 'javascript:alert(1)',
  };
  backend.fail(path, { body: { stores: [null, odd] } });
  show();
  await press('Maharashtra, 1');
  screen.getByText('Quelto Fort');
  expect(screen.getAllByRole('link')).toHaveLength(1);
  await press(/Get Directions/, 'link');
  expect(openURL).not.toHaveBeenCalled();
  expect(showAlert).toHaveBeenCalledWith('That did not open', expect.any(String));
});
