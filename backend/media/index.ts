import path from 'node:path';
import type { FastifyInstance, FastifyReply } from 'fastify';
import sharp from 'sharp';
import type { World } from '../world';
import { ringChime } from './chime';
import { drawCoin } from './coin';
import { drawMeasures } from './measure';
import { pictureFile, pictureFolder } from './pictures';

/** The app's own pictures that the shop's data do not name, by their path under the two addresses for them. */
const ownPictures: Record<string, string> = {
  'app_assets/payment_loader.gif': 'scene/loader-payment',
  'app_assets/dot_loader.gif': 'scene/loader-dots-white',
  'app_assets/profile_cover.jpg': 'scene/profile-cover',
  'app_assets/notification_nudge.jpg': 'scene/nudge',
  'files/black_dot_loader.gif': 'scene/loader-dots-black',
  'files/Loading_black_1.gif': 'scene/loader-light',
  'files/Loading_white_1.gif': 'scene/loader-dark',
};

const widths = [160, 240, 360, 540, 720, 1080];
/** Half a phone's screen, as fine as it draws. */
const gridWidth = 540;

type Request = { Params: { '*': string }; Querystring: { quality?: string; width?: string } };

/** Pictures, films and one sound. */
export function media(app: FastifyInstance, world: World) {
  const made = new Map<string, Promise<Buffer | undefined>>();

  /** What takes work is done once and kept. */
  function once(name: string, make: () => Promise<Buffer | undefined>) {
    const known = made.get(name) ?? make();
    made.set(name, known);
    return known;
  }

  /**
   * A picture asked for in less than full quality comes smaller, so that a grid of products neither loads nor decodes
   * pictures made for a whole screen. Nothing comes back where the picture is best sent as it is.
   */
  async function shrink(file: string, { quality = '100', width }: Request['Querystring']) {
    const source = path.join(pictureFolder, file);
    const isPicture = source.startsWith(pictureFolder + path.sep) && source.endsWith('.webp');
    if (!isPicture || (!width && Number(quality) >= 100)) return undefined;
    const picture = sharp(source);
    const { width: fullWidth, pages = 1 } = await picture.metadata();
    // What is no product fills the screen, and is compressed for that already.
    const wanted = Number(width) || (file.startsWith('product/') ? gridWidth : fullWidth);
    const step = widths.find((each) => each >= wanted);
    if (pages > 1 || !step || step >= fullWidth) return undefined;
    return once(`${file} ${step}`, () => picture.resize(step).webp({ quality: 72 }).toBuffer());
  }

  const keep = (reply: FastifyReply, type: string, content: Buffer) =>
    reply.header('cache-control', 'public, max-age=2592000').type(type).send(content);

  async function send(file: string, wish: Request['Querystring'], reply: FastifyReply) {
    const smaller = await shrink(file, wish).catch(() => undefined);
    return smaller ? keep(reply, 'image/webp', smaller) : reply.sendFile(file, pictureFolder);
  }

  app.get<Request>('/media/*', ({ params, query }, reply) => send(params['*'], query, reply));

  const named = { ...world.shop.fixed_media, ...ownPictures };
  for (const folder of ['assets', 'store']) {
    app.get<Request>(`/media/${folder}/*`, ({ params, query }, reply) => {
      const file = pictureFile(named[params['*']] ?? '');
      return file ? send(file, query, reply) : reply.callNotFound();
    });
  }

  app.get('/media/store/files/Coin_Transparent.png', async (_, reply) =>
    keep(reply, 'image/webp', (await once('coin', drawCoin)) as Buffer),
  );
  app.get('/media/assets/typ-sound.mp3', (_, reply) => keep(reply, 'audio/wav', ringChime()));

  app.get<{ Params: { garment: string; file: string } }>(
    '/media/assets/how-to-measure/how-to-measure/:garment/:file',
    async ({ params: { garment, file } }, reply) => {
      const side = file.includes('back') ? 'back' : 'front';
      const drawing = await once(`${garment} ${side}`, () => drawMeasures(garment, side));
      return drawing ? keep(reply, 'image/webp', drawing) : reply.callNotFound();
    },
  );
}
