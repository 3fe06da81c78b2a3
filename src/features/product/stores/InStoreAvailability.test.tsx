/*
 * Renders the store sheet against a test backend and a real app store, and checks what the shopper
 * sees along with how many store searches were sent. The tests cover a change of pincode, a
 * failure with its retries, and malformed stores in the response.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type AppStore, createStore } from '#/app/store';
import { setPinCode } from '#/core/globalSlice';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { InStoreAvailability } from './InStoreAvailability';

const backend = testBackend();
let store: AppStore;
beforeEach(() => {
  // A new store for each test keeps fetched entries from carrying over and upsetting the search
  // counts.
  store = createStore();
  store.dispatch(setPinCode('560038'));
});

const sheet = (isOpen = true) => (
  <InApp store={store}>
    <InStoreAvailability isOpen={isOpen} onClose={jest.fn()} productId={7189062} />
  </InApp>
);
const search = (text: string) => fireEvent.changeText(screen.getByLabelText(/^Search by city/), text);
const searches = () => backend.asked.filter((request) => request.includes('find-in-store')).length;

test('lists the stores around the pincode, narrows them, and never shows those of the last one', async () => {
  render(sheet());
  await screen.findByText('Quelto Indiranagar', { exact: false });
  expect(screen.getByText(/found near pincode/)).toHaveTextContent('4 stores found near pincode 560038');

  // No field contains the whole text, so the six digits in it decide and leave Bandra alone.
  search('shop 400050');
  expect(screen.queryByText(/Quelto Indiranagar/)).toBeNull();
  expect(screen.getByText(/Quelto Bandra/)).toBeTruthy();
  // Bandra has no sizes here, so the stock filter empties the list.
  fireEvent.press(screen.getByRole('checkbox'));
  expect(screen.getByText('No stores found matching your search')).toBeTruthy();

  act(() => {
    store.dispatch(setPinCode('400050'));
  });
  // The old count must go at once, before the new answer arrives.
  expect(screen.queryByText(/found near pincode/)).toBeNull();
  expect(await screen.findByText(/found near pincode/)).toHaveTextContent(/pincode 400050/);
  // One search per pincode; typing and the checkbox send none.
  expect(searches()).toBe(2);
});

test('a failure shows an error and is retried on the next visit', async () => {
  // Two failures cover the first opening and the press on "Try again".
  backend.fail('/main/products/find-in-store', { status: 500, times: 2 });
  const { rerender } = render(sheet());
  await screen.findByText('Unable to fetch store availability. Please try again.');
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  await screen.findByLabelText('Looking for stores');
  await screen.findByText('Unable to fetch store availability. Please try again.');

  rerender(sheet(false));
  rerender(sheet());
  await screen.findByText(/Quelto Indiranagar/);
  rerender(sheet(false));
  rerender(sheet());
  // Two failed searches and one that succeeded; the last reopening uses the stored answer.
  expect(searches()).toBe(3);
});

test('a store with missing fields still renders', async () => {
  // The first two entries are not objects, and all_sizes is a string where a list belongs.
  const stores = [null, 'Indiranagar', { name: 'Quelto Hampi', sizes: ['M', 'L'], all_sizes: 'M' }];
  backend.fail('/main/products/find-in-store', { body: { data: { stores } } });
  render(sheet());
  await screen.findByText('Quelto Hampi');
  expect(screen.getByText('M • L')).toBeTruthy();
  // The store has no distance, so it is listed but not counted as near.
  expect(screen.getByText('No stores found within 50kms')).toBeTruthy();
  expect(screen.queryByRole('button', { name: /^Call/ })).toBeNull();
});
