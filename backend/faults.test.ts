import axios from 'axios';
import { type Backend, startBackend } from '.';

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend();
});
afterEach(() => backend.heal());
afterAll(() => backend.close());

const ask = (path: string, method = 'GET') =>
  axios.request({ method, url: backend.url + path, timeout: 300, validateStatus: () => true }).then(
    ({ status, data }) => ({ status, data }),
    (error) => ({ status: error.code, data: undefined }),
  );
const messageBar = '/admin/v1/public/message-bar';

test('a path fails the given number of times, then recovers', async () => {
  backend.fail('/v1/public/message-bar', { status: 503, times: 2 });
  const statuses = [];
  for (let time = 0; time < 3; time += 1) statuses.push((await ask(messageBar)).status);
  expect(statuses).toEqual([503, 503, 200]);
});

test('a path fails until it is healed, its neighbours do not', async () => {
  const heal = backend.fail('/v1/home/*', 500);
  expect((await ask('/admin/v1/home/static/banners')).status).toBe(500);
  expect((await ask(messageBar)).status).toBe(200);
  heal();
  expect((await ask('/admin/v1/home/static/banners')).status).toBe(200);
});

test('a path can hang, respond late, or return a custom response', async () => {
  const heal = backend.fail(messageBar, 'hang');
  expect((await ask(messageBar)).status).toBe('ECONNABORTED');
  heal();

  backend.fail(messageBar, { late: 100, times: 1 });
  const asked = Date.now();
  expect((await ask(messageBar)).status).toBe(200);
  expect(Date.now() - asked).toBeGreaterThanOrEqual(99);

  backend.fail(messageBar, { body: { data: [] } });
  expect(await ask(messageBar)).toEqual({ status: 200, data: { data: [] } });
});

test('only the named method fails', async () => {
  backend.fail('POST /phone/api/sale', 500);
  expect((await ask('/phone/api/sale', 'POST')).status).toBe(500);
  expect((await ask('/phone/api')).status).toBe(200);
});
