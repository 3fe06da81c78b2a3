/*
 * Holds the larger sale, gift, coin and map drawings as data, with shapes listed from back to
 * front, so a later shape covers an earlier one. The table at the end hands them over by icon
 * name. Where callers reverse width and height, the drawing is first wrapped in a component that
 * swaps them back before DrawnIcon gets them. Path strings and mvs sizes are computed once, when
 * the module loads, not on each render.
 */
import { mvs } from '#/core/theme';
import type { NamesOf } from '#/core/vocabulary/icons';
import { DrawnIcon } from '../DrawnIcon';
import type { Drawing, IconComponent, Icons, Look } from '../drawing';
import { noLocation } from '../illustrations/noLocation';
import { outline } from './geometry';
import { clubX, tint } from './sharedMarks';

/**
 * Shared by the sale banners and by both pins, so changing it recolours all of them.
 */
const orange = '#E16E50';
const line: Look = { cap: 'round', join: 'round' };

/** Swaps `width` and `height`, which callers of these icons pass reversed. */
const withSwappedSize =
  (drawing: Drawing): IconComponent =>
  (props) => <DrawnIcon {...props} drawing={drawing} width={props.height} height={props.width} />;

/**
 * Open strokes about 24 wide and 7 high, starting near the origin, so each user centres them by
 * its own transform. On the member badge, 17.8 + 12 * 1.02 is about 30, the middle of its 60
 * units. A fill would close the open strokes into blobs.
 */
const sale =
  'M4.6.9C3.6-.5.4-.2.6 1.8.8 3.6 4.6 3 4.7 5 4.8 7 1.5 7.3.3 5.7M6.6 6.8 9.2 0l2.6 6.8M7.4 4.7H11M14 0v6.8h3.6M23.6 0h-4v6.8h4M19.6 3.3h3.4';

/**
 * The ribbon covers x 18 to 26, and the darker shapes that shade the right side start at 26, so
 * the ribbon and its shading must move together. The translucent strip starts at y 20.5, exactly
 * where the lid ends (13 + 7.5), and reads as the lid's shadow.
 */
const gift: Drawing = {
  viewBox: [44, 44],
  shapes: [
    { rect: [6, 19, 32, 21, 2], fill: '#FFB13D' },
    { d: 'M26 19h12v19a2 2 0 0 1-2 2H26z', fill: '#F08C22' },
    { rect: [18, 19, 8, 21], fill: '#E23B2E' },
    { rect: [3.5, 13, 37, 7.5, 1.6], fill: '#FFC65C' },
    { d: 'M26 13h12.9a1.6 1.6 0 0 1 1.6 1.6v4.3a1.6 1.6 0 0 1-1.6 1.6H26z', fill: '#F9A130' },
    { rect: [18, 13, 8, 7.5], fill: '#F04B3A' },
    { d: 'M6 20.5h32v1.6H6z', fill: '#7A2E00', opacity: 0.25 },
    {
      d: 'M21.4 12.6C12.6 14 8.6 11 10 7.4c1.6-4 8.6-2 11.4 5.2zM22.6 12.6c8.8 1.4 12.8-1.6 11.4-5.2-1.6-4-8.6-2-11.4 5.2z',
      fill: '#FFDD55',
      stroke: '#F4B81E',
      strokeWidth: 1.4,
      join: 'round',
    },
    { rect: [19, 9.6, 6, 5, 1.8], fill: '#F4B81E' },
  ],
};

/** The club's wordmark, 7.6 units high, and its logo. */
const clubTitle: Drawing = {
  viewBox: [55, 9],
  shapes: [
    {
      d: 'M6.91 5.69A3.05 3.05 0 1 0 5.29 7.31M4.8 5.2l3.1 3.1M9.9.7V5a2.35 2.35 0 0 0 4.7 0V.7M21.3 1.45h-4.1v6.1h4.1M17.2 4.5h3.6M23.9.7v6.85h3.8M28.4 1.45h5.6M31.2 1.45V8.3M41.65 4.5a3.05 3.05 0 1 1-6.1 0 3.05 3.05 0 1 1 6.1 0z',
      stroke: '#FFF',
      strokeWidth: 1.5,
    },
    { d: clubX, fill: '#FFF', transform: 'translate(44 .7) scale(.345)' },
  ],
};

/**
 * Depth comes from repeating a shape with a small offset: the dark disc sits 2 units lower and
 * shows as a rim, and the dark club mark sits 1 unit below the light one. Swapping either pair
 * would hide the lighter copy behind the darker one.
 */
