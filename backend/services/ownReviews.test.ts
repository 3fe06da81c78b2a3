import { Blob } from 'node:buffer';
import { readFileSync } from 'node:fs';
import path from 'node:path';
import axios from 'axios';
import sharp from 'sharp';
import { day } from '#/core/utils/timeUnits';
import { pictureFolder } from '../media/pictures';
import { testBackend } from '../testing';
import { addPastOrder, lineFor } from '../world/pastOrders';
import type { Product } from '../world/products';
import { checkFile } from '../world/uploads';

const backend = testBackend();

const photo = () =>
  sharp({ create: { width: 8, height: 8, channels: 3, background: 'navy' } })
    .withExif({ IFD0: { Artist: 'Somebody' } })
    .jpeg()
    .toBuffer();

function postForm(url: string, fields: object, files: Buffer[], token?: string) {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, String(value));
  for (const file of files) form.append('review_images', new Blob([Uint8Array.from(file)]) as never);
  const headers = { authorization: token && `Bearer ${token}` };
  return axios.post(backend.url + url, form, { headers, validateStatus: () => true });
}

let shoppers = 0;

function buyer(product: Product, status: 'shipped' | 'delivered' = 'delivered') {
  const { customer, token } = backend.world.signIn(String(9_811_800_000 + shoppers++), { name: 'Asha Rao' });
  const order = addPastOrder(backend.world, customer, { age: 5, status, lines: [lineFor(product)] });
  const review = (fields: object, files: Buffer[] = []) =>
    postForm(
      '/main/products/reviews',
      { shopify_product_id: product.shopify_product_id, rating: 5, ...fields },
      files,
      token,
    );
  return { customer, token, order, review };
}

test("a review shows first on the product's page under the token's name, and counts once", async () => {
  const [product] = backend.world.catalogue.list();
  const pageUrl = `${backend.url}/main/products/reviews/v2?shopify_product_id=${product.shopify_product_id}`;
  const before = (await axios.get(pageUrl)).data.data;
  const { review } = buyer(product);
  await review({ review: 'Fits well', name: 'Somebody else' }, [await photo()]);
  // A rating sent alone keeps the review's text and photos.
  await review({ rating: 1, review: '' });

  const after = (await axios.get(pageUrl)).data.data;
  expect(after.total_count).toBe(before.total_count + 1);
  expect(after.rating_breakdown).toEqual({
    ...before.rating_breakdown,
    '1_star': before.rating_breakdown['1_star'] + 1,
  });
  expect(after.products[0]).toMatchObject({ name: 'Asha', rating: 1, review: 'Fits well' });
  expect(after.products[0]).not.toHaveProperty('customerId');
  const image = await axios.get(after.products[0].review_images[0], { responseType: 'arraybuffer' });
  expect((await sharp(image.data).metadata()).exif).toBeUndefined();
});

test("a deleted account's review stays, without name and photos; its uploads and reminders go", async () => {
  const [, product] = backend.world.catalogue.list();
  const { customer, token, review } = buyer(product);
  const { data } = await review({ review: 'Fits well' }, [await photo()]);
  const [image] = data.data.review_details.review_images;
  const headers = { authorization: `Bearer ${token}` };
  await axios.post(`${backend.url}/main/tasks/notify`, {}, { headers });
  backend.world.chatReminders.add(customer);
  const notice = { product_name: '', shopify_product_id: 1, variant_id: 1, size: 'S' } as const;
  const others = { ...notice, request_type: 'notify_me', phone_number: '9811899999' } as const;
  backend.world.productRequests.push({ ...others, phone_number: customer.phone }, others);

  await axios.delete(`${backend.url}/main/users/user/v2`, { headers });
  expect(backend.world.reviews.ofProduct(product).reviews[0]).toMatchObject({
    name: '',
    review: 'Fits well',
    review_images: [],
  });
  expect((await axios.get(image, { validateStatus: () => true })).status).toBe(404);
  expect(backend.world.productRequests).toEqual([others]);
  backend.world.sale.set('running');
  backend.world.clock.pass(day);
  expect(backend.world.messages().filter(({ to }) => to === customer.phone)).toEqual([]);
});

test('ratings move the average of every colour of the style', async () => {
  const { catalogue } = backend.world;
  const [product] = catalogue
    .list()
    .filter(({ rating, color_variants }) => rating.count && color_variants.length)
    .sort((a, b) => a.rating.count - b.rating.count);
  const { average } = product.rating;
  await buyer(product).review({ rating: 1 });
  expect(catalogue.byId(product.color_variants[0].shopify_product_id)?.rating.average).toBeLessThan(average);
});

test('refuses what the shopper may not write', async () => {
  const [product, other] = backend.world.catalogue.list();
  const theirs = (await buyer(product).review({}, [await photo()])).data.data.review_details;
  const { customer, review } = buyer(product);
  const ownDocument = backend.world.uploads.save(customer, checkFile(await photo()) as never);
  const responses = {
    signedOut: await postForm('/main/products/reviews', {}, []),
    notBought: await review({ shopify_product_id: other.shopify_product_id }),
    notDelivered: await buyer(product, 'shipped').review({}),
    theirReview: await review({ id: theirs.id }),
    theirPhoto: await review({ existing_review_images: JSON.stringify(theirs.review_images) }),
    otherUpload: await review({ existing_review_images: JSON.stringify([ownDocument]) }),
    sixStars: await review({ rating: 6 }),
    brokenPhoto: await review({}, [(await photo()).subarray(0, 20)]),
  };
  expect(Object.values(responses).map(({ status }) => status)).toEqual([
    401, 403, 403, 404, 400, 400, 400, 415,
  ]);
  expect(backend.world.reviews.by(customer, product.shopify_product_id)).toBeUndefined();
});

test('each photo earns a member coins once, 50 in all', async () => {
  const { coins, catalogue } = backend.world;
  const { customer, review } = buyer(catalogue.list()[2]);
  customer.club.isMember = true;
  const before = coins.balance(customer);
  const earned = [];
  for (const count of [1, 1, 3, 4, 2]) {
    await review({}, Array(count).fill(await photo()));
    earned.push(coins.balance(customer) - before);
  }
  expect(earned).toEqual([2500, 2500, 4500, 5000, 5000]);
});

test("feedback on another shopper's order is refused", async () => {
  const [product] = backend.world.catalogue.list();
  const [owner, other] = [buyer(product), buyer(product)];
  const answer = {
    formType: 'online_order',
    shopifyOrderNumber: owner.order.number,
    freeTextFeedback: '',
    triggerEvent: '',
  };
  const { status } = await axios.post(`${backend.url}/admin/v1/nps/auth/response`, answer, {
    headers: { authorization: `Bearer ${other.token}` },
    validateStatus: () => true,
  });
  expect(status).toBe(404);
});

test.each(['Jeans', 'T-Shirts'])(
  'a photo of the back of %s finds that product among the first five',
  async (type) => {
    const product = backend.world.catalogue
      .list()
      .find((each) => each.shopify_product_type === type) as Product;
    const file = readFileSync(path.join(pictureFolder, `product/${product.shopify_product_id}/back.webp`));
    const url = '/image-search/v1/product/search_by_image?app_key=a&placement_id=1&page=1&limit=5';
    const { data } = await postForm(url, {}, [file]);
    expect(data.result).toHaveLength(5);
    expect(data.result).toContainEqual(expect.objectContaining({ product_id: product.shopify_product_id }));
  },
);
