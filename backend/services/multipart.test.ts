import axios from 'axios';
import { createApp } from '../app';
import { uploads } from '../media/uploads';
import { createWorld } from '../world';
import { receiveForm } from './multipart';
import { signedIn } from './signedIn';

const world = createWorld();
const app = createApp();
const [owner, other] = ['9730000001', '9730000002'].map((phone) => world.signIn(phone));
let url: string;

beforeAll(async () => {
  uploads(app, world);
  app.post('/try', async (request) => {
    const customer = signedIn(world, request);
    const { files, fields } = await receiveForm(request, { kinds: ['image'], maxMegabytes: 1, maxFiles: 2 });
    return files.map((file) => world.uploads.save(customer, file, { isPrivate: fields.private === 'yes' }));
  });
  url = await app.listen();
});
afterAll(() => app.close());

const jpeg = (size = 20) => Buffer.alloc(size).fill('\xff\xd8\xff', 0, 3, 'latin1');
const as = (token?: string, headers = {}) => ({
  headers: { ...headers, authorization: token && `Bearer ${token}` },
  validateStatus: () => true,
});

/** Every file claims to be a JPEG with a name that would leave the folder. */
function upload(files: Buffer[], isPrivate = 'no') {
  const head = (part: string) => Buffer.from(`--x\r\nContent-Disposition: form-data; ${part}\r\n\r\n`);
  const fileHead = head('name="image"; filename="../a.jpg"\r\nContent-Type: image/jpeg');
  const body = Buffer.concat([
    ...files.flatMap((file) => [fileHead, file, Buffer.from('\r\n')]),
    head('name="private"'),
    Buffer.from(`${isPrivate}\r\n--x--\r\n`),
  ]);
  return axios.post(
    `${url}/try`,
    body,
    as(owner.token, { 'content-type': 'multipart/form-data; boundary=x' }),
  );
}

test.each([
  ['markup named like an image', [Buffer.from('<svg onload="alert(1)"/>')], 415],
  ['a video', [Buffer.from('....ftypisom')], 415],
  ['a file over the limit', [jpeg(1024 * 1024 + 1), jpeg()], 413],
  ['too many files', [jpeg(), jpeg(), jpeg()], 400],
])('%s is refused', async (_, files, status) => {
  expect(await upload(files)).toMatchObject({ status, data: { message: expect.any(String) } });
});

test('an upload is named by the server, served in ranges, and only its owner may refer to it', async () => {
  const [name] = (await upload([jpeg()])).data;
  const address = `${url}/media/${name}`;

  expect(name).toMatch(/^upload\/\w{32}\.jpg$/);
  expect(await axios.get(address, as(undefined, { range: 'bytes=4-' }))).toMatchObject({
    status: 206,
    headers: { 'content-type': 'image/jpeg', 'content-range': 'bytes 4-19/20' },
  });
  expect(world.uploads.ownedBy(owner.customer, address)).toBe(name);
  expect(() => world.uploads.ownedBy(other.customer, address)).toThrow();
});

test('a private upload is served to its owner only', async () => {
  const [name] = (await upload([jpeg()], 'yes')).data;
  const responses = await Promise.all(
    [owner.token, other.token, undefined].map((token) => axios.get(`${url}/media/${name}`, as(token))),
  );
  expect(responses.map(({ status }) => status)).toEqual([200, 404, 401]);
});
