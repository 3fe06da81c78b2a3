/*
 * Draws the wallet, gift, support and cart icons as a map of plain data keyed by icon name. A
 * drawing sets the default stroke, fill and line style, and a shape overrides them where it
 * differs, as the solid dots do. Most colours go through `tint`, so `primaryColor` replaces the
 * fallback. ContactSupportSvg and WalletSvg name a theme colour directly and therefore ignore that
 * prop, which wishes.test.tsx checks.
 */
import type { NamesOf } from '#/core/vocabulary/icons';
import type { Icons, Look } from '../drawing';
import { clubX, giftBox, scanCode, tint } from './sharedMarks';

/**
 * Spread into a drawing to give it round line ends and corners. A `cap` or `join` written before
 * the spread would be overwritten by it, so an exception has to come after. Icons with square
 * ends, such as the gift boxes, leave the spread out and set `cap` themselves.
 */
const line: Look = { cap: 'round', join: 'round' };
/**
 * The fallback is a fixed hex colour, not a theme colour name. Small dots use it as `fill`
 * together with `stroke: 'none'`, because they would otherwise take on the drawing's outline and
 * come out larger than their radius.
 */
const grey = tint('#5F5F5F');
/**
 * Serves as the fill of BigQueltoXSvg and as the stroke of the others. On a white surface these
 * icons can't be seen unless the caller passes `primaryColor`.
 */
const white = tint('#FFF');

/**
 * BarCodeSvg sets both fill and stroke because each part of `scanCode` switches one of them off;
 * moving its 16 units by 2 centres it in the box of 20. The badge in CommunitySvg needs `evenodd`
 * so that the plus inside the disc becomes a hole. The two gift box icons share one path of 12
 * units, so it looks smaller in the box of 18 than in the box of 14. Widths written as `{ else: …
 * }` follow the `strokeWidth` prop, while plain numbers stay fixed.
 */
