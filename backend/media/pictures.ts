import { readdirSync } from 'node:fs';
import path from 'node:path';

export const pictureFolder = path.join(__dirname, 'pictures');

const films = new Set(readdirSync(path.join(pictureFolder, 'scene')).filter((file) => file.endsWith('.mp4')));

/** "product/ID/VIEW", "...?on=HEX" on a coloured ground, "...?home=N" a customer's photo, "scene/ID", "...?still". */
const pictureName = /^(product\/\d+\/[a-z]+|scene\/[a-z0-9-]+)(?:\?(on|home|still)(?:=([0-9a-f]+))?)?$/;

/** The file that a picture's name stands for, or nothing for any other text. */
export function pictureFile(name: string): string | undefined {
  const [, base, variant, value] = pictureName.exec(name) ?? [];
  if (!base) return undefined;
  if (variant === 'on' || variant === 'home') return `${base}-${variant}-${value}.webp`;
  const isFilm = base.endsWith('/film') || (!variant && films.has(`${path.basename(base)}.mp4`));
  return `${base}.${isFilm ? 'mp4' : 'webp'}`;
}

/** Writes an answer, with every picture's name in it turned into its address. */
export const writeAnswer = (answer: unknown, origin: string) =>
  JSON.stringify(answer, (_, value) => {
    const file = typeof value === 'string' && pictureFile(value);
    return file ? `${origin}/media/${file}` : value;
  });