const coin: Drawing = {
  viewBox: [39, 39],
  shapes: [
    { circle: [19.5, 20.7, 17.8], fill: '#A86A08' },
    { circle: [19.5, 18.7, 17.8], fill: '#F5B82E' },
    { circle: [19.5, 18.7, 14], fill: '#E09A14' },
    { d: 'M9.6 28.6A14 14 0 0 1 29.4 8.8z', fill: '#EDAA22' },
    { circle: [19.5, 18.7, 14], stroke: '#FFDC7A', strokeWidth: 1 },
    { d: clubX, transform: 'translate(10.2 13) scale(.6)', fill: '#8F5905' },
    { d: clubX, transform: 'translate(10.2 12) scale(.6)', fill: '#FFF3CE' },
    { d: 'M5.2 11.6A16 16 0 0 1 12 4.6', stroke: '#FFF3CE', strokeWidth: 1.6, cap: 'round' },
  ],
};

/**
 * Sixteen tips at 28.6 from the centre alternate with sixteen notches at 25. Index 0 lies straight
 * up at (30, 1.4) and index 8 at three o'clock at (58.6, 30), so the corners run clockwise, as
 * outline needs to tell tips from notches.
 */
const burst = Array.from({ length: 32 }, (_, i): [number, number] => {
  const reach = i % 2 ? 25 : 28.6;
  const angle = (i * Math.PI) / 16;
  return [30 + reach * Math.sin(angle), 30 - reach * Math.cos(angle)];
});

/**
 * The banner's tails are painted before the banner itself, which starts at x 8 and hides the inner
 * part of the left tail, leaving x 5 to 8 in view. The right side mirrors this.
 */
const memberSale: Drawing = {
  viewBox: [60, 60],
  fixedSize: [mvs(60), mvs(60)],
  shapes: [
    { d: outline(burst, 1.2), fill: '#F5B82E' },
    { circle: [30, 30, 22.6], fill: '#1D1D1D' },
    { circle: [30, 30, 20.2], stroke: '#F5B82E', strokeWidth: 0.8 },
    { d: clubX, transform: 'translate(18.4 13.6) scale(.75)', fill: '#FFF' },
    { d: 'M5 34h6v12H5l3-6zM55 34h-6v12h6l-3-6z', fill: '#A9452C' },
    { rect: [8, 32.4, 44, 12.4, 1.4], fill: orange },
    {
      d: sale,
      transform: 'translate(17.8 34.9) scale(1.02 1.08)',
      stroke: '#FFF',
      strokeWidth: 1.7,
      ...line,
    },
  ],
};

/**
 * The darker right side of the bell repeats the curve of the full bell from (43.4, 9.3) downwards,
 * so both paths have to change together. The sign is drawn around the origin of its group, from
 * -18 to 18, so that the rotation turns it about its own centre before it is moved to (40, 38).
 */
const notifyMe: Drawing = {
  viewBox: [80, 64],
  fixedSize: [mvs(85), mvs(70)],
  shapes: [
    {
      d: 'M11 18Q6.4 26 8.6 35M17.4 21Q14.6 26.6 16 32.6M69 18Q73.6 26 71.4 35M62.6 21Q65.4 26.6 64 32.6',
      stroke: '#F5B82E',
      strokeWidth: 2.4,
      cap: 'round',
    },
    { d: 'M33 51.5a7 7 0 0 0 14 0z', fill: '#C87C0C' },
    {
      d: 'M40 4.6a3.4 3.4 0 0 0-3.4 3.4v1.3C29.4 10.8 25 16.7 25 24c0 11.4-2.6 16.6-6.2 20.3-2.1 2.2-.8 6.2 2.4 6.2h37.6c3.2 0 4.5-4 2.4-6.2C57.6 40.6 55 35.4 55 24c0-7.3-4.4-13.2-11.6-14.7V8A3.4 3.4 0 0 0 40 4.6z',
      fill: '#F5B82E',
    },
    {
      d: 'M43.4 9.3C50.6 10.8 55 16.7 55 24c0 11.4 2.6 16.6 6.2 20.3 2.1 2.2.8 6.2-2.4 6.2H47c3.6-7 4.6-15 4-26.5-.3-6-3-11.7-7.6-14.7z',
      fill: '#E09A14',
    },
    { d: 'M30.6 24c0-4.6 2-8 5.4-9.6', stroke: '#FFF3CE', strokeWidth: 2.2, cap: 'round' },
    {
      transform: 'translate(40 38) rotate(-8)',
      group: [
        { rect: [-18, -7.6, 36, 15.2, 2.4], fill: orange, stroke: '#FFF', strokeWidth: 1.6 },
        {
          d: sale,
          transform: 'translate(-12.4 -3.6) scale(1.05)',
          stroke: '#FFF',
          strokeWidth: 1.7,
          ...line,
        },
      ],
    },
  ],
};

