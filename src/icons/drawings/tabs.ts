/*
 * Draws the tab bar icons in inactive and active states, plus related shop, cart and bag icons.
 * Both states of a tab mostly reuse the same path constants, so switching changes the paint and
 * not the shape. The bag is built up in layers: handle and body first, then the heart on top. All
 * constants are built once at load and shared between entries, so none of them may be mutated.
 */
import type { NamesOf } from '#/core/vocabulary/icons';
import type { Drawing, Icons, Paint, Shape } from '../drawing';
import { heart, outline, type Point } from './geometry';

const line: Paint = { from: 'primaryColor', else: 'primaryTabIcon' };
/**
 * The same word plays two roles: `from` names the icon's prop, `else` names the theme colour.
 */
const accent: Paint = { from: 'tertiaryColor', else: 'tertiaryColor' };

const roof = 'M2.5 10.5L12 3L21.5 10.5';
const door = 'M12 15.5V18';
const play = outline(
  [
    [5.5, 2.8],
    [20.8, 12],
    [5.5, 21.2],
  ],
  1.4,
);

/**
 * Without an argument `fill` is undefined and the tiles stay outlines; ShopActiveSvg passes `line`
 * to make them solid. Tiles end at 10.5 and start again at 13.5, a gap of 3.
 */
const tiles = (fill?: Paint): Drawing => ({
  viewBox: [24, 24],
  stroke: line,
  fill,
  cap: 'square',
  shapes: [
    { rect: [3.5, 3.5, 7, 7, 1] },
    { rect: [13.5, 3.5, 7, 7, 1] },
    { rect: [3.5, 13.5, 7, 7, 1] },
    { rect: [13.5, 13.5, 7, 7, 1] },
  ],
});

const bagBody: Point[] = [
  [4, 7.5],
  [20, 7.5],
  [18.8, 21.3],
  [5.2, 21.3],
];
/**
 * One entry per point of `bagBody`, in the same order: 1 for the two top corners, 2.4 for the two
 * at the bottom.
 */
const bagCorners = [1, 1, 2.4, 2.4];
const bag: Shape[] = [
  { d: 'M8.25 7.5V6.25a3.75 3.75 0 0 1 7.5 0V7.5', cap: 'round' },
  { d: outline(bagBody, bagCorners) },
];
/**
 * An open path that goes left along the top, round the bottom and stops at 19.4 14.5, so the upper
 * right stays empty. Closing it with Z would draw a line across that space.
 */
const bagWithoutCorner =
  'M15.75 7.5H5.1a1 1 0 0 0-1 1.09L5 19.1a2.4 2.4 0 0 0 2.4 2.2h9.2A2.4 2.4 0 0 0 19 19.1L19.4 14.5';
/**
 * Carries its own fill, stroke and width, so `primaryColor` recolours the bag but not the heart.
 */
const bagHeart: Shape = {
  d: heart(12, 14.6, 6),
  fill: accent,
  stroke: accent,
  strokeWidth: 0.444,
  join: 'round',
};

/**
 * HomeActiveSvg draws the door after the filled walls, with a different fallback colour so that it
 * shows against them. In BagSvg the second colour goes on an inner copy, whose handle radius of
 * 2.75 is the outer 3.75 less 1.
 */
export const tabs: Icons<NamesOf<'tabs'>> = {
  HomeInactiveSvg: {
    viewBox: [24, 24],
    stroke: line,
    strokeWidth: { else: 1 },
    cap: 'square',
    join: 'round',
    shapes: [{ d: roof }, { d: 'M4.5 9V18.5a2 2 0 0 0 2 2h11a2 2 0 0 0 2-2V9' }, { d: door }],
  },
  HomeActiveSvg: {
    viewBox: [24, 24],
    stroke: line,
    cap: 'square',
    join: 'round',
    shapes: [
      { d: roof },
      { d: 'M4.5 9L12 3L19.5 9V18.5a2 2 0 0 1-2 2h-11a2 2 0 0 1-2-2Z', fill: line },
      { d: door, stroke: { from: 'primaryColor', else: 'secondaryTabIcon' } },
    ],
  },
  DiscoverInactiveSvg: { viewBox: [24, 24], stroke: line, shapes: [{ d: play }] },
  DiscoverActiveSvg: { viewBox: [24, 24], stroke: line, fill: line, shapes: [{ d: play }] },
  ShopInactiveSvg: tiles(),
  ShopActiveSvg: tiles(line),
  ShopSvg: {
    viewBox: [24, 24],
    stroke: 'primaryText',
    cap: 'round',
    shapes: [
      { d: 'M2 6.5H7M2 13H7.5M2 19.5H17' },
      { circle: [15, 9, 5.5], fill: { from: 'primaryColor', else: 'tertiaryColor' } },
      { d: 'M18.9 12.9L22 16' },
    ],
  },
  CartInactiveSvg: { viewBox: [24, 24], stroke: line, shapes: bag },
  CartActiveSvg: { viewBox: [24, 24], stroke: line, shapes: [...bag, bagHeart] },
  ProfileInactiveSvg: {
    viewBox: [22, 22],
    stroke: { from: 'primaryColor', else: 'primaryText' },
    fill: { from: 'secondaryColor', else: 'primaryTabIcon' },
    strokeWidth: { else: 1 },
    join: 'round',
    shapes: [{ circle: [8.5, 5.3, 4.3] }, { d: 'M1 19.3C1 15.2 4.2 12.3 8.5 12.3S16 15.2 16 19.3Z' }],
  },
  ProfileActiveSvg: {
    viewBox: [24, 24],
    stroke: line,
    fill: line,
    join: 'round',
    shapes: [{ circle: [12, 7.3, 4.3] }, { d: 'M4.5 21C4.5 16.9 7.7 14 12 14S19.5 16.9 19.5 21Z' }],
  },
  BagSvg: {
    viewBox: [24, 24],
    stroke: { from: 'primaryColor', else: 'black' },
    shapes: [
      {
        stroke: { from: 'secondaryColor', else: 'white' },
        group: [{ d: 'M9.25 7.5V6.25a2.75 2.75 0 0 1 5.5 0V7.5' }, { d: outline(bagBody, bagCorners, -1) }],
      },
      ...bag,
      bagHeart,
    ],
  },
  CartCountSvg: {
    viewBox: [24, 24],
    stroke: line,
    cap: 'round',
    shapes: [
      {
        stroke: { from: 'secondaryColor', else: 'secondaryTabIcon' },
        strokeWidth: 0.5,
        group: [
          { d: 'M9 7.5V6.25a3 3 0 0 1 6 0V7.5' },
          { d: bagWithoutCorner, transform: 'translate(-0.7 0.7)' },
        ],
      },
      { d: 'M8.25 7.5V6.25a3.75 3.75 0 0 1 7.5 0V7.5' },
      { d: bagWithoutCorner },
      bagHeart,
    ],
  },
};
