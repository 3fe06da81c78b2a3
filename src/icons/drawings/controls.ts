/*
 * Describes the control icons purely as data, built once when the module loads. Corner points go
 * through the geometry helpers to become path strings, and three small builders wrap those or
 * handwritten paths as thin lines, solid shapes or outlined marks. Icons with two differently
 * painted layers are spelled out instead.
 */
import { s } from '#/core/theme';
import type { NamesOf } from '#/core/vocabulary/icons';
import type { Drawing, Icons, Paint, Shape } from '../drawing';
import { band, cross, outline, type Point } from './geometry';

const mark: Paint = { from: 'primaryColor', else: 'primaryTabIcon' };

/**
 * Only a stroke is set, and drawings have no fill by default, so open chevrons stay open. The
 * width is a fixed number, which means the strokeWidth prop does not change these icons.
 */
const lines = (viewBox: [number, number], stroke: Paint, d: string, strokeWidth = 1): Drawing => ({
  viewBox,
  stroke,
  strokeWidth,
  cap: 'round',
  join: 'round',
  shapes: [{ d }],
});

const solid = (viewBox: [number, number], fill: Paint, shape: Shape): Drawing => ({
  viewBox,
  fill,
  shapes: [shape],
});

/** A thick mark with a contrasting outline, visible on any image. */
const edged = (corners: Point[], fill: Paint, stroke: Paint): Drawing => ({
  viewBox: [40, 40],
  fill,
  stroke,
  strokeWidth: { else: s(0.5) },
  cap: 'square',
  shapes: [{ d: outline(corners, 0.8) }],
});

/**
 * The direction follows from the two x values: a tip of 17.2 with ends at 31.7 points left, 31.8
 * with 17.3 points right. The ends lie 14.5 above and below the tip.
 */
const thickChevron = (tip: number, ends: number) =>
  band(
    [
      [ends, 10.3],
      [tip, 24.8],
      [ends, 39.3],
    ],
    5,
  );

/**
 * DoubleBorderCloseSvg uses this twice, first with a wide stroke and then filled on top, so the
 * stroke shows as a border.
 */
const closeMark = outline(cross(13, 13, 11.5, 3.4), 0.5);

/**
 * Points down as drawn. Turning it by 180 degrees about (10, 10) moves the tip from y 14.2 to 5.8.
 */
const caret = (up: boolean): Shape => ({
  d: outline(
    [
      [3.2, 6.5],
      [16.8, 6.5],
      [10, 14.2],
    ],
    1,
  ),
  transform: up ? 'rotate(180 10 10)' : undefined,
});

/**
 * Centred on (9, 9), since 1.7 + 14.6 / 2 and 8.45 + 1.1 / 2 are both 9. PlusSvg depends on this:
 * it rotates a copy about that point to get the upright. The radius is half the height, which
 * rounds the ends fully.
 */
const bar: Shape = { rect: [1.7, 8.45, 14.6, 1.1, 0.55] };

export const controls: Icons<NamesOf<'controls'>> = {
  ChevronLeftSvg: lines([24, 24], mark, 'M9.1 0.9L1.2 8.75L9.1 16.6', 1.4),
  ChevronRightSvg: lines([24, 24], mark, 'M9.75 7.5L14.25 12L9.75 16.5'),
  ChevronUpSvg: lines([24, 24], mark, 'M4.5 14.8L12 7.3L19.5 14.8', 1.4),
  ChevronDownSvg: {
    viewBox: [24, 24],
    shapes: [
      { rect: [0, 0, 24, 24], fill: { from: 'secondaryColor', else: 'primaryBackground' } },
      { d: 'M6 9L12 15L18 9', stroke: mark, cap: 'round', join: 'round' },
    ],
  },
  BorderChevronLeftSvg: edged(thickChevron(17.2, 31.7), mark, { from: 'secondaryColor', else: 'white' }),
  BorderChevronRightSvg: edged(
    thickChevron(31.8, 17.3),
    { from: 'primaryColor', else: 'black' },
    { from: 'secondaryColor', else: 'white' },
  ),
  CloseSvg: lines(
    [27, 27],
    { from: 'primaryColor', else: 'secondaryTabIcon' },
    'M6.5 6.5L20.5 20.5M20.5 6.5L6.5 20.5',
  ),
  BorderCloseSvg: edged(
    cross(24.5, 24.8, 17.5, 5),
    { from: 'primaryColor', else: 'black' },
    { from: 'primaryColor', else: 'white' },
  ),
  DoubleBorderCloseSvg: {
    viewBox: [26, 26],
    shapes: [
      {
        d: closeMark,
        fill: { from: 'primaryColor', else: 'black' },
        stroke: { from: 'primaryColor', else: 'black' },
        strokeWidth: { else: s(1.3) },
        cap: 'square',
      },
      { d: closeMark, fill: { from: 'primaryColor', else: 'white' } },
    ],
  },
  ArrowDownSvg: solid([24, 24], mark, caret(false)),
  ArrowUpSvg: solid([24, 24], mark, caret(true)),
  PlusSvg: solid([18, 18], mark, { group: [bar, { ...bar, transform: 'rotate(90 9 9)' }] }),
  MinusSvg: solid([18, 18], mark, bar),
  FullScreenSvg: lines(
    [24, 24],
    { from: 'primaryColor', else: 'black' },
    'M14 3.5H20.5V10M20.5 3.5L13.5 10.5M10 20.5H3.5V14M3.5 20.5L10.5 13.5',
  ),
};
