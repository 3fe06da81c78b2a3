import path from 'node:path';
import type { FastifyReply } from 'fastify';
import sharp from 'sharp';
import { z } from 'zod';
import type { App } from '../app';
import type { World } from '../world';
import { ringChime } from './chime';
import { drawCoin } from './coin';
import { drawMeasures } from './measure';
import { pictureFile, pictureFolder } from './pictures';

const numbered = (name: string, length: number) =>
  Array.from({ length }, (_, index) => `${name}-${index + 1}`);
const squadPictures = ['banner', ...numbered('apply', 5), ...numbered('create', 3), ...numbered('earn', 2)];

/** Static app images that the shop data does not reference, by path under the two asset base URLs. */
const ownPictures: Record<string, string> = {
  'app_assets/payment_loader.gif': 'scene/loader-payment',
  'app_assets/dot_loader.gif': 'scene/loader-dots-white',
  'app_assets/profile_cover.jpg': 'scene/profile-cover',
  'app_assets/notification_nudge.jpg': 'scene/nudge',
  'app_assets/creators_terms.jpg': 'scene/squad-banner',
  'gift_cards/banner.webp': 'scene/gift-landing',
  'gift_cards/1.jpg': 'scene/gift-card-1',
  'gift_cards/2.jpg': 'scene/gift-card-2',
  'gift_cards/3.jpg': 'scene/gift-card-3',
  'gift_cards/4.jpg': 'scene/gift-card-4',
  'gift_cards/5.jpg': 'scene/gift-card-5',
  'files/black_dot_loader.gif': 'scene/loader-dots-black',
  'files/Loading_black_1.gif': 'scene/loader-light',
  'files/Loading_white_1.gif': 'scene/loader-dark',
  ...Object.fromEntries(squadPictures.map((name) => [`creators/${name}.jpg`, `scene/squad-${name}`])),
};

const widths = [160, 240, 360, 540, 720, 1080];
/** Half a phone's screen in device pixels. */
const gridWidth = 540;

/** A hint that cannot be read is ignored, so that the image still loads. */
const hint = z.coerce.number().positive().optional().catch(undefined);
const sizeHints = z.object({ quality: hint, width: hint });
type SizeHints = z.output<typeof sizeHints>;

const fileRoute = { schema: { params: z.object({ '*': z.string() }), querystring: sizeHints } };

/** Serves images, videos and the chime. */
export function media(app: App, world: World) {
  const made = new Map<string, Promise<Buffer | undefined>>();

  /** Caches a generated image by name. */
  function once(name: string, make: () => Promise<Buffer | undefined>) {
    const known = made.get(name) ?? make();
    made.set(name, known);
    return known;
  }

  /**
   * Scales down an image requested at less than full quality, so that a product grid does not load full-screen
   * images. Resolves to undefined when the original should be sent.
   */
  async function shrink(file: string, { quality = 100, width }: SizeHints) {
    const source = path.join(pictureFolder, file);
    const isPicture = source.startsWith(pictureFolder + path.sep) && source.endsWith('.webp');
    if (!isPicture || (!width && quality >= 100)) return undefined;
    const picture = sharp(source);
    const { width: fullWidth, pages = 1 } = await picture.metadata();
    // Other images fill the screen and are already compressed for that.
    const wanted = width || (file.startsWith('product/') ? gridWidth : fullWidth);
    const step = widths.find((each) => each >= wanted);
    if (pages > 1 || !step || step >= fullWidth) return undefined;
    return once(`${file} ${step}`, () => picture.resize(step).webp({ quality: 72 }).toBuffer());
  }

  const keep = (reply: FastifyReply, type: string, content: Buffer) =>
    reply.header('cache-control', 'public, max-age=2592000').type(type).send(content);

  async function send(file: string, hints: SizeHints, reply: FastifyReply) {
    const smaller = await shrink(file, hints).catch(() => undefined);
    return smaller ? keep(reply, 'image/webp', smaller) : reply.sendFile(file, pictureFolder);
  }

  app.get('/media/*', fileRoute, ({ params, query }, reply) => send(params['*'], query, reply));

  const named = { ...world.shop.fixed_media, ...ownPictures };
  for (const folder of ['assets', 'store']) {
    app.get(`/media/${folder}/*`, fileRoute, ({ params, query }, reply) => {
      const file = pictureFile(named[params['*']] ?? '');
      return file ? send(file, query, reply) : reply.callNotFound();
    });
  }

  app.get('/media/store/files/Coin_Transparent.png', async (_, reply) =>
    keep(reply, 'image/webp', (await once('coin', drawCoin)) as Buffer),
  );
  app.get('/media/assets/typ-sound.mp3', (_, reply) => keep(reply, 'audio/wav', ringChime()));

  app.get(
    '/media/assets/how-to-measure/how-to-measure/:garment/:file',
    { schema: { params: z.object({ garment: z.string(), file: z.string() }) } },
    async ({ params: { garment, file } }, reply) => {
      const side = file.includes('back') ? 'back' : 'front';
      const drawing = await once(`${garment} ${side}`, () => drawMeasures(garment, side));
      return drawing ? keep(reply, 'image/webp', drawing) : reply.callNotFound();
    },
  );
}
