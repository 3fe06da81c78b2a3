/*
 * Drives product reviews, the last-purchase card, the feedback form and photo search through the
 * opened app, with a test backend answering its requests. Tests press what a shopper would press,
 * then check the screen, the store in `scene`, the requests in `backend.asked` and the records in
 * `backend.world`. The outer hook must run first in each test, because it assigns the shopper and
 * the two products that the helpers and the nested hook read. `backend.fail` prepares a bad or
 * held answer, so it has to come before the press that sends the request.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { openApp, press } from '#/app/flowTesting';
import { signedInStore } from '#/app/testing';
import { setIsPlusStore } from '#/core/globalSlice';
import { getRouteName, goBack, navigate } from '#/core/navigation';
import { dispatchAndWait } from '#/core/store';
import { fetchWalletBalance } from '#/features/cart/cartSlice';
import { navigateToNPS } from '#/features/links/login';
import { fetchProductReviews } from '#/features/reviews/reviewsSlice';
import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { testBackend } from '../../../backend/testing';
import { addPastOrder, lineFor } from '../../../backend/world/pastOrders';
import type { Product } from '../../../backend/world/products';

// Jest hoists this call above the imports, so the factory cannot use imported names and loads what
// it needs with `require`.
jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    UGC: () => require('./screens/UGC').UGC,
    Nps: () => require('./screens/Nps').Nps,
    CameraScreen: () => require('#/features/search/screens/CameraScreen').CameraScreen,
    FloatingWidget: () => require('./components/review/FloatingWidget').FloatingWidget,
    FloatingReviewSheet: () => require('./components/review/FloatingReviewSheet').FloatingReviewSheet,
  }),
);
/**
 * A hoisted factory may only refer to outside variables whose names begin with "mock". The counter
 * is read when a photo is picked, by which time it has been initialised.
 */
let mockPicks = 0;
jest.mock('#/platform/pickers', () => ({
  // Each pick gets a URI of its own, which lets a test tell the photos apart by number.
  pickFromLibrary: async () => ({ uri: `file:///${++mockPicks}.jpg` }),
}));
jest.mock('#/net/upload', () => ({
  formHeaders: {},
  // The picker's URIs name no real file, so a small but genuine JPEG is made here whatever URI is
  // passed.
  toFormPart: async () => {
    const create = { width: 4, height: 4, channels: 3, background: 'navy' };
    return new (require('node:buffer').Blob)([await require('sharp')({ create }).jpeg().toBuffer()]);
  },
}));

const backend = testBackend();
const reviewPath = 'POST /main/products/reviews';
const answerPath = 'POST /admin/v1/nps/auth/response';
/**
 * Matches by prefix, so a request still counts when a query string follows the path.
 */
const requests = (path: string) => backend.asked.filter((request) => request.startsWith(path));

/**
 * The search is limited to one group because the same star names occur both in a product's row and
 * in the sheet.
 */
const choose = async (group: string | RegExp, name: string) =>
  fireEvent.press(within(await screen.findByLabelText(group)).getByRole('radio', { name }));
/**
 * Also matches elements hidden from accessibility. Without it, a check that a text is absent could
 * pass merely because the open sheet covers it.
 */
const behindSheet = { includeHiddenElements: true };
const dismiss = () => fireEvent.press(screen.getAllByRole('button', { name: 'Close' })[0]);
/**
 * `getByRole` throws unless exactly one star is checked, so this also proves that a rating is
 * selected.
 */
const sheetStars = () => within(screen.getByLabelText('Your rating')).getByRole('radio', { checked: true });
const sheetHasClosed = () =>
  waitFor(() => expect(screen.queryByLabelText('Your review')).not.toBeOnTheScreen());

/**
 * The order matters: the tile offers the sources, the source supplies the photo, and "upload"
 * confirms it. Each run uses up one number of `mockPicks`.
 */
async function pickPhoto(tile: string) {
  await press(tile);
  await press('Choose from your photos');
  await press('upload');
}

/**
 * Never reset, so each test signs in a different customer: 9811700000, then 9811700001, and so on.
 * Orders and reviews of one test therefore do not belong to the shopper of the next.
 */
let shoppers = 0;
let scene: ReturnType<typeof signedInStore>;
let shirt: Product;
let jeans: Product;

