import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useLayoutEffect } from 'react';
import { Alert, ScrollView } from 'react-native';
import { openApp, press, reach } from '#/app/flowTesting';
import { type AppStore, createStore } from '#/app/store';
import { setLocation, setUserId } from '#/core/globalSlice';
import { getRouteName, goBack, navigationRef, push } from '#/core/navigation';
import { dispatchAndWait, useAppDispatch } from '#/core/store';
import { setLoginAccessToken } from '#/features/account/loginSlice';
import { fetchCartItem } from '#/features/cart/cartSlice';
import { getCartItems } from '#/features/cart/guestBag';
import { setQcStatus } from '#/features/delivery/clickPostSlice';
import { plpSlice } from '#/features/listing/plpSlice';
import type { ProductSummary } from '#/features/listing/types';
import { postReviewSuccess } from '#/features/orders/orderDetailsSlice';
import { setOpenReviewsCollapse } from '#/features/reviews/reviewsSlice';
import { fetchLaunchingSoonOffer } from '#/features/wtw/wtwSlice';
import { InApp, skipDoubleTapGuard } from '#/ui/testing';
import type { Fault } from '../../../../backend/faults';
import { testBackend } from '../../../../backend/testing';
import { PageRow } from '../components/PageRow';
import { ProductDetails } from '../components/ProductDetails';
import { setProductDetails } from '../pdpSlice';
import type { ProductDetailRecord, ProductRoute } from '../types';

jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({ PDP: () => jest.requireActual('./PDP').PDP }),
);

const shirt = 7183631; // M is low, XL is sold out
const linenShirt = 7189062; // Shown with trousers
const unlaunched = 7985632;
const soldOut = 7246272;
const joggers = 7763313; // Only stores have some

const backend = testBackend();
let store: AppStore;
beforeEach(() => {
  jest.spyOn(Alert, 'alert').mockImplementation();
});

async function open(route: ProductRoute, prepare?: () => unknown) {
  store = createStore();
  await prepare?.();
  await openApp(store);
  act(() => push('PDP', route));
}
/** Presses the page's own button; the shop-the-look cards have buttons with the same name. */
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

test('adds the selected size to the bag and confirms it', async () => {
  await open({ productId: shirt });
  expect(await screen.findByText('First Local Oxford Shirt in Sky')).toBeTruthy();
  await choose(/Size M, 4 left/);
  await press('Add to bag');
  expect(await screen.findByText(/Added to bag!/)).toBeTruthy();
  const bag = { includeHiddenElements: true };
  expect(await screen.findByLabelText('Open the bag, 1 in it', bag)).toBeTruthy();
});

test('a refused add is rolled back with its reason, and the page shows the size as sold out', async () => {
  await open({ productId: shirt });
  act(() => {
    store.dispatch(setLoginAccessToken(backend.world.signIn('9800000002').token));
  });
  await choose(/Size S/);
  backend.world.stock.sellOut(718363101);
  await press('Add to bag');
  await waitFor(() =>
    expect(Alert.alert).toHaveBeenCalledWith('Not in your bag yet', expect.anything(), undefined),
  );
  expect(await screen.findByRole('radio', { name: 'Size S, sold out' })).toBeTruthy();
  expect(screen.queryByText(/Added to bag!/)).toBeNull();
});

test.each([
  ['a refusal', 409, 'Already in your bag'],
  ['an outage', 503, 'Not in your bag yet'],
])('a further unit of a size in the bag that ends in %s', async (_, status, title) => {
  const { customer, token } = backend.world.signIn(`9800000${status}`);
  backend.world.bags.put(customer.id, 718363102, 1, 'set');
  await open({ productId: shirt });
  act(() => void store.dispatch(setLoginAccessToken(token)));
  await act(() => dispatchAndWait(store.dispatch, fetchCartItem({ jwtToken: token })));
  await choose(/Size M/);
  backend.fail('POST /main/carts/cart-items/v2', status);
  await press('Add to bag');
  await waitFor(() => expect(jest.mocked(Alert.alert).mock.lastCall?.[0]).toBe(title));
});

