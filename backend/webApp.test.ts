import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gunzipSync, gzipSync } from 'node:zlib';
import axios from 'axios';
import { type Backend, startBackend } from '.';

const folder = mkdtempSync(join(tmpdir(), 'quelto-web-'));
const program = 'start("everything");'.repeat(20);
let backend: Backend;

beforeAll(async () => {
  writeFileSync(join(folder, 'index.html'), '<h1>Shop</h1>');
  writeFileSync(join(folder, 'index-1a2b.js'), program);
  writeFileSync(join(folder, 'index-1a2b.js.gz'), gzipSync(program));
  backend = await startBackend({ webFolder: folder });
});

afterAll(async () => {
  await backend.close();
  rmSync(folder, { recursive: true });
});

/** Returns the raw response. */
async function ask(path: string, accepted: string) {
  const { status, headers, data } = await axios.get(backend.url + path, {
    headers: { 'accept-encoding': accepted },
    decompress: false,
    responseType: 'arraybuffer',
    validateStatus: () => true,
  });
  return { status, headers, content: Buffer.from(data) };
}

test('serves the page without long-term caching', async () => {
  const { headers, content } = await ask('/', 'gzip');
  expect(content.toString()).toBe('<h1>Shop</h1>');
  expect(headers).toMatchObject({ 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-cache' });
});

test('serves the bundle as immutable, compressed if the client accepts it', async () => {
  const packed = await ask('/index-1a2b.js', 'gzip, br');
  expect(gunzipSync(packed.content).toString()).toBe(program);
  expect(packed.headers).toMatchObject({
    'content-type': expect.stringContaining('/javascript'),
    'content-encoding': 'gzip',
    'cache-control': expect.stringContaining('immutable'),
  });
  const plain = await ask('/index-1a2b.js', 'identity');
  expect(plain.content.toString()).toBe(program);
  expect(plain.headers['content-encoding']).toBeUndefined();
});

test('responds with an error for a missing file', async () => {
  expect((await ask('/index-0000.js', 'gzip')).status).toBe(404);
});
