import { readdirSync } from 'node:fs';
import path from 'node:path';
import { uploadName } from '../world/uploads';

export const pictureFolder = path.join(__dirname, 'pictures');

const videos = new Set(
  readdirSync(path.join(pictureFolder, 'scene')).filter((file) => file.endsWith('.mp4')),
);

/** "product/ID/VIEW", "...?on=HEX" on a coloured ground, "...?home=N" a customer's photo, "scene/ID", "...?still". */
const pictureName = /^(product\/\d+\/[a-z]+|scene\/[a-z0-9-]+)(?:\?(on|home|still)(?:=([0-9a-f]+))?)?$/;

/** The file for an image name; undefined for any other string. */
export function pictureFile(name: string): string | undefined {
  const [, base, variant, value] = pictureName.exec(name) ?? [];
  if (!base) return undefined;
  if (variant === 'on' || variant === 'home') return `${base}-${variant}-${value}.webp`;
  const isVideo = base.endsWith('/film') || (!variant && videos.has(`${path.basename(base)}.mp4`));
  return `${base}.${isVideo ? 'mp4' : 'webp'}`;
}

/** Serialises a response body, replacing the names of images and uploads with URLs. */
export const serializeResponse = (body: unknown, origin: string) =>
  JSON.stringify(body, (_, value) => {
    const file =
      typeof value === 'string' && (uploadName.exec(value)?.index === 0 ? value : pictureFile(value));
    return file ? `${origin}/media/${file}` : value;
  });
