import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { openApp, pause } from '#/app/flowTesting';
import type { AppStore } from '#/app/store';
import { signedInStore } from '#/app/testing';
import { getRouteName, goBack, navigate, navigationRef } from '#/core/navigation';
import { deliverToAddress } from '#/features/delivery/choosePlace';
import { navigateToPLP2 } from '#/features/listing/openListing';
import { setSaleInfo } from '#/features/sale/SaleHomeSlice';
import { ProductList } from '#/ui/organisms/ProductList/ProductList';
import { skipDoubleTapGuard } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { offerById } from '../../../../backend/world/gigs/applications';
import { addApplication } from '../../../../backend/world/gigs/demo';
import { GigPLPApi } from '../gigsApi';
import { openGigDetails } from '../openGig';

jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    PLP: () => require('#/features/listing/screens/PLP').PLP,
    SavedAddress: () => require('#/features/address/screens/SavedAddress').SavedAddress,
    CreatorsGigDetails: () => require('./CreatorsGigDetails').CreatorsGigDetails,
    GigPLP: () => require('./GigPLP').GigPLP,
    CreatorsPaymentPending: () => require('./CreatorsPaymentPending').CreatorsPaymentPending,
    CreatorsPaymentSuccessPage: () => require('./CreatorsPaymentSuccessPage').CreatorsPaymentSuccessPage,
  }),
);

const backend = testBackend();
const orderPath = '/checkout/creators/create-order';
const plpPath = '/products/plp/v2';
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const createOrder = jest.spyOn(GigPLPApi, 'createCreatorOrder');
beforeEach(() => {
  backend.world.gigs.settings.paymentMode = 'wallet';
});

async function press(name: string | RegExp) {
  fireEvent.press(await screen.findByRole('button', { name, disabled: false }));
}
async function tick({ title }: { title: string }) {
  fireEvent.press(await screen.findByRole('checkbox', { name: `Select ${title}` }));
}
/** A checkbox ignores a second press within half a second. */
async function untick(product: Product) {
  skipDoubleTapGuard();
  await tick(product);
}
const stack = () =>
  navigationRef
    .getRootState()
    ?.routes.slice(1)
    .map(({ name }) => name);
const productsOf = (gigId: string) => backend.world.gigs.orders.productsOf(offerById(gigId));
type Product = ReturnType<typeof productsOf>[number];

let store: AppStore;
let phone = 9_833_300_000;
const picks = () => store.getState().creators.creatorProducts;

/** Starts the app for a creator with an address, ₹10,000 to order with, and an approved application. */
async function start(gigId: string) {
  const { world } = backend;
  const signedIn = signedInStore(backend, String(phone++));
  const { customer } = signedIn;
  ({ store } = signedIn);
  const demoCustomer = world.signIn('9000000004').customer;
  const demo = world.creators.of(demoCustomer);
  const creator = demo && world.creators.register(customer, demo.application);
  if (!creator) throw new Error('no creator');
  world.creators.decide(creator, 'approved');
  customer.addresses.push({ ...demoCustomer.addresses[0], id: phone });
  world.gigs.orders.topUp(customer, 10_000_00);
  const application = addApplication(world, creator, gigId, ['approved']);
  await openApp(store);
  async function openProducts() {
    act(() => openGigDetails(store.dispatch, { gigId, isNewGig: false, gigApplicationId: application.id }));
    await press('Place Order');
  }
  return { customer, application, openProducts };
}

/** Picks the product in its first size that is in stock. */
async function pick(product: Product) {
  const count = picks().length;
  await tick(product);
  const [size] = await screen.findAllByRole('button', { name: /^(\d+|X*[SML])(, \d+ left)?$/ });
  fireEvent.press(size);
  fireEvent.press(size);
  await waitFor(() => expect(picks()).toHaveLength(count + 1));
}

async function order() {
  await press('Place Order');
  await screen.findByRole('radio', { checked: true });
  await press(/deliver here/i);
}

