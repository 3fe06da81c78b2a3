/**
 * Generates the app icon and splash images from the shop's logo:
 *
 *     npx tsx scripts/app-icon.ts
 */
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';
import { shopMark } from '../src/icons/drawings/sharedMarks';
import { root } from './programs';

const size = 1024;
const black = '#000000';
const white = '#FFFFFF';
/** In the logo's SVG units. */
const width = 13;

/** The logo centred in a square, covering `share` of its width. */
function draw(colour: string, share: number, ground = 'none') {
  const place = `translate(${(size * (1 - share)) / 2} ${(size * (1 - share)) / 2}) scale(${(size * share) / width})`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}">
    <rect width="100%" height="100%" fill="${ground}"/><path d="${shopMark}" fill="${colour}" transform="${place}"/>
  </svg>`;
}

const pictures = {
  icon: draw(white, 0.6, black),
  // Launchers mask adaptive icons; only the middle two thirds are always visible.
  'icon-front': draw(white, 0.42),
  splash: draw(black, 1),
};

async function main() {
  const folder = join(root, 'src/assets/app');
  mkdirSync(folder, { recursive: true });
  for (const [name, svg] of Object.entries(pictures)) {
    await sharp(Buffer.from(svg))
      .png({ compressionLevel: 9 })
      .toFile(join(folder, `${name}.png`));
  }
}

main();
