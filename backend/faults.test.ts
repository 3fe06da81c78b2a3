import axios from 'axios';
import { type Backend, startBackend } from '.';

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend();
});
afterEach(() => backend.heal());
afterAll(() => backend.close());

const ask = (path: string, method = 'GET', timeout?: number) =>
  axios.request({ method, url: backend.url + path, timeout, validateStatus: () => true }).then(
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
  expect((await ask(messageBar, 'GET', 300)).status).toBe('ECONNABORTED');
  heal();

  backend.fail(messageBar, { late: 100, times: 1 });
  const asked = Date.now();
  expect((await ask(messageBar)).status).toBe(200);
  expect(Date.now() - asked).toBeGreaterThanOrEqual(99);

  backend.fail(messageBar, { body: { data: [] } });
  expect(await ask(messageBar)).toEqual({ status: 200, data: { data: [] } });
});

test('a held response leaves when the test releases it, and the release ends when the client has it', async () => {
  const release = backend.fail(messageBar, { held: true, status: 503, times: 1 });
  const statuses: number[] = [];
  const record = ({ status }: { status: number }) => statuses.push(status);
  ask(messageBar).then(record);
  await ask(messageBar).then(record);
  expect(statuses).toEqual([200]);
  await release();
  expect(statuses).toEqual([200, 503]);
});

test('a held response does not keep the services from closing', async () => {
  const other = await startBackend();
  const release = other.fail('*', { held: true });
  const outcome = axios.get(other.url).catch((error) => error.code);
  while (!other.asked.length) await new Promise(setImmediate);
  await other.close();
  expect(await outcome).toBe('ECONNRESET');
  await release();
});

test('only the named method fails', async () => {
  backend.fail('POST /phone/api/sale', 500);
  expect((await ask('/phone/api/sale', 'POST')).status).toBe(500);
  expect((await ask('/phone/api')).status).toBe(200);
});
