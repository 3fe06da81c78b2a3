/*
 * Checks the reviews feature mostly through what a user can see and press, with the components
 * rendered inside InApp on a real store that talks to a test backend. The strip's tiles and the
 * choice of a photo's product are tested as plain functions. The backend is shared by the whole
 * file, while each test gets a new store, so loaded reviews don't carry over but changes made on
 * the backend do.
 */
import { fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import { type AppStore, createStore } from '#/app/store';
import { push } from '#/core/navigation';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../backend/testing';
import { prepareImageData } from './components/ImageStrip';
import { Reviews } from './components/Reviews';
import { TruncatedText } from './components/TruncatedText';
import { fetchProductReviews, fetchProductReviewsImages } from './reviewsSlice';
import { productOf } from './reviewText';

// Only push is replaced, so the tests can read the route it was given; the rest of the navigation
// module, such as isInFront, stays real.
jest.mock('#/core/navigation', () => ({ ...jest.requireActual('#/core/navigation'), push: jest.fn() }));

const tee = 7497243;
const about = { shopify_product_id: tee };

const backend = testBackend();
let store: AppStore;
beforeEach(() => {
  store = createStore();
});

/**
 * The store is read when this is called, so each test renders with the one its beforeEach created.
 */
const show = (element: React.ReactElement) => render(<InApp store={store}>{element}</InApp>);

test('a product page shows two reviews and a link to all photos', async () => {
  // Neither request is awaited here; the find queries below wait for their results to appear.
  store.dispatch(fetchProductReviews({ ...about, limit: 10 }));
  store.dispatch(fetchProductReviewsImages({ ...about, limit: 18 }));
  show(<Reviews inPDP inPDPReview="style" productId={tee} productType="T-Shirts" />);
  expect(await screen.findAllByText('Verified User')).toHaveLength(2);

  // The strip shows five photos and counts the others, so a 7 here means a total of 12.
  fireEvent.press(await screen.findByRole('button', { name: '7 more customer images' }));
  expect(push).toHaveBeenCalledWith('ReviewImages', {
    selectedReview: 'style',
    selectedProductId: tee,
    selectedProductType: 'T-Shirts',
  });

  fireEvent.press(screen.getByRole('button', { name: 'Photo 1 by Karthik' }));
  expect(screen.getByText('Twelfth Man Tee in Navy')).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'Close the photos' }));
  // queryByText returns null for a missing element, where getByText would throw.
  expect(screen.queryByText('Twelfth Man Tee in Navy')).toBeNull();
});

test('a like updates the count at once and sends one request', async () => {
  const [first] = backend.world.reviews.ofType('T-Shirts').reviews;
  // Copied before the press, because the backend's own review object is what the request changes
  // later.
  const before = first.is_review_helpful;
  store.dispatch(fetchProductReviews({ ...about, limit: 10 }));
  show(<Reviews inPDP inPDPReview="style" productId={tee} productType="T-Shirts" />);
  fireEvent.press((await screen.findAllByRole('button', { name: 'Mark as helpful' }))[0]);
  // Found without waiting: the label has to change at once, before the backend answers.
  const heart = screen.getByRole('button', { name: 'Not helpful after all' });
  fireEvent.press(heart); // a slip of the finger
  // The quick second press must be ignored, so the count stays one up. From 4 it goes to 5, stays
  // at 5 after the slip, and returns to 4 only with the later press below.
  expect(screen.getByText(String(before + 1))).toBeTruthy();
  await waitFor(() => expect(first.is_review_helpful).toBe(before + 1));

  const later = Date.now() + 1000;
  // Moves the clock one second ahead, so the next press counts as a deliberate one. It is restored
  // straight after the press to keep the faked time away from other code.
  jest.spyOn(Date, 'now').mockReturnValue(later);
  fireEvent.press(heart);
  jest.mocked(Date.now).mockRestore();
  expect(screen.getByText(String(before))).toBeTruthy();
});

// Each row gives the photos held, the total reported and the tiles expected. In the third row the
// total is 9 but only five photos are held, so the overlay counts 4 and has no picture behind it.
test.each([
  [5, 5, ['0', '1', '2', '3', '4']],
  [9, 9, ['0', '1', '2', '3', '4', '+4 over 5']],
  [5, 9, ['0', '1', '2', '3', '4', '+4 over undefined']],
  [0, 0, []],
])('%s photos of %s fill a strip', (held, imagesTotalCount, tiles) => {
  const images = Array.from({ length: held }, (_, image) => ({ image: String(image), review_id: image }));
  const shown = prepareImageData({ images, imagesTotalCount }).map(({ image, isOverlay, count }) =>
    isOverlay ? `+${count} over ${image}` : image,
  );
  expect(shown).toEqual(tiles);
});

test('only a long review can be folded', () => {
  show(
    <>
      <TruncatedText review={'a'.repeat(156)} />
      <TruncatedText review={'b'.repeat(157)} />
    </>,
  );
  // getByRole throws if it finds more than one match, so this also proves that the review of 156
  // characters has no button and the one of 157 has.
  const more = screen.getByRole('button');
  expect(within(more).getByText(/View More/)).toBeTruthy();
  fireEvent.press(more);
  expect(within(more).getByText(/View Less/)).toBeTruthy();
});

// The order is the photo's own product details, then the same details nested under data.products,
// then the product of the page. The id is read from id in the first and from shopify_product_id in
// the others.
test('a photo takes its product from the first available source', () => {
  const photo = { image: '', review_id: 1 };
  const shirt = { title: 'Shirt', preview_image: 'shirt.webp', selling_price: 900 };
  const shown = { title: 'Shirt', image: 'shirt.webp', price: 900 };
  expect(productOf({ ...photo, product_details: { ...shirt, id: 7 } })).toEqual({ ...shown, productId: 7 });
  const nested = { data: { products: { ...shirt, shopify_product_id: 8 } } };
  expect(productOf({ ...photo, product_details: nested })).toEqual({ ...shown, productId: 8 });
  const page = { ...shirt, shopify_product_id: 9 } as never;
  expect(productOf(photo, page)).toEqual({ ...shown, productId: 9 });
});