test('the size sheet lists its own product after another one was refused late', async () => {
  await open({ productId: shirt });
  signIn();
  await choose(/Size M/);
  const release = backend.fail('POST /main/carts/cart-items/v2', { status: 409, held: true, times: 1 });
  await press('Add to bag');
  act(() => push('PDP', { productId: linenShirt }));
  await screen.findByRole('radio', { name: /Size XXL/ });
  await act(release);
  const [title, message] = jest.mocked(Alert.alert).mock.lastCall ?? [];
  expect([title, message]).toEqual(['Not in your bag yet', expect.stringMatching(/^First Local Oxford/)]);
  await addToBag();
  await press(/^XXL/);
  const { customer } = backend.world.signIn('9820012345');
  const held = () => backend.world.bags.bag(customer.id).map(({ variantId }) => variantId);
  await waitFor(() => expect(held()).toHaveLength(1));
  expect(backend.world.catalogue.byVariant(held()[0])?.product.shopify_product_id).toBe(linenShirt);
});

test('a late outcome closes no other sheet than its own', async () => {
  const pressLast = (name: string) => fireEvent.press(screen.getAllByRole('button', { name }).slice(-1)[0]);
  await open({ productId: shirt });
  signIn();
  await choose(/Size M/);
  const refuse = backend.fail('POST /main/carts/cart-items/v2', { status: 500, held: true, times: 1 });
  await press('Add to bag');
  await screen.findByText(/Added to bag!/);
  pressLast('Close');
  await waitFor(() => expect(screen.queryByText(/Added to bag!/)).not.toBeOnTheScreen());
  await choose(/Size XL, sold out/);
  skipDoubleTapGuard();
  pressLast('Notify Me');
  await act(refuse);
  expect(jest.mocked(Alert.alert).mock.lastCall?.[0]).toBe('Not in your bag yet');

  await press('XL', 'radio');
  const accept = backend.fail('/admin/v1/product_request', { held: true });
  pressLast('Notify Me');
  pressLast('Close');
  await choose(/Size M/);
  skipDoubleTapGuard();
  await press('Add to bag');
  await screen.findByText(/Added to bag!/);
  await act(accept);
  await press('View bag');
  expect(getRouteName()).toBe('CartScreen');
});

test('a sold-out size turns the button into "Notify Me", which requires sign-in', async () => {
  await open({ productId: shirt });
  await choose(/Size XL, sold out/);
  fireEvent.press((await screen.findAllByRole('button', { name: 'Notify Me' }))[0]);
  expect(store.getState().global).toMatchObject({ showLoginModal: true, actionBeforeLogin: 'NOTIFY_ME' });
  expect(store.getState().cart.quantity).toBe(0);
});

