/*
 * Drives the club screens through the opened app against a test backend, and checks what is shown,
 * what was requested and what the backend's world holds afterwards. A test signs in a new member,
 * navigates, and makes chosen requests fail or wait through backend.fail. A held request stays
 * unanswered until the returned release function is called, which lets a test close a sheet or
 * leave a screen while the answer is still due.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert, FlatList } from 'react-native';
import { openApp } from '#/app/flowTesting';
import { signedInStore } from '#/app/testing';
import { type Destination, getRouteName, goBack, navigateToDestination } from '#/core/navigation';
import { getLocalStorage } from '#/core/storage';
import { dispatchAndWait } from '#/core/store';
import { fetchWalletBalance } from '#/features/cart/cartSlice';
import { apiEndPoints } from '#/net';
import { skipDoubleTapGuard } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { addPastOrder, lineFor } from '../../../../backend/world/pastOrders';

// Jest lifts this call above the imports, so the factory must not use imported names. The screens
// are therefore required inside functions, at the time they are needed.
jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    QueltoXHistory: () => require('./QueltoXHistory').QueltoXHistory,
    StreaksInfo: () => require('./StreaksInfo').StreaksInfo,
    FreeGiftPLP: () => require('./FreeGiftPLP').FreeGiftPLP,
    XFAQs: () => require('./XFAQs').XFAQs,
    XTermsConditions: () => require('./XTermsConditions').XTermsConditions,
  }),
);

const backend = testBackend();
const alert = jest.spyOn(Alert, 'alert');

/**
 * Waits until a match exists and presses the first one, so a name that occurs several times
 * reaches the topmost element in render order.
 */
async function press(name: string | RegExp, role = 'button') {
  fireEvent.press((await screen.findAllByRole(role, { name }))[0]);
}
const go = (destination: Destination) => act(() => navigateToDestination(destination));
/**
 * Reads the coin rows in the order shown, such as "- 9 Points". A digit must stand right before
 * the word, so other texts ending in "Points" are left out.
 */
const points = () => screen.queryAllByText(/\d Points$/).map((row) => row.props.children);
/**
 * OPTIONS requests are dropped, because a preflight for the same path would otherwise be counted
 * as a second request.
 */
const asked = (part: string) =>
  backend.asked.filter((each) => !each.startsWith('OPTIONS') && each.includes(part));

/**
 * Counts up with each sign-in, so no test meets the orders, coins or bag of another test's
 * customer.
 */
let phone = 9_811_900_000;
async function openAsMember(streak = 0) {
  const club = { isMember: true, spent: 9000, streak };
  const scene = signedInStore(backend, String(phone++), { club });
  // The wallet is loaded before the app opens, so the first screens already find the member's
  // status and balance in the store.
  await dispatchAndWait(scene.store.dispatch, fetchWalletBalance({ jwtToken: scene.token }));
  await openApp(scene.store);
  return scene;
}

describe('the coin history', () => {
  // Creates eight entries, seven credits and one debit, of which the first page shows six. Amounts
  // are in hundredths of a coin: 1 * 100 appears as "+ 1 Points" and 9_00 as "- 9 Points".
  async function openHistory() {
    const { customer } = await openAsMember();
    for (const amount of [1, 2, 3, 4, 5, 6, 7]) backend.world.coins.credit(customer, amount * 100, 'Bonus');
    backend.world.coins.debit(customer, 9_00, 'Paid in store');
    go({ name: 'XCoins' });
    await waitFor(() => expect(points()).toHaveLength(6));
  }
  // Calls the list's end handler directly, since no real scrolling happens in the test renderer.
  // The last FlatList in the tree is the one meant.
  const reachEnd = () => act(() => void screen.UNSAFE_getAllByType(FlatList).at(-1)?.props.onEndReached?.());

  test('requests a failed page again, and no page twice', async () => {
    await openHistory();
    backend.fail(apiEndPoints.coinsHistory, { status: 500, times: 1 });
    reachEnd();
    // The second call comes while page 2 is still being requested and must not send another
    // request.
    reachEnd();
    await press('Try again');
    await screen.findByText('+ 1 Points');
    // All eight rows are loaded by now, so this must request nothing. The pages asked for stay 1,
    // 2 and 2, where the repeated 2 comes from the retry.
    reachEnd();
    expect(points()).toHaveLength(8);
    expect(asked('coins-info').map((each) => /page=(\d)/.exec(each)?.[1])).toEqual(['1', '2', '2']);
  });

  test('shows the rows of the chosen chip after quick taps, and all rows after reopening', async () => {
    await openHistory();
    // The answer for "Earned" is held back until "Redeemed" has been chosen and shown. Arriving
    // late, it must not replace the rows of the newer choice.
    const release = backend.fail(apiEndPoints.coinsHistory, { held: true, times: 1 });
    await press('Earned');
    await waitFor(() => expect(asked('arg=credit')).toHaveLength(1));
    await press('Redeemed');
    await screen.findByText('- 9 Points');
    await act(release);
    expect(points()).toEqual(['- 9 Points']);

    // Reopening must drop the filter: six rows of the first page return instead of the single
    // debit, and the "All" chip is selected.
    act(goBack);
    go({ name: 'XCoins' });
    await waitFor(() => expect(points()).toHaveLength(6));
    expect(screen.getByRole('button', { name: 'All', selected: true })).toBeTruthy();
  });
});

