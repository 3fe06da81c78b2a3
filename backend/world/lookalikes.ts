import path from 'node:path';
import sharp from 'sharp';
import { pictureFile, pictureFolder } from '../media/pictures';
import type { Catalogue } from './catalogue';
import type { Goods } from './goods';
import { sum } from './money';
import type { Product } from './products';
import { Refusal } from './refusal';

type Rgb = number[];

/** An image as a coarse grid of colours, with the colour of its subject. */
type Sketch = { cells: Rgb[]; colour: Rgb };

const [columns, rows] = [18, 24];
/** How many products of a close shade have their image compared, and how many of them are returned. */
const [candidates, matches] = [120, 50];

/** Distance of two colours, in which a different hue counts more than different light. */
function distance([r1, g1, b1]: Rgb, [r2, g2, b2]: Rgb) {
  const [red, green, blue] = [r1 - r2, g1 - g2, b1 - b2];
  return Math.hypot((red + 2 * green + blue) / 4, 1.5 * (red - green), 1.5 * ((red + green) / 2 - blue));
}

const median = (colours: Rgb[]) =>
  [0, 1, 2].map((channel) => colours.map((each) => each[channel]).sort((a, b) => a - b)[colours.length >> 1]);

/** The subject is what differs, in the middle of the image, from the background at its sides. */
async function sketchOf(image: Buffer | string): Promise<Sketch> {
  const pixels = await sharp(image)
    .rotate()
    .flatten({ background: '#fff' })
    .toColourspace('srgb')
    .resize(columns, rows, { fit: 'cover' })
    .raw()
    .toBuffer();
  const cells = Array.from({ length: columns * rows }, (_, cell) => [
    ...pixels.subarray(cell * 3, cell * 3 + 3),
  ]);
  const fromCentre = (cell: number) => Math.abs((cell % columns) + 0.5 - columns / 2) / (columns / 2);
  const background = median(cells.filter((_, cell) => fromCentre(cell) > 0.9));
  const middle = cells.slice(4 * columns, -4 * columns).filter((_, cell) => fromCentre(cell) < 0.5);
  const subject = middle.filter((colour) => distance(colour, background) > 20);
  return { cells, colour: median(subject.length > middle.length / 5 ? subject : middle) };
}

const rgbOf = (hex: string) => [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16));

/** Finds products that look like a photo: first by colour, then by outline and pattern. */
export function createLookalikes(catalogue: Catalogue, { shades }: Goods) {
  const sketches = new Map<string, Promise<Sketch>>();

  function sketchOfProduct({ preview_image: name }: Product) {
    const sketch = sketches.get(name) ?? sketchOf(path.join(pictureFolder, pictureFile(name) ?? ''));
    sketches.set(name, sketch);
    return sketch;
  }

  /** The most similar product first. */
  return async function lookalikes(photo: Buffer) {
    const wanted = await sketchOf(photo).catch(() => {
      throw new Refusal('We could not read this photo.', 415);
    });
    const shadeDistance = ({ shade }: Product) => distance(rgbOf(shades[shade].hex), wanted.colour);
    const close = [...catalogue.list()]
      .sort((a, b) => shadeDistance(a) - shadeDistance(b))
      .slice(0, candidates);
    const scored = await Promise.all(
      close.map(async (product) => {
        const { cells, colour } = await sketchOfProduct(product);
        const outline = sum(cells.map((cell, index) => distance(cell, wanted.cells[index]))) / cells.length;
        return { product, score: distance(colour, wanted.colour) + outline };
      }),
    );
    return scored
      .sort((a, b) => a.score - b.score)
      .slice(0, matches)
      .map(({ product }) => product);
  };
}