/**
 * Ellipse around (x, y), where `width` and `height` are its radii, not its full size. It takes two
 * half arcs, because an SVG arc that ends where it starts draws nothing. For (16.5, 26, 4.2, 1.7)
 * the path starts at x 12.3, runs 8.4 to the right and then 8.4 back.
 */
const ground = (x: number, y: number, width: number, height: number): string =>
  `M${x - width} ${y}a${width} ${height} 0 1 0 ${2 * width} 0a${width} ${height} 0 1 0 ${-2 * width} 0z`;

/**
 * Only the gift and the title are swapped; the coin is passed as it is and keeps the width and
 * height it is given. In currentLocationSvg the centre dot sets its own stroke to 'none', since it
 * would otherwise take the stroke of the whole icon and grow.
 */
export const location: Icons<NamesOf<'location'>> = {
  QueltoXCartGiftBox: withSwappedSize(gift),
  QueltoXTitle: withSwappedSize(clubTitle),
  QueltoXCoinSvg: coin,
  SaleXSvg: memberSale,
  SaleNotifyMeSvg: notifyMe,
  QuickLogo: {
    viewBox: [28, 9],
    stroke: tint('white'),
    strokeWidth: 1.4,
    shapes: [
      {
        d: 'M6.66 5.67A2.9 2.9 0 1 0 5.17 7.16M4.6 5.1 7.6 8.1M9.5.9v4a2.2 2.2 0 0 0 4.4 0v-4M16.3.9v7.2M23 2.45A2.9 2.9 0 1 0 23 6.55M24.7.9v7.2M24.7 5 27.6.9M25.6 3.9 27.7 8.1',
      },
    ],
  },
  PhoneSolidSvg: {
    viewBox: [14, 14],
    fill: tint('tertiaryColor'),
    shapes: [
      {
        d: 'M3.1 1.2h1.7c.45 0 .84.3.94.74l.5 2.16c.08.34-.02.7-.27.95L4.9 6.1a8 8 0 0 0 3 3l1.05-1.07c.25-.25.61-.35.95-.27l2.16.5c.44.1.74.49.74.94v1.7a1.7 1.7 0 0 1-1.83 1.7C5.9 12.2 1.8 8.1 1.4 3.03A1.7 1.7 0 0 1 3.1 1.2z',
      },
    ],
  },
  LocationPinSvg: {
    viewBox: [33, 33],
    shapes: [
      { rect: [0, 0, 33, 33], fill: '#F7EEE8' },
      { d: ground(16.5, 26, 4.2, 1.7), stroke: orange },
      { d: 'M16.5 16v10', stroke: '#000', strokeWidth: 1.5, cap: 'round' },
      { circle: [16.5, 11.5, 4.7], fill: '#FFF', stroke: orange, strokeWidth: 2.6 },
    ],
  },
  MapPinSvg: {
    viewBox: [58, 58],
    fixedSize: [58, 58],
    // The tip is the middle of the canvas, so that it marks the middle of the map.
    shapes: [
      { d: ground(29, 29, 6, 2.2), fill: '#9E9E9E', opacity: 0.5 },
      { d: 'M29 29C22.6 22 18.5 17 18.5 11.5a10.5 10.5 0 0 1 21 0C39.5 17 35.4 22 29 29z', fill: orange },
      { d: 'M29 29C22.6 22 18.5 17 18.5 11.5A10.5 10.5 0 0 1 29 1z', fill: '#EC9079' },
      { circle: [29, 11.5, 4], fill: '#FFF' },
    ],
  },
  currentLocationSvg: {
    viewBox: [12, 12],
    stroke: tint('#000'),
    cap: 'round',
    shapes: [
      { circle: [6, 6, 3.6] },
      { d: 'M6 .7v1.7M6 9.6v1.7M.7 6h1.7M9.6 6h1.7' },
      { circle: [6, 6, 1.5], fill: tint('#000'), stroke: 'none' },
    ],
  },
  NoLocationSvg: noLocation(),
  LocationToggleOffSvg: {
    viewBox: [19, 9],
    fixedSize: [19, 9],
    shapes: [
      { rect: [0, 0, 19, 9, 4.5], fill: '#BDBDBD' },
      { circle: [4.5, 4.5, 3.5], fill: '#F6F6F6' },
    ],
  },
};
