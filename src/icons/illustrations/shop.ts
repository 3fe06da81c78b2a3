import { s } from '#/core/theme';
import type { NamesOf } from '#/core/vocabulary/icons';
import type { Drawing, Icons, Paint } from '../drawing';
import { birthdayMan } from './birthdayMan';
import { orange } from './kit';

function outOfStock(): Drawing {
  return {
    viewBox: [150, 181],
    shapes: [
      {
        stroke: 'primaryText',
        strokeWidth: 6,
        join: 'round',
        cap: 'round',
        group: [
          { d: 'M17 84L75 61L133 84L75 107Z' },
          { d: 'M17 84L5 62L63 40L75 61L87 40L145 62L133 84' },
          { d: 'M17 84L4 106L62 130L75 107L88 130L146 106L133 84' },
          { d: 'M17 111.4L17 150L75 176L133 150L133 111.4M75 107L75 176' },
        ],
      },
      { circle: [75, 34, 32.5], fill: orange },
      { d: 'M65 24L85 44M85 24L65 44', stroke: '#000000', strokeWidth: 8, cap: 'round' },
    ],
  };
}

function noStoreOrders(): Drawing {
  const lines = [
    // The arm and the back of the hand.
    'M1.6 40C14 40 22 35 30 29C36 24 43 17 51 16M1.6 60C16 60 28 56 36 50C41 46.6 46 45.6 51 45',
    // The thumb over four fingers.
    'M36 36C41 31 45 28 50 27L59 25.4C64 24.6 65.4 31 60.6 32.4L50 36',
    'M51 16L67 16C71.6 16 71.6 23.4 67 23.4L51 23.4M67 23.4C71.6 23.4 71.6 30.8 67 30.8L64 30.8M67 30.8C71.6 30.8 71.6 38.2 67 38.2L50 38.2M66 38.2C70.6 38.2 70.6 45.4 66 45.4L51 45.4C46.6 45.4 46.6 38.2 51 38.2',
    // The handles above and below the hand.
    'M54 16C54 5 66 5 66 16M53 45.4L44.4 66.3M56.4 45.4L52 70M63.6 45.4L68 70M67 45.4L75.6 66.3',
    // The bag in front and what shows of the two behind it.
    'M43 70L77 70L79 110L41 110ZM55.8 70L36.8 63.8L24.7 97.7L41.6 103.2M64.2 70L83.2 63.8L95.3 97.7L78.4 103.2',
  ].join('');
  const line: Paint = { from: 'secondaryColor', else: 'primaryText' };
  const edge: Paint = { from: 'primaryColor', else: 'primaryBackground' };
  return {
    viewBox: [114, 114],
    fixedSize: [s(114), s(114)],
    opacity: 0.4,
    cap: 'round',
    join: 'round',
    shapes: [
      { d: lines, stroke: edge, strokeWidth: 3 },
      { d: lines, stroke: line, strokeWidth: 2 },
      { d: 'M58.4 80L61.6 80L61.6 93L66 101L62.4 101L60 96.4L57.6 101L54 101L58.4 93Z', fill: line },
    ],
  };
}

const shopTheLook: Drawing = {
  shapes: [
    {
      d: 'M8 4.6L3.9 4.6C2.1 4.6 0.8 5.9 0.8 7.7L0.8 19.9C0.8 21.7 2.1 23 3.9 23L8 23M27 4.6L31.1 4.6C32.9 4.6 34.2 5.9 34.2 7.7L34.2 19.9C34.2 21.7 32.9 23 31.1 23L27 23',
      stroke: '#000000',
      strokeWidth: 1.5,
    },
    {
      d: 'M7.6 5.7L4.3 5.7C2.8 5.7 1.9 6.6 1.9 8.1L1.9 19.5C1.9 21 2.8 21.9 4.3 21.9L7.6 21.9M27.4 5.7L30.7 5.7C32.2 5.7 33.1 6.6 33.1 8.1L33.1 19.5C33.1 21 32.2 21.9 30.7 21.9L27.4 21.9',
      stroke: '#FFFFFF',
      strokeWidth: 0.7,
      cap: 'round',
    },
    { rect: [9.4, 0.9, 16.2, 25.8, 3.4], stroke: '#000000', strokeWidth: 1.7 },
    { rect: [10.6, 2.1, 13.8, 23.4, 2.3], stroke: '#FFFFFF', strokeWidth: 0.7 },
  ],
};

const luckySize: Drawing = {
  viewBox: [26, 26],
  shapes: [
    { circle: [13, 13, 13], fill: '#FFFFFF' },
    {
      transform: 'translate(12.4 13.6) rotate(-36)',
      group: [
        {
          d: 'M-9.4-3L-9.4 3C-9.4 3.8-8.9 4.2-8.2 4.2L6.2 4.2C6.8 4.2 7.2 4 7.6 3.6L10.2 0.8C10.6 0.4 10.6-0.4 10.2-0.8L7.6-3.6C7.2-4 6.8-4.2 6.2-4.2L-8.2-4.2C-8.9-4.2-9.4-3.8-9.4-3Z',
          fill: orange,
        },
        { circle: [8, 0, 0.9], fill: '#FFFFFF' },
        {
          d: 'M-7.4-1.9L-7.4 1.9L-6.6 1.9C-4.2 1.9-4.2-1.9-6.6-1.9ZM-1.2-1.9L-3.2-1.9L-3.2 1.9L-1.2 1.9M-3.2 0L-1.6 0M0 1.9L1.4-1.9L2.8 1.9M0.5 0.7L2.3 0.7M4.2-1.9L4.2 1.9L6 1.9',
          stroke: '#FFFFFF',
          strokeWidth: 0.95,
          cap: 'round',
          join: 'round',
        },
      ],
    },
    {
      d: 'M18.9 8.9C18.4 6.6 19.4 5 21.2 4.6M18.9 8.9C20.8 8.8 22 7.6 22.2 5.8',
      stroke: '#FFBE9D',
      strokeWidth: 0.8,
      cap: 'round',
    },
    { circle: [10.4, 4.2, 1], fill: '#05C9A1' },
    { circle: [15.6, 21.8, 1], fill: '#05C9A1' },
    { circle: [4.6, 9.4, 1], fill: '#FEA205' },
    { circle: [21.4, 16.6, 1], fill: '#FEA205' },
  ],
};

export const shop: Icons<NamesOf<'shopScenes'>> = {
  BirthdayManSvg: birthdayMan(),
  OutOfStock: outOfStock(),
  NoStoreOrdersSvg: noStoreOrders(),
  ShopTheLookSvg: shopTheLook,
  LuckySizeSVG: luckySize,
};
