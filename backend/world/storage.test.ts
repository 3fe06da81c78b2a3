import fs, {
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import axios from 'axios';
import { type Backend, startBackend } from '..';
import { withStorage } from './storage';

let dataFolder: string;
let backend: Backend;
let log: jest.SpyInstance;
const file = () => join(dataFolder, 'shop.json');

beforeEach(async () => {
  log = jest.spyOn(process.stderr, 'write').mockReturnValue(true);
  dataFolder = mkdtempSync(join(tmpdir(), 'quelto-data-'));
  backend = await startBackend({ dataFolder });
});
afterEach(async () => {
  log.mockRestore();
  await backend.close();
  rmSync(dataFolder, { recursive: true, force: true });
});

async function restart() {
  await backend.close();
  backend = await startBackend({ dataFolder });
}

const bag = (method: string, token: string, data?: unknown) =>
  axios.request({
    method,
    url: `${backend.url}/main/carts/cart-items/v2`,
    headers: { authorization: `Bearer ${token}` },
    data,
    validateStatus: () => true,
  });
const shirt = { product_variant_id: 718363101, quantity: 2 };

test('token, bag, wishlist and helpful marks outlive a restart, until the folder is deleted', async () => {
  const { customer, token } = backend.world.signIn('9700000001');
  const topReview = () => ({ ...backend.world.reviews.ofType('Shirts').reviews[0] });
  backend.world.reviews.markHelpful(topReview().id);
  const marked = topReview();
  backend.world.bags.wish(customer.id, 7183631);
  await bag('POST', token, shirt);

  await restart();
  expect((await bag('GET', token)).data.data.items).toMatchObject([{ ...shirt, size: 'S' }]);
  expect(backend.world.bags.wishlist(customer.id)).toMatchObject([{ productId: 7183631 }]);
  expect(topReview()).toEqual(marked);

  rmSync(dataFolder, { recursive: true });
  await restart();
  expect(backend.world.bags.bag(customer.id)).toEqual([]);
  // The first customer of the new shop has the same id, but the secret is new.
  backend.world.signIn('9700000002');
  expect((await bag('GET', token)).status).toBe(401);
});

test('the file is private, and is written only when something changed', async () => {
  const { token } = backend.world.signIn('9700000001');
  await bag('POST', token, shirt);
  const { ino, mode } = statSync(file());
  if (process.platform !== 'win32') expect(mode & 0o777).toBe(0o600);
  await bag('GET', token);
  expect(statSync(file()).ino).toBe(ino);
});

test('a change that cannot be written is not reported or shown, but public pages still open', async () => {
  const { token } = backend.world.signIn('9700000001');
  rmSync(dataFolder, { recursive: true });
  writeFileSync(dataFolder, 'a file in place of the folder');
  const refused = { ...shirt, quantity: -1 };
  for (const { status, data } of [await bag('POST', token, shirt), await bag('POST', token, refused)]) {
    expect({ status, data }).toEqual({ status: 500, data: { message: 'Something went wrong' } });
  }
  const statusOf = async (path: string) =>
    (await axios.get(backend.url + path, { validateStatus: () => true })).status;
  const open = ['/main/products/plp/v2', '/account/orders', '/media/product/7183631/front.webp'];
  expect(await Promise.all(open.map(statusOf))).toEqual([200, 200, 200]);
  expect([(await bag('GET', token)).status, await statusOf('/phone/api')]).toEqual([500, 500]);

  rmSync(dataFolder);
  expect((await bag('GET', token)).data.data.items).toMatchObject([shirt]);
});

test('a copy that a killed process left behind is removed by the next write', async () => {
  writeFileSync(`${file()}.123.tmp`, '{"customers":');
  await bag('POST', backend.world.signIn('9700000001').token, shirt);
  expect(readdirSync(dataFolder)).toEqual(['shop.json']);
});

describe('two shops on one folder', () => {
  const ended = new Error('The process ended');
  let exit: jest.SpyInstance;
  beforeEach(() => {
    exit = jest.spyOn(process, 'exit').mockImplementation(() => {
      throw ended;
    });
  });
  afterEach(() => jest.restoreAllMocks());

  test('keep what each has confirmed; the one with older data confirms no more, and ends', async () => {
    const { token } = backend.world.signIn('9700000001');
    await bag('POST', token, shirt);
    const [first, second] = [backend, await startBackend({ dataFolder })];
    const other = { product_variant_id: 722312201, quantity: 1 };
    try {
      backend = second;
      expect((await bag('POST', token, other)).status).toBe(200);
      backend = first;
      expect((await bag('POST', token, { ...other, quantity: 9 })).status).toBe(500);
    } finally {
      await second.close();
    }
    expect(exit.mock.calls).toEqual([[1]]);
    expect(log.mock.calls[0]).toEqual([expect.stringMatching(/^This shop ends, .*DATA_FOLDER\.\n$/)]);
    await restart();
    expect((await bag('GET', token)).data.data.items).toMatchObject([shirt, other]);
  });

  test.each([
    ['writeFileSync', ended],
    ['renameSync', 'ENOENT'],
  ] as const)('never both write: one saves during the %s of the other', (step, error) => {
    const [first, second] = ['first', 'second'].map((name) =>
      withStorage(dataFolder, ({ saved, save }) => () => {
        saved<string[]>(name, []).push('order');
        save();
      }),
    );
    const real = fs[step] as (...parameters: unknown[]) => void;
    jest.spyOn(fs, step).mockImplementationOnce((...parameters: unknown[]) => {
      second();
      real(...parameters);
    });
    expect(first).toThrow(error);
    expect(JSON.parse(readFileSync(file(), 'utf8'))).toMatchObject({ second: ['order'] });
  });
});

test("a deleted account's id is not used again", async () => {
  const { customer, token } = backend.world.signIn('9700000001');
  backend.world.customers.remove(customer.id);
  expect((await bag('GET', token)).status).toBe(401);
  await restart();
  expect(backend.world.signIn('9700000002').customer.id).not.toBe(customer.id);
});

test.each([
  '{"customers":',
  '',
  '[]',
  '{"messages":[{"text":"old"}],"bags":[]}',
  '{"customers":{"lastId":"7"}}',
])('a file that holds %j is set aside, and the shop starts empty', async (content) => {
  writeFileSync(file(), content);
  await restart();
  const [aside] = readdirSync(dataFolder).filter((name) => name !== 'shop.json');
  expect(readFileSync(join(dataFolder, aside), 'utf8')).toBe(content);
  expect(log.mock.calls).toEqual([[expect.stringContaining(aside)]]);
  expect(backend.world.messages()).toEqual([]);
});

test('a file that cannot be opened stays where it is, and the start fails with the reason', async () => {
  rmSync(file());
  mkdirSync(file());
  await expect(startBackend({ dataFolder })).rejects.toThrow(`${file()} cannot be opened. EISDIR`);
  expect(readdirSync(dataFolder)).toEqual(['shop.json']);
});

test('a record gets the fields that are newer than the file', () => {
  writeFileSync(file(), '{"orders":{"lastId":7}}');
  const orders = withStorage(dataFolder, ({ saved }) => saved('orders', { lastId: 0, byId: {} }));
  expect(orders).toEqual({ lastId: 7, byId: {} });
});
