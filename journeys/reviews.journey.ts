import assert from 'node:assert/strict';
import { journey, openCategory } from './harness';

const shirt = 7854271; // Hundreds of ratings, 25 reviews

journey('A shopper reads all reviews and opens their photos', async ({ page, backend }) => {
  const product = backend.world.catalogue.byId(shirt);
  assert(product);
  const { reviews } = backend.world.reviews.ofProduct(product);
  const [{ name, is_review_helpful: likes }] = reviews;
  const press = (name: string | RegExp) => page.getByRole('button', { name }).first().click();

  await openCategory(page, 'Shirts');
  await page.getByText(product.title).first().click();
  await press(/^4.3 612 Ratings and 25 Reviews/);
  await press(`Photo 1 by ${name}`);
  await press('Next photo');
  await press('Close the photos');
  await press('Mark as helpful');
  await page.getByLabel(`${likes + 1} found it helpful`).waitFor();

  await press('View all');
  await page.mouse.move(200, 500);
  const last = page.getByText(reviews[24].review);
  while (!(await last.isVisible())) await page.mouse.wheel(0, 400);
  const pages = backend.asked.filter((request) => request.includes(`reviews/v2?shopify_product_id=${shirt}`));
  assert.deepEqual(
    pages.map((request) => /&page=(\d)/.exec(request)?.[1]),
    ['1', '2', '3'],
  );
});
