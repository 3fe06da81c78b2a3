import axios from 'axios';
import sharp from 'sharp';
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

/** A landscape photo that was taken with the phone upright. */
const photo = () =>
  sharp({ create: { width: 30, height: 20, channels: 3, background: 'navy' } })
    .withExif({ IFD0: { Artist: 'Somebody' } })
    .withMetadata({ orientation: 6 })
    .jpeg()
    .toBuffer();

/** Every file claims to be a JPEG with a name that would leave the folder. */
function upload(files: Buffer[], isPrivate = 'no', length?: number) {
  const head = (part: string) => Buffer.from(`--x\r\nContent-Disposition: form-data; ${part}\r\n\r\n`);
  const fileHead = head('name="image"; filename="../a.jpg"\r\nContent-Type: image/jpeg');
  const body = Buffer.concat([
    ...files.flatMap((file) => [fileHead, file, Buffer.from('\r\n')]),
    head('name="private"'),
    Buffer.from(`${isPrivate}\r\n--x--\r\n`),
  ]);
  return axios.post(
    `${url}/try`,
    body.subarray(0, length),
    as(owner.token, { 'content-type': 'multipart/form-data; boundary=x' }),
  );
}

test.each([
  ['markup named like an image', [Buffer.from('<svg onload="alert(1)"/>')], 415],
  ['a video', [Buffer.from('....ftypisom')], 415],
  ['a file over the limit', [jpeg(1024 * 1024 + 1), jpeg()], 413],
  ['too many files', [jpeg(), jpeg(), jpeg()], 400],
  ['an image that cannot be read', [jpeg()], 415],
])('%s is refused', async (_, files, status) => {
  expect(await upload(files)).toMatchObject({ status, data: { message: expect.any(String) } });
});

test('a form that was cut off is refused', async () => {
  expect((await upload([jpeg(500)], 'no', 300)).status).toBe(400);
});

test('an upload is named by the server, served in ranges, and only its owner may refer to it', async () => {
  const [name] = (await upload([await photo()])).data;
  const address = `${url}/media/${name}`;

  expect(name).toMatch(/^upload\/\w{32}\.webp$/);
  expect(await axios.get(address, as(undefined, { range: 'bytes=4-19' }))).toMatchObject({
    status: 206,
    headers: { 'content-type': 'image/webp', 'content-range': expect.stringMatching(/^bytes 4-19\/\d+$/) },
  });
  expect(world.uploads.ownedBy(owner.customer, address)).toBe(name);
  expect(() => world.uploads.ownedBy(other.customer, address)).toThrow();
});

test('a stored image is upright and has no EXIF data; a HEIC file stays as it is', async () => {
  const heic = Buffer.from('....ftypheic....');
  const names: string[] = (await upload([await photo(), heic])).data;
  const [image, untouched] = names.map((name) => world.uploads.open(name)?.read());
  const { width, height, exif } = await sharp(image).metadata();
  expect({ width, height, exif }).toEqual({ width: 20, height: 30, exif: undefined });
  expect(untouched).toEqual(heic);
});

test('a private upload is served to its owner only', async () => {
  const [name] = (await upload([await photo()], 'yes')).data;
  const responses = await Promise.all(
    [owner.token, other.token, undefined].map((token) => axios.get(`${url}/media/${name}`, as(token))),
  );
  expect(responses.map(({ status }) => status)).toEqual([200, 404, 401]);
});