describe('collecting coins', () => {
  async function openOnTheWay() {
    const scene = await openAsMember();
    const [product] = backend.world.catalogue.list();
    // Two delivered orders of 2000 and 3000, with prices in hundredths. The tests expect 100 and
    // 150 coins for them, which is 5 percent.
    const [first, second] = [2000_00, 3000_00].map((price) =>
      addPastOrder(backend.world, scene.customer, {
        status: 'delivered',
        lines: [{ ...lineFor(product), price }],
      }),
    );
    // Like a link while the history is open.
    go({ name: 'XCoins' });
    go({ name: 'XCoins', params: { isOnTheWay: true } });
    return {
      ...scene,
      first: new RegExp(`order ${first.number}`),
      second: new RegExp(`order ${second.number}`),
    };
  }

  test('needs the order’s record and the agreement, and can be repeated after a failure', async () => {
    const { first, customer } = await openOnTheWay();
    // The answer succeeds but lacks the order's record, so the sheet offers a retry, and
    // confirming before that must send nothing.
    backend.fail(apiEndPoints.redeemRequest, { body: { data: {} }, times: 1 });
    await press(first);
    await press(/I agree/, 'checkbox');
    await press('Confirm');
    await press('Try again');
    await screen.findByText('100 coins');
    // The tick from before the retry still stands, so this press clears it. The next "Confirm"
    // therefore lacks the agreement, and the press after the check sets it again.
    await press(/I agree/, 'checkbox');
    await press('Confirm');
    expect(asked('POST /main/loyalty/redeem')).toEqual([]);

    backend.fail(apiEndPoints.confirmRedeemRequest, { status: 500, times: 1 });
    await press(/I agree/, 'checkbox');
    await press('Confirm');
    await waitFor(() => expect(alert.mock.calls[0][0]).toBe('Could not collect your coins'));
    // Confirms again without touching the checkbox, so the agreement has to survive the failed
    // attempt. The balance of 100_00 below shows that the coins were credited once.
    await press('Confirm');
    await waitFor(() => expect(points()).toEqual(['150 Points']));
    expect(backend.world.coins.balance(customer)).toBe(100_00);
  });

  test('refreshes list and balance after the sheet was closed, and leaves the next sheet open', async () => {
    const { first, second, store } = await openOnTheWay();
    await press(first);
    await screen.findByText('100 coins');
    await press(/I agree/, 'checkbox');
    const release = backend.fail(apiEndPoints.confirmRedeemRequest, { held: true });
    await press('Confirm');
    await press('Cancel');
    // The second order's sheet is opened while the first confirmation is still waiting. Hidden
    // elements are included so that the row is found even if a sheet hides the list from
    // accessibility queries.
    fireEvent.press(await screen.findByLabelText(second, { includeHiddenElements: true }));
    await act(release);

    await waitFor(() => expect(store.getState().cart.xEligibility.coins_balance).toBe(100));
    await waitFor(() =>
      expect(store.getState().queltoXHistory.onTheWayList).toMatchObject([{ points: 150 }]),
    );
    // The late answer for the first order must neither close this sheet nor tick its checkbox.
    await screen.findByText('150 coins');
    expect(screen.getByRole('checkbox', { checked: false })).toBeTruthy();
  });
});

