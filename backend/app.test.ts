import { hostname } from 'node:os';
import axios from 'axios';
import { testBackend } from './testing';
import { Refusal } from './world/refusal';

const backend = testBackend();
afterEach(() => jest.restoreAllMocks());

const bag = '/main/carts/cart-items/v2';

function request(line: string, data?: unknown, headers = {}) {
  const [method, path] = line.split(' ');
  const { token } = backend.world.signIn('9700000001');
  return axios.request({
    method,
    url: backend.url + path,
    data: typeof data === 'string' ? Buffer.from(data) : data,
    headers: { authorization: `Bearer ${token}`, 'content-type': 'application/json', ...headers },
    validateStatus: () => true,
  });
}

test.each([
  [`POST ${bag}`, undefined, 'The request is not valid'],
  [`POST ${bag}`, '{"broken', 'The request is not valid'],
  [`POST ${bag}`, { product_variant_id: true, quantity: 1 }, 'product_variant_id is missing or not valid'],
  [`DELETE ${bag}`, {}, 'The request is not valid'],
  [`DELETE ${bag}`, [{ type: 'wishlist' }], 'product_id is missing or not valid'],
  ['GET /main/products/search?keyword=a&keyword=b', undefined, 'keyword is missing or not valid'],
  ['GET /main/products/plp/v2?page=-1', undefined, 'page is missing or not valid'],
  ['GET /main/orders/delivery-checker/v1?pincode=12', undefined, 'Enter a valid pincode'],
  // The pattern alone would take minutes.
  ['POST /main/auth/email-otps', { email: '@'.repeat(900_000) }, 'email is missing or not valid'],
])('%s with %j is a 400 with a plain message', async (line, body, message) => {
  const { status, data } = await request(line, body);
  expect({ status, data }).toEqual({ status: 400, data: { message } });
});

test.each([
  [`POST ${bag}`, { product_variant_id: '718363101', quantity: 1, size: null }],
  ['GET /main/orders/delivery-checker/v1?pincode=560001&lat=null&long=null', undefined],
  ['GET /main/products/plp/v2?page=1&limit=100&page=2', undefined],
  ['GET /main/products/chips/v3?product_type=constructor&sort_by=__proto__&__defineGetter__=1', undefined],
])('%s with %j is accepted', async (line, body) => {
  expect((await request(line, body)).status).toBe(200);
});

test('a refusal is sent with its fields; any other error is logged and hidden', async () => {
  const log = jest.spyOn(process.stderr, 'write').mockReturnValue(true);
  const failWith = async (error: Error) => {
    jest.spyOn(backend.world.bags, 'bag').mockImplementation(() => {
      throw error;
    });
    const { status, data } = await request(`GET ${bag}?phone=9000000001`);
    return [status, data];
  };
  expect(await failWith(new Refusal('Wait', 429, { seconds: 30 }))).toEqual([
    429,
    { message: 'Wait', seconds: 30 },
  ]);
  expect(await failWith(new TypeError('a\nbug'))).toEqual([500, { message: 'Something went wrong' }]);
  expect(log.mock.calls).toEqual([[`GET ${bag} failed: TypeError: a bug\n`]]);
});

test.each([
  ['GET', '/remote-config', '*'],
  ['GET', '/phone/api', undefined],
  ['GET', '//phone/api', undefined],
  ['GET', '/%70hone/api', undefined],
  ['POST', '/%70hone//api/sale/', undefined],
])('%s %s and its preflight allow the origin %s', async (method, path, allowed) => {
  const origin = 'https://elsewhere.example';
  const responses = [
    await request(`OPTIONS ${path}`, undefined, { origin, 'access-control-request-method': method }),
    await request(`${method} ${path}`, method === 'POST' ? { value: 'coming' } : undefined, { origin }),
  ];
  expect(responses.map(({ status, headers }) => [status, headers['access-control-allow-origin']])).toEqual([
    [204, allowed],
    [200, allowed],
  ]);
});

test.each([
  ['localhost:8080', 200],
  ['192.168.1.20:8080', 200],
  ['[::1]:8080', 200],
  [hostname(), 200],
  ['quelto', 200],
  ['Shop.Home.ARPA.:8080', 200],
  ['shop.internal', 200],
  ['shop.local:8080', 200],
  ['elsewhere.example:8080', 403],
  ['elsewhere.example.', 403],
  ['127.0.0.1.elsewhere.example', 403],
  ['.local', 403],
])("the phone page's API at the host %s gets status %i; the page itself opens", async (host, status) => {
  // A foreign page can send every header but `Host`.
  const headers = { host, 'x-forwarded-host': 'localhost' };
  expect((await request('GET /phone/api', undefined, headers)).status).toBe(status);
  expect((await request('GET /phone', undefined, headers)).status).toBe(200);
});

test.each([
  ['shop.example:8443', 'https', 'https://shop.example:8443'],
  ['shop.example, inner.example', 'HTTPS, http', 'https://shop.example'],
  ['[::1]:8080', undefined, 'http://[::1]:8080'],
  [undefined, 'https', 'https://quelto'],
  ['shop.example/x?', 'javascript', 'http://quelto'],
  ['me@shop.example', '', 'http://quelto'],
  ['"><script>', 'https:', 'http://quelto'],
])(
  'behind a forwarder that names the host %s and the protocol %s, photos are at %s',
  async (host, proto, origin) => {
    const headers = { host: 'quelto', 'x-forwarded-host': host, 'x-forwarded-proto': proto };
    const { data } = await request('GET /main/products/plp/v2?page=1&limit=1', undefined, headers);
    expect(/"([^"]+)\/media\//.exec(JSON.stringify(data))?.[1]).toBe(origin);
  },
);
