import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { Router } from '#/app/navigation/Router';
import { type AppStore, createStore } from '#/app/store';
import { setLocation, setUserId } from '#/core/globalSlice';
import { getRouteName, goBack, push } from '#/core/navigation';
import { setLoginAccessToken } from '#/features/account/loginSlice';
import { getCartItems } from '#/features/cart/guestBag';
import { setQcStatus } from '#/features/delivery/clickPostSlice';
import { fetchLaunchingSoonOffer } from '#/features/wtw/wtwSlice';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import type { ProductRoute } from '../types';

jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({ PDP: () => jest.requireActual('./PDP').PDP }),
);

const shirt = 7183631; // M is low, XL is sold out
const linenShirt = 7189062; // Shown with trousers
const soldOut = 7246272;
const joggers = 7763313; // Only stores have some

const backend = testBackend();
let store: AppStore;
beforeEach(() => {
  jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
});

async function open(route: ProductRoute) {
  store = createStore();
  render(
    <InApp store={store}>
      <Router />
    </InApp>,
  );
  await waitFor(() => expect(getRouteName()).toBe('home'));
  act(() => push('PDP', route));
}
const press = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('button', { name }));
/** The page's own; the pieces of the look above it have theirs. */
const addToBag = async () => {
  const buttons = await screen.findAllByRole('button', { name: 'Add to bag' });
  fireEvent.press(buttons[buttons.length - 1]);
};
const signIn = () => {
  const { customer, token } = backend.world.signIn('9820012345');
  act(() => {
    store.dispatch(setLoginAccessToken(token));
    store.dispatch(setUserId(String(customer.id)));
  });
};
const choose = async (name: RegExp) => fireEvent.press(await screen.findByRole('radio', { name }));

test('a chosen size goes into the bag, and the page says so', async () => {
  await open({ productId: shirt });
  expect(await screen.findByText('First Local Oxford Shirt in Sky')).toBeTruthy();
  await choose(/Size M, 4 left/);
  await press('Add to bag');
  expect(await screen.findByText(/Added to bag!/)).toBeTruthy();
  const bag = { includeHiddenElements: true };
  expect(await screen.findByLabelText('Open the bag, 1 in it', bag)).toBeTruthy();
});

test('an add that the shop refuses is taken back and said', async () => {
  await open({ productId: shirt });
  act(() => {
    store.dispatch(setLoginAccessToken(backend.world.signIn('9800000002').token));
  });
  backend.fail('POST /main/carts/cart-items/v2', 409);
  await choose(/Size S/);
  await press('Add to bag');
  await waitFor(() =>
    expect(Alert.alert).toHaveBeenCalledWith('Not in your bag yet', expect.anything(), undefined),
  );
  await act(async () => {});
  expect(screen.queryByText(/Added to bag!/)).toBeNull();
});

test('a sold-out size turns the button into a wish to be told, which needs a name', async () => {
  await open({ productId: shirt });
  await choose(/Size XL, sold out/);
  fireEvent.press((await screen.findAllByRole('button', { name: 'Notify Me' }))[0]);
  expect(store.getState().global).toMatchObject({ showLoginModal: true, actionBeforeLogin: 'NOTIFY_ME' });
  expect(store.getState().cart.quantity).toBe(0);
});

test('only the page in front goes on with the wish after a sign-in', async () => {
  const sheet =
    'If the style comes back in stock, we will inform you immediately on your provided contact details';
  await open({ productId: shirt });
  await choose(/Size XL, sold out/);
  act(() => push('PDP', { productId: soldOut }));
  fireEvent.press((await screen.findAllByRole('button', { name: 'Notify Me' }))[0]);
  signIn();
  expect(await screen.findByText(sheet)).toBeTruthy();
  act(goBack);
  expect(await screen.findByText('First Local Oxford Shirt in Sky')).toBeTruthy();
  await act(async () => {});
  expect(screen.queryByText(sheet)).toBeNull();
});

test('the heart fills at the press, and empties when the shop refuses', async () => {
  await open({ productId: shirt });
  signIn();
  await screen.findByRole('radio', { name: /Size S/ });
  backend.fail('POST /main/carts/cart-items/v2', { status: 500, late: 300, times: 1 });
  const heart = (name: string) => screen.findAllByRole('button', { name });
  fireEvent.press((await heart('Add to wishlist'))[0]);
  expect(screen.getByRole('button', { name: 'Remove from wishlist' })).toBeTruthy();
  expect(await screen.findByText(/Your wishlist did not change/)).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Remove from wishlist' })).toBeNull();
});