/**
 * Returns the new order, whose number the feedback links need. A smaller age means a later order:
 * the card tests deliver at 9 first and then at 5.
 */
const deliver = (age: number, ...products: Product[]) =>
  addPastOrder(backend.world, scene.customer, {
    age,
    status: 'delivered',
    lines: products.map((product) => lineFor(product)),
  });
/**
 * Reads the backend's record rather than the app's store, so it shows what actually arrived. There
 * is none until a review has been accepted.
 */
const reviewOf = (product: Product) => backend.world.reviews.by(scene.customer, product.shopify_product_id);

beforeEach(async () => {
  await AsyncStorage.clear();
  forgetEvents();
  // Keeps alerts from showing and records their arguments, through which a test can press an
  // alert's button.
  jest.spyOn(Alert, 'alert').mockImplementation();
  [shirt, jeans] = backend.world.catalogue.list();
  scene = signedInStore(backend, String(9_811_700_000 + shoppers++), { name: 'Asha Rao' });
  await openApp(scene.store);
});

describe('the rate-and-review screen', () => {
  // Runs after the outer hook, which sets the shopper and products. The app is already open by
  // then, but the order exists before the review screen first loads.
  beforeEach(() => void deliver(5, shirt, jeans));
  const open = () => act(() => navigate('UGC'));

  test('a failed review keeps what was entered; the next try is sent once and can be edited', async () => {
    const query = { shopify_product_id: shirt.shopify_product_id, limit: 10 };
    // Loads reviews into the store beforehand, so that the later check for an empty
    // `productReviews` has something to prove.
    await act(() => dispatchAndWait(scene.store.dispatch, fetchProductReviews(query)));
    open();
    await choose(`Rate ${shirt.title}`, '4 stars');
    await pickPhoto('Add a photo');
    fireEvent.changeText(await screen.findByLabelText('Your review'), 'Fits well');
    // An empty body lacks the `data` that `postReviewForm` requires, so the attempt fails; `times:
    // 1` lets the next one through.
    backend.fail(reviewPath, { body: {}, times: 1 });
    await press('Submit');
    await screen.findByText('We could not send your review. Please try again.');
    expect(screen.queryByText('Thank you for your review', behindSheet)).toBeNull();

    const submit = screen.getByRole('button', { name: 'Submit' });
    // Both presses share one `act`, so the second arrives before a new render could disable the
    // button.
    act(() => {
      fireEvent.press(submit);
      fireEvent.press(submit);
    });
    await screen.findByText('"Fits well"');
    // One failed request and one for the double press; a third would mean that both presses were
    // sent.
    expect(requests(reviewPath)).toHaveLength(2);
    expect(scene.store.getState().reviews.productReviews).toEqual({});
    // The stored address of the first photo, kept to show that the edit below neither drops nor
    // moves it.
    const [photo] = reviewOf(shirt)?.review_images ?? [];

    await sheetHasClosed();
    await press(`Edit your 4-star review of ${shirt.title}`);
    await pickPhoto('Add a photo');
    await choose('Your rating', '5 stars');
    await press('Submit');
    await screen.findByRole('button', { name: /^Edit your 5-star review/ });
    // Only the stars and a second photo were entered, so the text and the first photo must have
    // come from the earlier review.
    expect(reviewOf(shirt)).toMatchObject({
      review: 'Fits well',
      review_images: [photo, expect.any(String)],
    });
    expect(recordedEvents('edit_review')).toHaveLength(1);
  });

  test('dismissing sends a new review, offers another try if that fails, and drops an edit', async () => {
    open();
    backend.fail(reviewPath, { status: 500, times: 1 });
    await choose(`Rate ${shirt.title}`, '3 stars');
    fireEvent.changeText(screen.getByLabelText('Your review'), 'Runs small');
    // Closing the sheet of a new review sends it, which here meets the prepared 500. The sheet is
    // gone by then, so the failure is reported in an alert.
    dismiss();
    await sheetHasClosed();
    await waitFor(() => expect(Alert.alert).toHaveBeenCalled());
    // The third argument of `Alert.alert` is its list of buttons, and the second button is the one
    // that tries again.
    act(() => void jest.mocked(Alert.alert).mock.calls[0][2]?.[1].onPress?.());

    await press(`Edit your 3-star review of ${shirt.title}`);
    await choose('Your rating', '1 star');
    dismiss();
    await sheetHasClosed();
    // The row still offers a 3-star review, since the edit to 1 star was dropped on closing.
    await press(`Edit your 3-star review of ${shirt.title}`);
    expect(sheetStars()).toHaveAccessibleName('3 stars');
    expect(reviewOf(shirt)).toMatchObject({ rating: 3, review: 'Runs small' });
    // The failed attempt and its retry; the dropped edit sent nothing.
    expect(requests(reviewPath)).toHaveLength(2);
  });

  test('a late response leaves the sheet of the next product open', async () => {
    open();
    // The answer is held back until `release` is called, which leaves time to open the sheet for
    // the jeans first.
    const release = backend.fail(reviewPath, { held: true });
    await choose(`Rate ${shirt.title}`, '2 stars');
    fireEvent.changeText(screen.getByLabelText('Your review'), 'Thin');
    await press('Submit');
    dismiss();
    await choose(`Rate ${jeans.title}`, '2 stars');
    await act(release);
    await screen.findByText('"Thin"', behindSheet);
    // Closing the sheet after Submit did not send the shirt's review a second time, and the stars
    // for the jeans have not been sent yet.
    expect(requests(reviewPath)).toHaveLength(1);
    // A sheet that is closing still shows, but no longer submits.
    await press('Submit');
    // The rating can only arrive if the late answer for the shirt left this sheet open and
    // working.
    await waitFor(() => expect(reviewOf(jeans)).toMatchObject({ rating: 2 }));
  });

  test('holds four photos, each replaced in its place, and sends nothing without stars', async () => {
    open();
    await press(`Review ${shirt.title}`);
    // Earlier tests have used up numbers, and the URIs expected below count from 1. The tile adds
    // 1 to 4, then pick 5 takes the place of photo 2, giving 1, 5, 3, 4.
    mockPicks = 0;
    for (let added = 0; added < 4; added += 1) await pickPhoto('Add a photo');
    await pickPhoto('Replace photo 2');
    expect(scene.store.getState().orderDetails.reviewImgUrls).toEqual(
      [1, 5, 3, 4].map((n) => `file:///${n}.jpg`),
    );
    await screen.findByRole('button', { name: 'Replace photo 4' });
    expect(screen.queryByRole('button', { name: 'Add a photo' })).toBeNull();
    // Without stars, Submit only closes the sheet and clears the chosen photos.
    await press('Submit');
    await sheetHasClosed();
    expect(scene.store.getState().orderDetails.reviewImgUrls).toEqual([]);
    expect(requests(reviewPath)).toEqual([]);
  });

  test('a failed load offers a retry, and a second visit adds what was delivered meanwhile', async () => {
    // `fetchPastPurchases` throws on a body without `data.products`, which brings up the retry
    // button.
    backend.fail('/main/users/rate-and-review', { body: {}, times: 1 });
    open();
    await press('Try again');
    await screen.findByText(shirt.title);
    act(goBack);
    const later = backend.world.catalogue.list()[2];
    deliver(4, later);
    open();
    // Deliberately not awaited: the products of the first visit must show at once, while the new
    // one may arrive later.
    expect(screen.getByText(shirt.title)).toBeTruthy();
    await screen.findByText(later.title);
  });
});