test.each([
  ['XFAQs', apiEndPoints.xFaqs, 'What is a coin worth?'],
  ['XTermsConditions', apiEndPoints.xTermsConditions, 'Joining'],
  ['StreaksInfo', apiEndPoints.streaksInfo, 'You are 2 orders away'],
  ['FreeGiftPLP', apiEndPoints.cartProductDetails, /Long On Cap/],
  ['XCoins', apiEndPoints.coinsHistory, 'NO COINS HISTORY'],
] as const)('%s fetches its own data and offers a retry after a failure', async (name, path, text) => {
  await openAsMember();
  go({ name: 'profile' });
  // An answer without data has to count as a failure too. It repeats until heal() is called, so
  // requests sent again before then cannot rescue the screen.
  backend.fail(path, { body: {} });
  go({ name });
  await screen.findByText(/^We could not load|^That did not load/i);
  backend.heal();
  await press('Try again');
  await screen.findByText(text);
});

describe('picking a free gift', () => {
  const storedGift = () => getLocalStorage('streaks', 'freeGiftVariant');
  const bagPath = `POST ${apiEndPoints.cart}`;

  /** These have one size, so they are added without a sheet. */
  const [cap, wallet, socks] = [7217234, 7546361, 7296091];
  // The buttons share one name, so the gift is found by its position. This relies on the listing
  // keeping the order of streak_gift_ids.
  async function pick(productId: number) {
    const position = backend.world.shop.gifts.streak_gift_ids.indexOf(productId);
    fireEvent.press((await screen.findAllByRole('button', { name: 'Add to bag' }))[position]);
  }

  async function openGifts() {
    const scene = await openAsMember(2);
    go({ name: 'FreeGiftPLP', params: { useLock: false } });
    // The bag is returned as a function, so that each check reads its present content and not the
    // one at opening.
    return { ...scene, bag: () => backend.world.bags.bag(scene.customer.id) };
  }

  test('a failed add remembers nothing; picking twice leaves one unit', async () => {
    const { store, bag } = await openGifts();
    backend.fail(bagPath, { status: 400, times: 1 });
    await pick(cap);
    await waitFor(() => expect(alert).toHaveBeenCalled());
    expect(store.getState().cart).toMatchObject({ selectedProduct: null, freeGiftVariant: null });

    for (const _ of [1, 2]) {
      // The test presses again sooner than the double-tap guard would allow, so the guard is
      // skipped before each pick.
      skipDoubleTapGuard();
      await pick(cap);
      await waitFor(() => expect(getRouteName()).toBe('CartScreen'));
      expect(bag()).toMatchObject([{ variantId: await storedGift(), quantity: 1 }]);
      go({ name: 'FreeGiftPLP', params: { useLock: false } });
    }
  });

  test('keeps the paid units of that size, and replaces a gift that was free', async () => {
    const { customer, bag } = await openGifts();
    const [shirts, caps] = [718363102, 721723401].map((variantId) => ({ variantId, quantity: 3 }));
    for (const { variantId, quantity } of [shirts, caps])
      backend.world.bags.put(customer.id, variantId, quantity, 'add');
    // Three paid units of the cap's size are already in the bag, so the gift is refused with an
    // alert and both paid lines remain.
    await pick(cap);
    await waitFor(() => expect(alert.mock.calls[0]?.[0]).toBe('Already in your bag'));
    expect(bag()).toHaveLength(2);

    for (const gift of [wallet, socks]) {
      skipDoubleTapGuard();
      await pick(gift);
      await waitFor(() => expect(getRouteName()).toBe('CartScreen'));
      expect(bag()).toEqual(
        expect.arrayContaining(
          [shirts, caps, { variantId: await storedGift(), quantity: 1 }].map(expect.objectContaining),
        ),
      );
      // Two paid lines and one gift. If the socks were added without removing the wallet, the
      // second round would find four.
      expect(bag()).toHaveLength(3);
      go({ name: 'FreeGiftPLP', params: { useLock: false } });
    }
  });

  test('is remembered when the listing was left meanwhile, and the bag then stays closed', async () => {
    const { store, bag } = await openGifts();
    const release = backend.fail(bagPath, { held: true });
    await pick(cap);
    await waitFor(() => expect(asked('POST /main/carts')).toHaveLength(1));
    // Leaves the listing while the add is still unanswered. The gift must be stored all the same,
    // but the app has to stay on home and not jump to the bag.
    act(goBack);
    await act(release);
    await waitFor(() => expect(store.getState().cart.quantity).toBe(1));
    expect(store.getState().cart.freeGiftVariant).toBe(bag()[0].variantId);
    expect(getRouteName()).toBe('home');
  });
});
