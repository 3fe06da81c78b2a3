import assert from 'node:assert/strict';
import { join } from 'node:path';
import { pictureFolder } from '../backend/media/pictures';
import { addPastOrder, lineFor } from '../backend/world/pastOrders';
import { journey, openCategory } from './harness';
import { keepLogin } from './signIn';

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
  // The page scrolls to the reviews with a delay. A tap on a photo before that is lost.
  const photo = page.getByRole('button', { name: `Photo 1 by ${name}` }).first();
  while (((await photo.boundingBox())?.y ?? Infinity) > 800) await page.waitForTimeout(50);
  await photo.click();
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

journey(
  "A review with a photo, begun on the last-purchase card, shows on the product's page",
  async ({ page, backend }) => {
    const { world } = backend;
    const { customer, token } = world.signIn('9811900000', { name: 'Asha Rao' });
    const product = world.catalogue.byId(shirt);
    assert(product);
    addPastOrder(world, customer, { age: 5, status: 'delivered', lines: [lineFor(product)] });
    const press = (name: string | RegExp) => page.getByRole('button', { name }).first().click();
    await keepLogin(page, customer.id, token);
    await page.reload();

    await page.getByRole('radio', { name: '4 stars' }).click();
    await page.getByLabel('Your review').fill('The collar holds its shape.');
    await press('Add a photo');
    const chooser = page.waitForEvent('filechooser');
    await press('Choose from your photos');
    await (await chooser).setFiles(join(pictureFolder, `product/${shirt}/front.webp`));
    await press(/^upload$/i);
    await press('Submit');
    await page.getByText('Review your last purchase').waitFor({ state: 'hidden' });

    await openCategory(page, 'Shirts');
    await page.getByText(product.title).first().click();
    await press(/613 Ratings and 26 Reviews/);
    await page.getByText('The collar holds its shape.').waitFor();
    await page.getByRole('button', { name: 'Photo 1 by Asha' }).first().waitFor();
  },
);