describe('picking', () => {
  test('stops at the limit, frees a place on unpicking, and starts empty on the next visit', async () => {
    const { openProducts } = await start('weekend-kit');
    await openProducts();
    const [first, second, third] = productsOf('weekend-kit');
    await screen.findByText('You are eligible to select 2 styles');
    expect(screen.queryByLabelText('Filter and sort')).toBeNull();
    expect(screen.getByRole('button', { name: 'Place Order' })).toBeDisabled();
    await pick(first);
    await pick(second);
    await tick(third);
    await screen.findByText('You can only order up to 2 products');
    await untick(first);
    expect(screen.queryByText('You can only order up to 2 products')).toBeNull();
    expect(picks().map(({ product_id }) => product_id)).toEqual([second.shopify_product_id]);

    act(goBack);
    await press('Place Order');
    await screen.findByText(second.title);
    expect(picks()).toEqual([]);
  });

  test('a live sale does not change the prices shown, since the order ignores it', async () => {
    const { openProducts } = await start('weekend-kit');
    const [product] = productsOf('weekend-kit');
    const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString();
    const sale = setSaleInfo({
      sale_start_time: inDays(-1),
      sale_end_time: inDays(2),
      percentage_off: 40,
      need_discount: true,
      sale_products: [product.shopify_product_id],
      sale_non_x_offer_tags: ['SALE PRICE'],
    });
    await openProducts();
    await screen.findByText(product.title);
    const prices = () => screen.getAllByText(/^₹\d+$/).map(({ children }) => children.join(''));
    const usual = prices();
    act(() => void store.dispatch(sale));
    expect(prices()).toEqual(usual);
    expect(screen.queryByText('SALE PRICE')).toBeNull();
  });

  test('late sizes of an earlier product are not offered for the one pressed last', async () => {
    await (await start('weekend-kit')).openProducts();
    const [first, second] = productsOf('weekend-kit');
    const release = backend.fail('/products/size-info/v4', { held: true, times: 1 });
    // Found first, because the open sheet hides the grid from queries.
    const secondBox = await screen.findByRole('checkbox', { name: `Select ${second.title}` });
    await tick(first);
    await waitFor(() => expect(backend.asked.join()).toContain('size-info'));
    fireEvent.press(secondBox);
    await waitFor(() => expect(Object.keys(store.getState().pdp.sizeInfoData)).toHaveLength(1));
    await act(release);
    expect(Object.keys(store.getState().pdp.sizeInfoData)).toHaveLength(2);
    fireEvent.press(screen.getAllByRole('button', { name: /^(\d+|X*[SML])(, \d+ left)?$/ })[0]);
    expect(backend.world.catalogue.byVariant(picks()[0].product_variant_id)?.product).toBe(second);
    expect(picks()[0]).toMatchObject({ product_id: second.shopify_product_id });
  });

  test('a product without sizes picks itself, and stays unpicked when its sizes arrive again', async () => {
    await start('weekend-kit');
    const product = backend.world.catalogue
      .list({})
      .find(({ variants }) => variants[0].size === null) as Product;
    act(() => navigate('GigPLP', { productIds: [String(product.shopify_product_id)] }));
    await screen.findByText('You are eligible to select 1 style');
    await tick(product);
    await waitFor(() =>
      expect(picks()).toMatchObject([{ size: null, selling_price: product.selling_price }]),
    );
    await untick(product);
    await waitFor(() => expect(store.getState().pdp.sizeInfoStatus).toEqual({}));
    expect(picks()).toEqual([]);
  });

  test('pages load to the end, and a failed one is requested again', async () => {
    const { openProducts } = await start('desk-to-dinner');
    const grid = () =>
      screen.UNSAFE_getByType((ProductList as unknown as { type: typeof ProductList }).type).props;
    const failPage = () => backend.fail(plpPath, { body: {}, times: 1 });
    failPage();
    await openProducts();
    await press('Try again');
    await waitFor(() => expect(grid().data).toHaveLength(25));
    failPage();
    act(grid().onEndReached);
    await screen.findByText('More styles could not be loaded.');
    await press(/try again|retry/i);
    await waitFor(() => expect(grid().data).toHaveLength(50));
    act(grid().onEndReached);
    await waitFor(() => expect(grid().data).toHaveLength(productsOf('desk-to-dinner').length));
    act(grid().onEndReached);
    const pages = backend.asked.flatMap((request) => /page=(\d)&limit=25/.exec(request)?.[1] ?? []);
    expect(pages.join('')).toBe('11223');
  });

  test("a shop listing that was open keeps its own filters after the gig's", async () => {
    const { openProducts } = await start('desk-to-dinner');
    const count = () => store.getState().plp.filteredProductCount;
    const shirts = backend.world.catalogue.list({ product_type: 'Shirts' }).length;
    act(() => navigateToPLP2({ key: 'product_type', value: 'Shirts', dispatch: store.dispatch }));
    await waitFor(() => expect(count()).toBe(shirts));
    const { filtersData } = store.getState().plp;
    await openProducts();
    await waitFor(() => expect(count()).toBe(productsOf('desk-to-dinner').length));
    act(goBack);
    act(goBack);
    await waitFor(() => expect(store.getState().plp).toMatchObject({ filteredProductCount: shirts }));
    expect(store.getState().plp.filtersData).toEqual(filtersData);
  });
});

