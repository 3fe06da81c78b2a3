/*
 * Renders the error screen by type, presses its buttons by their text and checks where they lead.
 * Navigation is read from the mocked navigate, while login prompts are read from the global slice
 * of a fresh store. Signing in is simulated by dispatching a user id after the first render.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createStore } from '#/app/store';
import { setUserId } from '#/core/globalSlice';
import { navigate } from '#/core/navigation';
import { InApp } from '#/ui/testing';
import { ErrorScreen } from './ErrorScreen';

// Replaces navigate alone; the components under test still get the module's other exports.
jest.mock('#/core/navigation', () => ({ ...jest.requireActual('#/core/navigation'), navigate: jest.fn() }));

function show(type: string, onRetry?: () => void) {
  const store = createStore();
  render(
    <InApp store={store}>
      <ErrorScreen type={type} onRetry={onRetry} />
    </InApp>,
  );
  return store;
}

/**
 * The arguments expected by navigate, spread into the assertion.
 */
const shop = ['ShopStack', { screen: 'shop' }];

it.each([
  { type: 'EMPTY_BAG', press: 'Start Shopping', opens: shop },
  { type: 'EMPTY_PDP', press: 'SHOP CATEGORIES', opens: shop },
  { type: 'PLP_NO_RESULT', press: 'Top Categories', opens: shop },
  { type: 'EMPTY_BAG', signedIn: true, press: 'ADD FROM WISHLIST', opens: ['WishListScreen'] },
  { type: 'EMPTY_WISHLIST', signedIn: true, press: 'Start WishListing', opens: shop },
  { type: 'NO_ORDERS', signedIn: true, press: 'Start Shopping', opens: shop },
  {
    type: 'KYC_NOT_COMPLETED',
    press: 'VIEW KYC PROGRESS',
    opens: ['CreatorsBottomTab', { screen: 'Profile' }],
  },
])('$type navigates on "$press"', ({ type, signedIn, press, opens }) => {
  const store = show(type);
  // The screen was first rendered signed out, so this also checks that it swaps its buttons when
  // the user id arrives.
  if (signedIn) act(() => void store.dispatch(setUserId('7')));
  fireEvent.press(screen.getByText(press));
  // No waiting is needed even for the bag, whose handler is async, because it navigates before its
  // first await.
  expect(navigate).toHaveBeenCalledWith(...opens);
});

it.each([
  { type: 'EMPTY_WISHLIST', resumes: '', opens: '' },
  { type: 'NO_ORDERS', resumes: 'ORDERS', opens: '' },
  { type: 'NO_STORE_ORDERS', resumes: 'ORDERS', opens: '' },
  { type: 'UPDATE_PROFILE', resumes: 'UPDATE_PROFILE', opens: '' },
  { type: 'REFUNDS', resumes: 'PROFILE', opens: 'Refunds' },
])('$type opens the login prompt when signed out', ({ type, resumes, opens }) => {
  const store = show(type);
  fireEvent.press(screen.getByText('Login to view'));
  expect(store.getState().global).toMatchObject({
    showLoginModal: true,
    actionBeforeLogin: resumes,
    navigationAfterLogin: opens ? { name: opens } : null,
  });
  act(() => void store.dispatch(setUserId('7')));
  // The profile type ignores whether the user is signed in and keeps its login button; the other
  // types here drop it.
  expect(!!screen.queryByText('Login to view')).toBe(type === 'UPDATE_PROFILE');
});

it('calls onRetry from the load error screen', () => {
  const retry = jest.fn();
  show('COULD_NOT_LOAD', retry);
  fireEvent.press(screen.getByText('Try again'));
  expect(retry).toHaveBeenCalledTimes(1);
});