describe('the last-purchase card', () => {
  const heading = 'Review your last purchase';
  const loadWallet = () =>
    act(() => dispatchAndWait(scene.store.dispatch, fetchWalletBalance({ jwtToken: scene.token })));

  test('returns until it has been closed twice for the same order', async () => {
    deliver(9, shirt);
    await loadWallet();
    // Leaving for another screen and coming home brings the card back after the first closing;
    // otherwise the press in the second pass would find nothing.
    for (let closed = 0; closed < 2; closed += 1) {
      await press('Hide the review card');
      expect(screen.queryByText(heading)).toBeNull();
      await act(async () => navigate('Settings'));
      await act(async () => navigate('home'));
    }
    // Loading the same order again must not bring the card back.
    await loadWallet();
    expect(screen.queryByText(heading)).toBeNull();

    deliver(5, jeans);
    await loadWallet();
    await screen.findByText(heading);
  });

  test('hides once every product is answered, which does not count against the next order', async () => {
    deliver(9, shirt);
    await loadWallet();
    await choose(`Rate ${shirt.title}`, '4 stars');
    expect(sheetStars()).toHaveAccessibleName('4 stars');
    dismiss();
    expect(screen.queryByText(heading)).toBeNull();
    // The review carries only the first name of "Asha Rao".
    await waitFor(() => expect(reviewOf(shirt)).toMatchObject({ rating: 4, name: 'Asha' }));

    // The shirt is in this order too, so the card appears properly only if the earlier answer for
    // it has been forgotten.
    deliver(5, shirt, jeans);
    await loadWallet();
    await screen.findByText(heading);
    expect(scene.store.getState().cart.hideProductsFloatingWidget).toEqual([]);
  });

  test('does not mount the store switch anew when it appears', async () => {
    act(() => void scene.store.dispatch(setIsPlusStore(true)));
    const storeSwitch = () => screen.getByRole('button', { name: 'Switch to Quelto Home' });
    const before = storeSwitch();
    deliver(9, shirt);
    await loadWallet();
    await screen.findByText(heading);
    // The same instance shows that the button stayed mounted. Comparing first keeps a failure
    // message down to a boolean instead of two rendered elements.
    expect(storeSwitch() === before).toBe(true);
  });
});