test.each([
  ['sold out', soldOut, 'Notify Me', 6],
  ['of one size', 7959392, 'Add to bag', 0],
  ['still to launch', 7985632, 'Add to wishlist', 0],
])('a product %s has the button and the sizes that fit it', async (_, productId, title, sizes) => {
  await open({ productId });
  act(() => {
    store.dispatch(fetchLaunchingSoonOffer());
  });
  await waitFor(() => expect(store.getState().wtw.launchingSoonSkus1).not.toEqual([]));
  expect(await screen.findByRole('button', { name: 'Details' })).toBeTruthy();
  expect(await screen.findAllByText(title)).toBeTruthy();
  await waitFor(() => expect(screen.queryAllByRole('radio')).toHaveLength(sizes));
});

test('sizes that did not come are asked for again from the sheet', async () => {
  backend.fail('/main/products/size-info/v4', 500);
  await open({ productId: shirt });
  expect(await screen.findByText('The sizes could not be loaded.')).toBeTruthy();
  await press('Add to bag');
  await waitFor(() => expect(store.getState().pdp.sizeInfoStatus[shirt]).toBe('error'));
  backend.heal();
  await press('Try again');
  await press(/^L/);
  expect(await screen.findByText(/Added to bag!/)).toBeTruthy();
});

test('what only comes quickly can be had as soon as it is known where to', async () => {
  await open({ productId: joggers });
  expect(await screen.findByRole('radio', { name: 'Size M, sold out' })).toBeTruthy();
  act(() => {
    store.dispatch(setLocation({ lat: 12.9784, lon: 77.6408 }));
    store.dispatch(setQcStatus(true));
  });
  await addToBag();
  await press(/^M/);
  expect(await screen.findByText(/Added to bag!/)).toBeTruthy();
});

test('after a piece of the look whose sizes did not come, the sheet is about the product again', async () => {
  await open({ productId: linenShirt });
  expect(await screen.findByRole('radio', { name: /Size S/ })).toBeTruthy();
  const [trousers] = await screen.findAllByRole('button', { name: 'Add to bag' });
  backend.fail('/main/products/size-info/v4', 500);
  fireEvent.press(trousers);
  expect(await screen.findByText('The sizes could not be loaded.')).toBeTruthy();
  fireEvent.press(screen.getAllByRole('button', { name: 'Close' })[0]);

  await addToBag();
  await press(/^XXL/);
  await waitFor(async () =>
    expect((await getCartItems())[0]).toMatchObject({ product_id: linenShirt, size: 'XXL' }),
  );
});

test('a size chart without lines says so, and the shop hears of it until it has listened', async () => {
  const charts = backend.world.shop.size_charts;
  const { Shirts } = charts;
  charts.Shirts = [];
  backend.fail('/admin/v1/empty_size_chart', { status: 500, times: 1 });
  await open({ productId: shirt });
  for (const heard of [0, 1, 1]) {
    await press('SIZE CHART');
    expect(await screen.findByText('There is no size chart for this style yet')).toBeTruthy();
    await waitFor(() => expect(backend.world.emptySizeCharts).toHaveLength(heard));
    fireEvent.press(screen.getAllByRole('button', { name: 'Close' })[0]);
    await waitFor(() => expect(screen.queryByText('There is no size chart for this style yet')).toBeNull());
  }
  charts.Shirts = Shirts;
});

test.each<[string, ProductRoute, string]>([
  ['a name that no product has', { productName: 'no-such-shirt' }, 'STYLE Unavailable'],
  ['an id that no product has', { productId: 12 }, 'STYLE Unavailable'],
])('%s ends on a page that says so', async (_, route, title) => {
  await open(route);
  expect(await screen.findByText(title)).toBeTruthy();
});

test('a product that could not be loaded can be asked for again', async () => {
  backend.fail('/main/products/product-details', 400);
  await open({ productId: shirt });
  expect(await screen.findByText('That did not load')).toBeTruthy();
  backend.heal();
  await press('Try again');
  expect(await screen.findByText('First Local Oxford Shirt in Sky')).toBeTruthy();
});

test('nothing can be bought until the offer that decides the price has loaded', async () => {
  await open({ productId: shirt });
  const heal = backend.fail('/admin/v1/public/launching_soon', 500);
  act(() => void store.dispatch(fetchLaunchingSoonOffer(false)));
  await screen.findByText('The price could not be loaded.');
  expect(screen.queryByRole('button', { name: 'Add to bag' })).toBeNull();
  heal();
  await press('Try again');
  await screen.findByRole('radio', { name: /Size M/ });
});