describe('ordering', () => {
  test.each(['wallet', 'coins'] as const)(
    'charges the %s once, holds back meanwhile, and ends on the gig',
    async (mode) => {
      const { world } = backend;
      world.gigs.settings.paymentMode = mode;
      const { customer, application, openProducts } = await start('weekend-kit');
      await openProducts();
      const products = productsOf('weekend-kit').slice(0, 2);
      for (const product of products) await pick(product);
      const total = products[0].selling_price + products[1].selling_price;
      await screen.findByText(`₹${total} will be paid from your ${mode}`);
      const release = backend.fail(orderPath, { held: true });
      await order();
      await screen.findByText('We are Placing the Order for you');
      act(goBack);
      expect(getRouteName()).toBe('CreatorsPaymentPending');

      await act(release);
      await screen.findByText('ORDER CONFIRMED');
      screen.getByText(`ORDER ID : ${application.orderNumber}`);
      expect(stack()).toEqual(['CreatorsGigDetails', 'CreatorsPaymentSuccessPage']);
      expect(createOrder).toHaveBeenCalledTimes(1);
      expect(createOrder.mock.calls[0][0].order_json).toMatchObject({
        amount: total,
        order: {
          tags: ['Quelto_Android', 'QueltoCreators'],
          transactions: [{ gateway: mode, amount: `${total}` }],
        },
      });
      expect((mode === 'coins' ? world.coins : world.wallets).balance(customer)).toBe((10_000 - total) * 100);

      await press('Track Gig Progress');
      await screen.findByText(/^Your order has been placed successfully/);
      expect(screen.queryByText('Place Order')).toBeNull();
      expect(picks()).toEqual([]);
    },
  );

  test.each([
    ['no order number', orderPath, { body: {} }, 'We could not confirm your order.', 1],
    ['no configuration', '/creators/config', 500, 'We could not confirm your order.', 0],
  ])(
    '%s returns to the address with the picks, ready for another try',
    async (_, path, fault, message, calls) => {
      const heal = backend.fail(path, fault);
      await (await start('weekend-kit')).openProducts();
      await pick(productsOf('weekend-kit')[0]);
      await screen.findByText(
        path === orderPath ? /paid from your wallet$/ : /paid from your wallet or coins$/,
      );
      await order();
      await waitFor(() =>
        expect(alert.mock.lastCall?.slice(0, 2)).toEqual(['Error', expect.stringContaining(message)]),
      );
      expect([getRouteName(), picks().length, createOrder.mock.calls.length]).toEqual([
        'SavedAddress',
        1,
        calls,
      ]);
      expect(store.getState().creators.paymentSuccess).toBe(false);
      heal();
      await press(/deliver here/i);
      await screen.findByText('ORDER CONFIRMED');
    },
  );

  test('does not go to an address that was replaced while its delivery check ran', async () => {
    const { customer, openProducts } = await start('weekend-kit');
    const [first] = customer.addresses;
    const other = { ...first, id: first.id + 100, address2: 'Other flat', default: false };
    customer.addresses.push(other);
    await openProducts();
    await pick(productsOf('weekend-kit')[0]);
    const release = backend.fail('/orders/delivery-checker/v1', { held: true, times: 1 });
    await order();
    await release.arrived;
    act(() => navigate('NewAddressPage'));
    await act(() => deliverToAddress(store.dispatch, other));
    act(goBack);
    await act(release);
    expect([getRouteName(), createOrder.mock.calls.length]).toEqual(['SavedAddress', 0]);
    await press(/deliver here/i);
    await screen.findByText('ORDER CONFIRMED');
    expect(createOrder.mock.calls[0][0].order_json.order.shipping_address).toBe(other.id);
  });

  test('after a refusal, the products are picked again at the prices that hold now', async () => {
    const { application, openProducts } = await start('weekend-kit');
    await openProducts();
    const [product] = productsOf('weekend-kit');
    await pick(product);
    product.selling_price -= 100;
    await order();
    await waitFor(() => expect(alert.mock.lastCall?.[1]).toMatch(/price has changed/));
    await waitFor(() => expect(getRouteName()).toBe('GigPLP'));
    expect(picks()).toEqual([]);
    await pick(product);
    await order();
    await screen.findByText('ORDER CONFIRMED');
    expect(application.orderNumber).toBeTruthy();
    product.selling_price += 100;
  });

  test('after the way of paying has changed, the former balance is not named again', async () => {
    await (await start('weekend-kit')).openProducts();
    const [product] = productsOf('weekend-kit');
    await pick(product);
    backend.world.gigs.settings.paymentMode = 'coins';
    const release = backend.fail('/creators/config', { held: true });
    await order();
    await screen.findByText('Paid from your wallet or coins');
    await act(release);
    await screen.findByText('Paid from your coins');
  });

  test('the second tap of a double tap on Place Order does not order', async () => {
    await (await start('weekend-kit')).openProducts();
    await pick(productsOf('weekend-kit')[0]);
    const [timers, setTimer] = [[] as (() => void)[], setTimeout];
    // Holds the guard's timer, so that the test does not depend on the machine's speed.
    const spy = jest
      .spyOn(globalThis, 'setTimeout')
      .mockImplementation(((run: () => void, time?: number) =>
        time === 600 ? timers.push(run) : setTimer(run, time)) as typeof setTimeout);
    await press('Place Order');
    await screen.findByRole('radio', { checked: true });
    spy.mockRestore();
    await waitFor(() => expect(store.getState().savedAddress.loading).toBe(false));
    await pause(300);
    fireEvent.press(screen.getByRole('button', { name: /deliver here/i }));
    await pause(300);
    expect([getRouteName(), createOrder.mock.calls.length]).toEqual(['SavedAddress', 0]);

    act(() => {
      for (const run of timers) run();
    });
    await press(/deliver here/i);
    await screen.findByText('ORDER CONFIRMED');
  });

  test('an expired login closes the waiting page without an alert', async () => {
    await (await start('weekend-kit')).openProducts();
    await pick(productsOf('weekend-kit')[0]);
    backend.fail(orderPath, 401);
    await order();
    await waitFor(() => expect(stack()).toEqual([]));
    expect(alert).not.toHaveBeenCalledWith('Error', expect.anything(), undefined);
  });
});