describe('the feedback form', () => {
  const follow = (form_type: string, number: string | number) =>
    act(() =>
      navigateToNPS(scene.store.dispatch, { form_type, order_number: String(number), source: 'sms' }),
    );
  const answers = () => backend.world.nps.of(scene.customer);

  test('sends each score in order, and thanks only after a successful submit', async () => {
    follow('online_order', deliver(5, shirt).number);
    // Holds the answer with the first score while the second is chosen. Were the two sent side by
    // side, the older could arrive last and wipe out the 9.
    const release = backend.fail(answerPath, { held: true, times: 1 });
    await choose(/recommend Quelto/, '7 out of 10');
    fireEvent(screen.getByPlaceholderText('Add Details...'), 'focus');
    // One score is still missing, so even focusing the text field offers no Submit.
    expect(screen.queryByRole('button', { name: 'Submit' })).toBeNull();
    await choose(/recommend our delivery/, '9 out of 10');
    await act(release);
    await waitFor(() =>
      expect(answers()).toMatchObject([{ recommendation: 7, experience: 9, source: 'sms' }]),
    );

    fireEvent.changeText(screen.getByPlaceholderText('Add Details...'), 'Quick');
    backend.fail(answerPath, { status: 500, times: 1 });
    await press('Submit');
    await screen.findByText('We could not send your feedback. Please try again.');
    expect(screen.queryByText('Thank you for your valuable feedback')).toBeNull();
    await press('Submit');
    await screen.findByText('Thank you for your valuable feedback');
    expect(answers()).toMatchObject([{ recommendation: 7, experience: 9, text: 'Quick' }]);
    // Nothing is pressed here: the app goes home by itself after the thanks.
    await waitFor(() => expect(getRouteName()).toBe('home'));
  });

  test("a second link replaces the form, and another shopper's order is refused", async () => {
    const { world } = backend;
    const bill = world.storeBills.add({
      customerId: scene.customer.id,
      storeId: 'x',
      at: 0,
      lines: [lineFor(jeans)],
    });
    follow('store_order', bill.number);
    await choose(/recommend the store/, '8 out of 10');
    // The backend keeps the store score in `experience`, the field that holds the delivery score
    // for an online order.
    await waitFor(() => expect(answers()).toMatchObject([{ number: bill.number, experience: 8 }]));

    // This shopper has been given only a store bill, so the first order in the world is someone
    // else's.
    follow('online_order', world.orders.allLines()[0].order.number);
    await screen.findByText(/We do not know this order/);
    expect(screen.queryByText(jeans.title)).toBeNull();
  });
});

test('a photo search opens the results and keeps the photo out of the events', async () => {
  act(() => navigate('CameraScreen'));
  await press('Choose from your photos');
  await press('upload');
  expect(getRouteName()).toBe('PLPSearch');
  expect(recordedEvents('image_search')).toHaveLength(2);
  // The mocked picker's URIs start with "file:", so the photo's URI would show up in the recorded
  // events.
  expect(JSON.stringify(recordedEvents())).not.toContain('file:');
});