export const wallet: Icons<NamesOf<'wallet'>> = {
  ContactSupportSvg: {
    stroke: 'primaryText',
    strokeWidth: { else: 1 },
    ...line,
    shapes: [
      { d: 'M2.9 8.4v-.7a5.6 5.6 0 0 1 11.2 0v.7M14.1 12.9v.5a2 2 0 0 1-2 2h-1.9' },
      { rect: [1.4, 8.4, 3, 4.5, 1.3] },
      { rect: [12.6, 8.4, 3, 4.5, 1.3] },
      { rect: [7.6, 14.5, 2.6, 1.8, 0.9] },
    ],
  },
  PiggySvg: {
    viewBox: [26, 24],
    stroke: grey,
    ...line,
    shapes: [
      {
        d: 'M6.9 17.2C4.9 16 3.6 14.1 3.6 11.9c0-3.7 3.7-6.3 8.3-6.3 1.3 0 2.5.2 3.6.5.8-1 2-1.6 3.4-1.6l-.4 3.2c1 .8 1.7 1.7 2.1 2.8h1.3a.8.8 0 0 1 .8.8v3a.8.8 0 0 1-.8.8h-1.5c-.6.9-1.4 1.6-2.4 2.2v2.4a.8.8 0 0 1-.8.8h-2a.8.8 0 0 1-.8-.8v-1.3c-.8.1-1.6.2-2.5.2s-1.4 0-2.1-.1v1.2a.8.8 0 0 1-.8.8H7.7a.8.8 0 0 1-.8-.8zM9.4 8.5c1.5-.5 3.2-.5 4.7-.1M3.6 11.2c-1 0-1.6-.6-1.6-1.5',
      },
      { circle: [17.2, 10.7, 0.8], stroke: 'none', fill: grey },
    ],
  },
  WalletXSvg: {
    viewBox: [26, 24],
    stroke: grey,
    strokeWidth: { else: 1.071 },
    ...line,
    shapes: [
      {
        d: 'M21.5 9.2V7.6a3 3 0 0 0-3-3h-12a3 3 0 0 0-3 3v8.8a3 3 0 0 0 3 3h12a3 3 0 0 0 3-3v-1.6M22 9.2h-3.6a2.8 2.8 0 0 0 0 5.6H22a1 1 0 0 0 1-1v-3.6a1 1 0 0 0-1-1z',
      },
      { circle: [18.6, 12, 0.6] },
    ],
  },
  BarCodeSvg: {
    viewBox: [20, 20],
    fill: grey,
    stroke: grey,
    shapes: [{ group: scanCode, transform: 'translate(2 2)' }],
  },
  FAQsSvg: {
    viewBox: [26, 24],
    stroke: grey,
    ...line,
    shapes: [
      { circle: [13, 12, 8.5] },
      { d: 'M10.4 9.9a2.6 2.6 0 1 1 4.1 2.1c-.9.6-1.5 1.1-1.5 2.1v.1' },
      { circle: [13, 16.5, 0.7], stroke: 'none', fill: grey },
    ],
  },
  BigQueltoXSvg: { viewBox: [31, 22], fill: white, shapes: [{ d: clubX }] },
  WalletSvg: {
    stroke: 'tertiaryColor',
    strokeWidth: 1,
    ...line,
    shapes: [
      {
        d: 'M14.5 7.9V5a1.6 1.6 0 0 0-1.6-1.6H3.1A1.6 1.6 0 0 0 1.5 5v7a1.6 1.6 0 0 0 1.6 1.6h9.8a1.6 1.6 0 0 0 1.6-1.6v-.7M1.5 5.9h13M14.5 7.9h-3a1.7 1.7 0 0 0 0 3.4h3z',
      },
    ],
  },
  CommunitySvg: {
    viewBox: [16, 16],
    stroke: white,
    strokeWidth: 0.95,
    ...line,
    shapes: [
      { circle: [7, 7.2, 1.9] },
      { circle: [3.2, 4.2, 1.6] },
      { circle: [10.8, 4.2, 1.6] },
      {
        d: 'M3.2 13.8c0-2.1 1.6-3.6 3.8-3.6.8 0 1.5.2 2.1.5M.8 9.9c0-1.5 1-2.6 2.3-2.8M10.9 7.1c1.1.1 2 .8 2.3 1.8',
      },
      {
        d: 'M12.2 9.7a2.7 2.7 0 1 0 0 5.4 2.7 2.7 0 0 0 0-5.4zM11.8 10.9h.8V12h1.1v.8h-1.1v1.1h-.8v-1.1h-1.1V12h1.1z',
        stroke: 'none',
        fill: white,
        rule: 'evenodd',
      },
    ],
  },
  GiftsSvg: {
    viewBox: [16, 16],
    stroke: white,
    strokeWidth: 0.95,
    ...line,
    shapes: [
      {
        d: 'M5.2 4.6h9.6v2.1H5.2zM14 6.7v7.7H9.6M6 6.7v1.1M10 4.6v3.2M10 4.6C9.5 2.8 8.7 1.8 7.7 1.8a1.3 1.3 0 0 0-1.3 1.4c0 .8.6 1.4 1.5 1.4M10 4.6c.5-1.8 1.3-2.8 2.3-2.8a1.3 1.3 0 0 1 1.3 1.4c0 .8-.6 1.4-1.5 1.4',
      },
      { d: 'M1.3 9.4h6.9v5H1.3zM4.75 9.4v5M1.3 11.9h6.9' },
    ],
  },
  GiftBoxNotRoundSvg: {
    viewBox: [18, 18],
    stroke: white,
    strokeWidth: { else: 0.947 },
    cap: 'square',
    shapes: [{ d: giftBox }],
  },
  FreeGiftSvg: {
    viewBox: [14, 14],
    stroke: white,
    strokeWidth: { else: 0.947 },
    cap: 'square',
    shapes: [{ d: giftBox }],
  },
  CartCouponSvg: {
    viewBox: [24, 24],
    stroke: tint('primaryTabIcon'),
    ...line,
    shapes: [
      {
        d: 'M10.78 3.04Q12 1.6 13.22 3.04Q14.44 4.49 16.28 4.04Q18.11 3.59 18.25 5.47Q18.39 7.36 20.14 8.07Q21.89 8.79 20.9 10.39Q19.9 12 20.9 13.61Q21.89 15.21 20.14 15.93Q18.39 16.64 18.25 18.53Q18.11 20.41 16.28 19.96Q14.44 19.51 13.22 20.96Q12 22.4 10.78 20.96Q9.56 19.51 7.72 19.96Q5.89 20.41 5.75 18.53Q5.61 16.64 3.86 15.93Q2.11 15.21 3.1 13.61Q4.1 12 3.1 10.39Q2.11 8.79 3.86 8.07Q5.61 7.36 5.75 5.47Q5.89 3.59 7.72 4.04Q9.56 4.49 10.78 3.04zM15 9l-6 6',
      },
      { circle: [9.2, 9.4, 0.9], stroke: 'none', fill: tint('primaryTabIcon') },
      { circle: [14.8, 14.6, 0.9], stroke: 'none', fill: tint('primaryTabIcon') },
    ],
  },
  CartWalletSvg: {
    viewBox: [24, 24],
    stroke: tint('primaryTabIcon'),
    ...line,
    shapes: [
      {
        d: 'M17.5 7.5v-1a2 2 0 0 0-2-2H5A1.5 1.5 0 0 0 5 7.5h13.5a2 2 0 0 1 2 2v.75M3.5 6v11.5a2 2 0 0 0 2 2h13a2 2 0 0 0 2-2v-2M20.5 10.25h-3.4a2.6 2.6 0 0 0 0 5.25h3.4a1 1 0 0 0 1-1v-3.25a1 1 0 0 0-1-1z',
      },
      { circle: [17.3, 12.9, 0.8], stroke: 'none', fill: tint('primaryTabIcon') },
    ],
  },
  CartCoinsSvg: {
    viewBox: [24, 24],
    stroke: tint('primaryTabIcon'),
    ...line,
    shapes: [
      {
        d: 'M3 7.3a6 2.6 0 1 0 12 0a6 2.6 0 1 0-12 0v3.4c0 1.4 2.7 2.6 6 2.6s6-1.2 6-2.6V7.3M15 11.3c3.4 0 6 1.2 6 2.6s-2.7 2.6-6 2.6-6-1.2-6-2.6M21 13.9v3.4c0 1.4-2.7 2.6-6 2.6s-6-1.2-6-2.6v-3.4',
      },
    ],
  },
  QueltoPlusSvg: {
    viewBox: [24, 24],
    stroke: tint('black'),
    cap: 'square',
    shapes: [
      { d: 'M7.8 11.6 12 8l4.2 3.6M8.5 11.5v4.5h7v-4.5M12 16v-2.3' },
      {
        d: 'M2.8 13.5A9.3 9.3 0 0 1 16.6 3.9M15.6 1.3l1 2.6-2.75.5M21.2 10.5A9.3 9.3 0 0 1 7.4 20.1M8.4 22.7l-1-2.6 2.75-.5',
      },
    ],
  },
};
