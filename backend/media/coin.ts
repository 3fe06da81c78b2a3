/*
 * Renders an SVG string of a round coin as a WebP image, 400 pixels wide and high as set on the
 * svg element. The X is drawn twice: a dark copy, slightly offset, lies under the light one as its
 * shadow.
 */
import sharp from 'sharp';

/** The club's coin: brass, with the X on it. */
const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="400" height="400">
  <defs>
    <linearGradient id="rim" x1="0.15" y1="0" x2="0.85" y2="1">
      <stop offset="0" stop-color="#fbe6a8"/><stop offset="0.45" stop-color="#c9963f"/><stop offset="1" stop-color="#7d5420"/>
    </linearGradient>
    <linearGradient id="face" x1="0.85" y1="1" x2="0.15" y2="0">
      <stop offset="0" stop-color="#f3d68b"/><stop offset="0.5" stop-color="#d0a04c"/><stop offset="1" stop-color="#a87731"/>
    </linearGradient>
  </defs>
  <circle cx="50" cy="50" r="48" fill="url(#rim)"/>
  <circle cx="50" cy="50" r="40" fill="url(#face)" stroke="#8b5f26" stroke-width="0.8"/>
  <g stroke-width="9" stroke-linecap="square">
    <path d="M35 34L66 67M66 34L35 67" stroke="#7d5420" transform="translate(1 1.4)"/>
    <path d="M35 34L66 67M66 34L35 67" stroke="#fbe6a8"/>
  </g>
</svg>`;

/**
 * Each call renders again; the media routes keep the first result through their own cache.
 */
export const drawCoin = () => sharp(Buffer.from(drawing)).webp({ quality: 85 }).toBuffer();
