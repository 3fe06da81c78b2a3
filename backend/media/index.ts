import path from 'node:path';
import { type FastifyInstance, type FastifyReply, type FastifyRequest } from 'fastify';
import sharp from 'sharp';
import { type World } from '../world';
import { pictureFile, pictureFolder } from './pictures';

/** The app's loaders, by their path under the two addresses for its own pictures. */
const loaders: Record<string, string> = {
  'app_assets/payment_loader.gif': 'scene/loader-payment',
  'app_assets/dot_loader.gif': 'scene/loader-dots-white',
  'files/black_dot_loader.gif': 'scene/loader-dots-black',
  'files/Loading_black_1.gif': 'scene/loader-light',
  'files/Loading_white_1.gif': 'scene/loader-dark',
};

const widths = [160, 240, 360, 480, 720, 1080];

type Wish = { quality?: string; width?: string };

/**
 * Pictures and films. A picture asked for in less than full quality comes smaller, so that a grid of products
 * neither loads nor decodes pictures made for a whole screen.
 */
export function media(app: FastifyInstance, world: World) {
  const smaller = new Map<string, Promise<Buffer>>();

  async function shrink(file: string, { quality = '100', width }: Wish): Promise<Buffer | undefined> {
    if (!file.endsWith('.webp') || (!width && Number(quality) >= 100)) return undefined;
    const source = path.join(pictureFolder, file);
    const picture = sharp(source);
    const { width: fullWidth, pages = 1 } = await picture.metadata();
    const wanted = Number(width) || fullWidth * (2 / 3);
    const step = widths.find((each) => each >= wanted);
    if (pages > 1 || !step || step >= fullWidth) return undefined;
    const key = `${file} ${step}`;
    const known = smaller.get(key);
    if (known) return known;
    const made = picture.resize(step).webp({ quality: 72 }).toBuffer();
    smaller.set(key, made);
    return made;
  }

  async function answer(file: string, { query }: FastifyRequest, reply: FastifyReply) {
    const picture = await shrink(file, query as Wish).catch(() => undefined);
    if (!picture) return reply.sendFile(file, pictureFolder);
    return reply.header('cache-control', 'public, max-age=2592000').type('image/webp').send(picture);
  }

  const fixed = { ...world.shop.fixed_media, ...loaders };
  for (const folder of ['assets', 'store']) {
    app.get<{ Params: { '*': string } }>(`/media/${folder}/*`, (request, reply) => {
      const file = pictureFile(fixed[request.params['*']] ?? '');
      return file ? answer(file, request, reply) : reply.callNotFound();
    });
  }
  app.get<{ Params: { '*': string } }>('/media/*', (request, reply) =>
    answer(request.params['*'], request, reply),
  );
}
