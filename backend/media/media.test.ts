/*
 * Tests the media routes over HTTP against one backend, started before the tests and closed after
 * them. load requests only the path and query of an address, so absolute asset URLs also reach
 * this backend. The cases cover byte ranges, scaling, animation and whether the app's addresses
 * answer at all.
 */
import axios from 'axios';
import sharp from 'sharp';
import * as media from '#/core/vocabulary/media';
import { sizeChartImages } from '#/core/vocabulary/sizes';
import { appAssetsBaseUrl } from '#/net/settings';
import { type Backend, startBackend } from '..';

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());

const load = (address: string, headers = {}) =>
  axios.get<Buffer>(
    backend.url + new URL(address, backend.url).pathname + new URL(address, backend.url).search,
    {
      headers,
      responseType: 'arraybuffer',
      // Error statuses come back as normal answers, so the tests can compare them instead of axios
      // throwing.
      validateStatus: () => true,
    },
  );

test('a video supports range requests', async () => {
  const video = '/media/scene/hero-ferry.mp4';
  const whole = await load(video);
  const part = await load(video, { range: 'bytes=100-199' });
  expect(part.status).toBe(206);
  expect(part.headers['content-range']).toBe(`bytes 100-199/${whole.data.length}`);
  expect(part.data.equals(whole.data.subarray(100, 200))).toBe(true);
  expect(whole.headers['cache-control']).toContain('max-age=2592000');
});

// The original is 675 wide. A width of 200 is rounded up to the 240 step, quality 50 alone gives
// the grid's 540, and 4000 exceeds every step, so the original is sent.
test.each([
  ['', 675],
  ['?quality=100', 675],
  ['?quality=50', 540],
  ['?width=200', 240],
  ['?quality=50&width=4000', 675],
])('a product image requested with "%s" is %i pixels wide', async (wish, width) => {
  const { data, headers } = await load(`/media/product/7183631/front.webp${wish}`);
  expect(headers['content-type']).toBe('image/webp');
  expect(await sharp(data).metadata()).toMatchObject({ width, height: width * 1.6 });
});

test('a loader stays animated at any quality', async () => {
  const { data } = await load(`${media.dotLoader}?quality=50`);
  expect((await sharp(data).metadata()).pages).toBeGreaterThan(1);
});

test('every static image, video and sound of the app is served', async () => {
  const drawings = Object.values(sizeChartImages)
    .flatMap((sides) => Object.values(sides))
    .map((file) => `${appAssetsBaseUrl}/how-to-measure/how-to-measure${file}`);
  // Spreading imgUrls lifts its addresses to the top level; the emptied key is then dropped by the
  // filter.
  const addresses = [...Object.values({ ...media, ...media.imgUrls, imgUrls: '' }), ...drawings].filter(
    Boolean,
  );
  const answers = await Promise.all(addresses.map((address) => load(address)));
  expect(addresses.filter((_, index) => answers[index].status !== 200)).toEqual([]);
});