test('only the focused page resumes "Notify Me" after sign-in', async () => {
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

test('the heart fills optimistically and reverts when the request fails', async () => {
  await open({ productId: shirt });
  signIn();
  await screen.findByRole('radio', { name: /Size S/ });
  const release = backend.fail('POST /main/carts/cart-items/v2', { status: 500, held: true, times: 1 });
  const heart = (name: string) => screen.findAllByRole('button', { name });
  fireEvent.press((await heart('Add to wishlist'))[0]);
  expect(screen.getByRole('button', { name: 'Remove from wishlist' })).toBeTruthy();
  await act(release);
  expect(await screen.findByText(/Your wishlist did not change/)).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Remove from wishlist' })).toBeNull();
});

test.each([
  ['sold out', soldOut, 'Notify Me', 6],
  ['of one size', 7959392, 'Add to bag', 0],
  ['still to launch', unlaunched, 'Add to wishlist', 0],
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

test('a failed size request can be retried from the sheet', async () => {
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

test('a quick-delivery-only product becomes available once the location is known', async () => {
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

test('the size sheet returns to the main product after a look product’s sizes fail to load', async () => {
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

test('an empty size chart shows a message and is reported until the report succeeds', async () => {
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
    await waitFor(() =>
      expect(screen.queryByText('There is no size chart for this style yet')).not.toBeOnTheScreen(),
    );
  }
  charts.Shirts = Shirts;
});

test.each<[string, ProductRoute, string]>([
  ['a name that no product has', { productName: 'no-such-shirt' }, 'STYLE Unavailable'],
  ['an id that no product has', { productId: 12 }, 'STYLE Unavailable'],
  ['an id that names a member of every object', { productId: 'constructor' }, 'STYLE Unavailable'],
])('%s shows an error page', async (_, route, title) => {
  await open(route);
  expect(await screen.findByText(title)).toBeTruthy();
});

const details = '/main/products/product-details';
const shirtTitle = 'First Local Oxford Shirt in Sky';

test.each([400, { body: {} }, { body: { data: { products: {} } } }])(
  'a product whose response is %j can be requested again',
  async (fault) => {
    backend.fail(details, fault);
    await open({ productId: shirt });
    expect(await screen.findByText('That did not load')).toBeTruthy();
    backend.heal();
    await press('Try again');
    expect(await screen.findByText(shirtTitle)).toBeTruthy();
  },
);

const listShirts = async () => {
  const request = { refetch: true, params: { page: 1, limit: 25 }, filters: { keyword: 'First Local' } };
  await dispatchAndWait(store.dispatch, plpSlice.actions.fetchProductList(request));
  return store.getState().plp.productList as ProductSummary[];
};

test('a product opened from a listing stays when its full record fails, with a retry', async () => {
  backend.fail(details, 400);
  await open({ productId: shirt }, async () => {
    for (const summary of await listShirts()) store.dispatch(setProductDetails(summary));
  });
  await screen.findByText('The details of this style could not be loaded.');
  screen.getByText(shirtTitle);
  await press('Share');
  await screen.findByText(/You can share this style once/);
  backend.heal();
  await press('Try again');
  await screen.findByRole('button', { name: 'Details' });
  expect(screen.queryByText(/could not be loaded/)).toBeNull();
});

test('a colour that fails to load leads back to the one before', async () => {
  await open({ productId: shirt });
  const [other] = await screen.findAllByRole('button', { name: /^Colour \d of \d$/ });
  backend.fail(details, 400);
  fireEvent.press(other);
  await waitFor(() => expect(jest.mocked(Alert.alert).mock.lastCall?.[0]).toMatch(/colour could not/));
  await screen.findByText(shirtTitle);
});

test('a colour that fails behind another page leads back in silence', async () => {
  await open({ productId: shirt });
  const [other] = await screen.findAllByRole('button', { name: /^Colour \d of \d$/ });
  const release = backend.fail(details, { status: 400, held: true });
  fireEvent.press(other);
  await release.arrived;
  act(() => push('PDP', { productId: joggers }));
  await act(release);
  expect(Alert.alert).not.toHaveBeenCalled();
  act(goBack);
  await screen.findByText(shirtTitle);
});

test('a product without variants says so at "Add to bag"', async () => {
  backend.fail('/main/products/size-info/v4', { body: { data: { variants: [], total_omni_inventory: 0 } } });
  await open({ productId: shirt });
  await waitFor(() => expect(store.getState().pdp.sizeInfoData[shirt]).toBeDefined());
  await addToBag();
  await screen.findByText('This style has no sizes on sale right now.');
});

describe("without the drop's offer", () => {
  const offer = '/admin/v1/public/launching_soon';
  const requestOffer = () => store.dispatch(fetchLaunchingSoonOffer(false));

  test('a style from a link shows no price, sizes or bag button until a retry succeeds', async () => {
    backend.fail(offer, 400);
    await open({ productId: unlaunched }, requestOffer);
    await screen.findByText('The price could not be loaded.');
    await waitFor(() => expect(store.getState().pdp.sizeInfoData[unlaunched]).toBeDefined());
    expect(screen.queryByText('Add to bag')).toBeNull();
    expect(screen.queryByText(`₹${backend.world.catalogue.byId(unlaunched)?.selling_price}`)).toBeNull();
    expect(screen.queryByRole('radio', { name: /Size/ })).toBeNull();
    backend.heal();
    await press('Try again');
    await screen.findByText('Add to wishlist');
  });

  test('the page repeats a failed request when it opens', async () => {
    backend.fail(offer, { status: 400, times: 1 });
    await open({ productId: unlaunched }, () =>
      dispatchAndWait(store.dispatch, fetchLaunchingSoonOffer(false)),
    );
    await screen.findByText('Add to wishlist');
  });

  test.each<Fault>([400, 'hang'])('a style that a listing holds can be bought: %s', async (fault) => {
    backend.fail(offer, fault);
    await open({ productId: shirt }, async () => {
      requestOffer();
      await listShirts();
    });
    await choose(/Size M/);
    await addToBag();
    await screen.findByText(/Added to bag!/);
  });
});

test("back from a product's reviews leads to that product, also above the reviews of another", async () => {
  const [tee, otherShirt] = [7497243, 7854271];
  await open({ productId: tee });
  for (const next of [{ productId: otherShirt }, undefined]) {
    await press(/Ratings/);
    await press('View all');
    await reach('Reviews');
    if (next) act(() => push('PDP', next));
  }
  act(goBack);
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'PDP', params: { productId: otherShirt } });
});

describe('a press on the rating, before a slow phone has laid out the details,', () => {
  const button = (name: string | RegExp) => screen.getByRole('button', { name });
  const leaveAndReturn = () => {
    act(() => push('PDP', { productId: joggers }));
    act(goBack);
  };
  test.each<[string, () => unknown, number]>([
    ['scrolls to them as soon as they are there', () => {}, 1],
    ['is void after a swipe', () => fireEvent(button(/Ratings/), 'touchMove'), 0],
    ['is void after another press', () => fireEvent(button('Share'), 'pressIn'), 0],
    ['is void after a look at another page', leaveAndReturn, 0],
  ])('%s', async (_, goOn, scrolls) => {
    await open({ productId: shirt });
    await press(/Ratings/);
    goOn();
    await screen.findByRole('button', { name: 'Details' });
    const [details] = screen.UNSAFE_getAllByType(PageRow);
    const { onLayout } = details.findAll(({ props }) => props.onLayout)[0].props;
    // The row is empty until the full record has loaded.
    act(() => onLayout({ nativeEvent: { layout: { y: 900, height: 0 } } }));
    expect(ScrollView.prototype.scrollTo).not.toHaveBeenCalled();
    act(() => onLayout({ nativeEvent: { layout: { y: 900, height: 200 } } }));
    expect(ScrollView.prototype.scrollTo).toHaveBeenCalledTimes(scrolls);
  });
});

/** Asks for the reviews after the first render and before its effects, as a press on the rating can. */
function EarlyPress() {
  const dispatch = useAppDispatch();
  useLayoutEffect(() => {
    dispatch(setOpenReviewsCollapse({ shopify_product_id: shirt, open: true }));
  }, [dispatch]);
  return null;
}
test('the reviews open for a press that comes while the rows are being rendered', async () => {
  const productDetails = { description: 'Soft' } as ProductDetailRecord;
  render(
    <>
      <ProductDetails
        productDetails={productDetails}
        productId={shirt}
        productType="Shirts"
        deliveryCallback={() => {}}
      />
      <EarlyPress />
    </>,
    { wrapper: InApp },
  );
  expect(await screen.findByRole('tab', { name: 'Category Review' })).toBeTruthy();
});

test('the open reviews load again after a new review', async () => {
  await open({ productId: shirt });
  await press(/Ratings/);
  fireEvent.press(await screen.findByRole('tab', { name: 'Category Review' }));
  const photos = { name: /more customer images/ };
  await screen.findByText('What customers say');
  await screen.findByRole('button', photos);
  act(() => {
    store.dispatch(postReviewSuccess({} as never));
  });
  expect(screen.queryByText('What customers say')).toBeNull();
  await screen.findByText('What customers say');
  await screen.findByRole('button', photos);
});
