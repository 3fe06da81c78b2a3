/*
 * Describes the creator icons as data, with no component among them. Shared pieces come first: a
 * line style, two paints, and outlines such as the wallet and clipboard that several icons
 * complete with a small mark of their own. The round badges work differently, joining a disc and a
 * symbol into one path so that the symbol becomes a hole through which the background shows.
 * Shapes without styles take them from the drawing around them.
 */
import type { NamesOf } from '#/core/vocabulary/icons';
import type { Drawing, Icons, Look, Paint, Shape } from '../drawing';
import { outline, star } from './geometry';
import { tint } from './sharedMarks';

/**
 * Rounds caps and joins without choosing a colour or width. In drawings that mix strokes and fills
 * it is spread into single shapes instead.
 */
const line: Look = { cap: 'round', join: 'round' };
const purple = tint('brandPurple');
/**
 * The second colour of two-tone icons. It falls back to the same palette entry that `purple`
 * names, so these icons need a secondaryColor before they show two tones.
 */
const secondPurple: Paint = { from: 'secondaryColor', else: 'brandPurple' };

/**
 * Used by RupeeSvg and BudgetSvg, and left without styles so that each supplies its own. They
 * differ in line width: RupeeSvg accepts the strokeWidth prop with 1.33 as fallback, BudgetSvg is
 * fixed at 1.333. Both hold the same array, so a change here reaches both.
 */
const rupeeInCircle: Shape[] = [
  { circle: [8, 8, 6.67] },
  { d: 'M5.6 4.9h4.8M5.6 7.1h4.8M5.6 4.9h1.2c3 0 3 4.4 0 4.4H5.6l3.2 2.6' },
];

/** A wallet that leaves its lower right corner free for a mark. */
const wallet =
  'M11.2 16.9H4.6a2.5 2.5 0 0 1-2.5-2.5V5.3M17.9 10.4V8a1.7 1.7 0 0 0-1.7-1.7H3.7A1.6 1.6 0 0 1 3.7 3.1h11.1a1.4 1.4 0 0 1 1.4 1.4v1.8M17.9 10.4h-3.6a1.7 1.7 0 0 1 0-3.4';

/** A clipboard that leaves its lower right corner free for a mark. */
const clipboard: Shape = {
  d: 'M9.3 17.6H5.2a1.9 1.9 0 0 1-1.9-1.9V5.2a1.9 1.9 0 0 1 1.9-1.9h1.4M13.4 3.3h1.4a1.9 1.9 0 0 1 1.9 1.9v3.6M7.9 1.9h4.2a1.3 1.3 0 0 1 1.3 1.3v.3a1.3 1.3 0 0 1-1.3 1.3H7.9a1.3 1.3 0 0 1-1.3-1.3v-.3a1.3 1.3 0 0 1 1.3-1.3zM6.7 8.3h6.6M6.7 11.6h2.8',
  stroke: secondPurple,
  strokeWidth: 1.25,
  ...line,
};

/**
 * A circle of radius 22 around (22, 22.5), written as two half arcs from (22, 0.5) down to (22,
 * 44.5) and back, because a single arc cannot return to its own start. It is a path and not a
 * `circle` shape so that a symbol can be appended to the same string; the even-odd rule cuts holes
 * only within one path. A badge's transform turns disc and symbol together, so a rotation should
 * use this centre to leave the disc in place.
 */
const disc = 'M22 .5a22 22 0 1 0 0 44a22 22 0 1 0 0-44z';

/** A disc with a symbol cut out of it. */
const badge = (symbol: string, transform?: string): Drawing => ({
  viewBox: [44, 45],
  fill: tint('tertiaryColor'),
  rule: 'evenodd',
  shapes: [{ d: disc + symbol, transform }],
});

/**
 * Some coordinates depend on each other. The bars of AnalyticsSvg share a baseline, as y plus
 * height is 15.5 for each. The dot of BellIconSvg is listed after the bell it overlaps, with a rim
 * that defaults to the background colour to set it apart. The pie in InProgressSvg starts at the
 * top and runs clockwise through three quarters. In RoundedTicketSvg the small rectangles lie
 * inside the ticket's hole, so the even-odd rule fills them again as perforations. ExclusiveSvg is
 * a ribbon whose left edge is notched 6.5 deep at half its height.
 */
export const creators: Icons<NamesOf<'creators'>> = {
  MyGigsSvg: {
    viewBox: [18, 18],
    stroke: tint('black'),
    ...line,
    shapes: [
      {
        d: 'M6.5 3H5a1.5 1.5 0 0 0-1.5 1.5V15A1.5 1.5 0 0 0 5 16.5h8a1.5 1.5 0 0 0 1.5-1.5V4.5A1.5 1.5 0 0 0 13 3h-1.5M6.5 8.5h5M6.5 11.5h2.5',
      },
      { rect: [6.5, 1.5, 5, 3, 1] },
    ],
  },
  AnalyticsSvg: {
    viewBox: [18, 18],
    stroke: tint('black'),
    ...line,
    shapes: [
      { rect: [2.5, 7.5, 3, 8, 0.6] },
      { rect: [7.5, 2.5, 3, 13, 0.6] },
      { rect: [12.5, 10.5, 3, 5, 0.6] },
    ],
  },
  BellIconSvg: {
    viewBox: [18, 18],
    ...line,
    shapes: [
      { d: 'M7.2 15.2a1.9 1.9 0 0 0 3.6 0', stroke: tint('primaryTabIcon') },
      {
        d: 'M9 2a4.6 4.6 0 0 0-4.6 4.6c0 2.9-.7 4.2-1.5 5.1-.6.7-.2 1.4.6 1.4h11c.8 0 1.2-.7.6-1.4-.8-.9-1.5-2.2-1.5-5.1A4.6 4.6 0 0 0 9 2z',
        stroke: tint('primaryTabIcon'),
      },
      {
        circle: [13, 4.2, 2.7],
        fill: { from: 'secondaryColor', else: 'red' },
        stroke: { from: 'tertiaryColor', else: 'primaryBackground' },
      },
    ],
  },
  RupeeSvg: {
    viewBox: [16, 16],
    stroke: purple,
    strokeWidth: { else: 1.33 },
    ...line,
    shapes: rupeeInCircle,
  },
  BudgetSvg: { viewBox: [16, 16], stroke: purple, strokeWidth: 1.333, ...line, shapes: rupeeInCircle },
  ClicksSvg: {
    viewBox: [16, 16],
    stroke: purple,
    strokeWidth: { else: 1.263 },
    ...line,
    shapes: [
      { d: 'M8 8l6.3 2.3-2.7 1.3-1.3 2.7z' },
      { d: 'M8 1.7v2.2M3.5 3.5l1.6 1.6M1.7 8h2.2M12.5 3.5l-1.6 1.6M3.5 12.5l1.6-1.6' },
    ],
  },
  SpotsLeftSvg: {
    viewBox: [24, 24],
    stroke: purple,
    strokeWidth: 2,
    ...line,
    shapes: [{ d: 'M1.5 18 8.5 11l4.5 4.5L22.5 6M16 6h6.5v6.5' }],
  },
  CalendarSvg: {
    viewBox: [16, 16],
    stroke: purple,
    ...line,
    shapes: [
      {
        d: 'M7 14H3.5A1.5 1.5 0 0 1 2 12.5v-8A1.5 1.5 0 0 1 3.5 3h9A1.5 1.5 0 0 1 14 4.5V7M2 6.2h12M5 1.6v2.6M11 1.6v2.6',
      },
      { circle: [11.6, 11.6, 3.2] },
      { d: 'M11.6 9.9v1.8l1.1.8' },
    ],
  },
  CheckMarkSvg: {
    viewBox: [16, 16],
    stroke: tint('#32AF45'),
    ...line,
    shapes: [
      { circle: [8, 8, 6.8], strokeWidth: 1.2 },
      { d: 'M5 8.3l2.1 2.1L11.1 6', strokeWidth: 1.7 },
    ],
  },
  CircleSvg: {
    viewBox: [14, 14],
    stroke: tint('#DC163D'),
    cap: 'round',
    shapes: [{ circle: [7, 7, 5.9], strokeWidth: 1.19 }, { d: 'M5 5l4 4M9 5l-4 4' }],
  },
  CirclePlaySvg: {
    viewBox: [18, 18],
    stroke: tint('white'),
    strokeWidth: { else: 1.5 },
    ...line,
    shapes: [{ circle: [9, 9, 7.5] }, { d: 'M7.5 6v6L12 9z' }],
  },
  AddImageSvg: {
    viewBox: [20, 20],
    shapes: [
      {
        d: 'M9.2 16.5H3.6a1.9 1.9 0 0 1-1.9-1.9V7.2a1.9 1.9 0 0 1 1.9-1.9h1.7L6.7 3h5l1.4 2.3h1.7a1.9 1.9 0 0 1 1.9 1.9v1.4M10.2 13.1a3.1 3.1 0 1 1 2-3.6',
        stroke: purple,
        strokeWidth: 1.2,
        ...line,
      },
      {
        d: 'M14.8 10.4a4.2 4.2 0 1 0 0 8.4 4.2 4.2 0 0 0 0-8.4zM14.2 12.3h1.2V14h1.7v1.2h-1.7v1.7h-1.2v-1.7h-1.7V14h1.7z',
        fill: purple,
        rule: 'evenodd',
      },
    ],
  },
  UploadPhotoSvg: {
    viewBox: [26, 26],
    stroke: purple,
    ...line,
    shapes: [
      { rect: [2.5, 7.5, 21, 14, 2.5] },
      { d: 'M9 7.5l1.2-2.3a1.3 1.3 0 0 1 1.2-.7h3.2a1.3 1.3 0 0 1 1.2.7L17 7.5M5 7.5V6.2h2.4v1.3' },
      { circle: [13, 14.5, 4.4] },
      { d: 'M10.8 14.5A2.2 2.2 0 0 1 13 12.3' },
      { circle: [20.2, 10.8, 0.9], fill: purple, stroke: 'none' },
    ],
  },
  UploadVideoSvg: {
    viewBox: [26, 26],
    stroke: purple,
    strokeWidth: 0.926,
    ...line,
    shapes: [
      { rect: [2.5, 6.5, 14.5, 13, 2.5] },
      { d: 'M17 11.6l5-3.2a1 1 0 0 1 1.5.8v7.6a1 1 0 0 1-1.5.8l-5-3.2' },
      { circle: [5.9, 9.9, 0.9] },
    ],
  },
  EmailSvg: {
    viewBox: [32, 32],
    stroke: tint('primaryText'),
    strokeWidth: 1.6,
    ...line,
    shapes: [{ rect: [4, 7, 24, 18, 2.6] }, { d: 'M4.8 9l9.7 7.6a2.4 2.4 0 0 0 3 0L27.2 9' }],
  },
  TotalEarningsSvg: {
    viewBox: [20, 20],
    stroke: purple,
    strokeWidth: 1.25,
    ...line,
    shapes: [{ d: wallet }, { d: 'M15.2 12.6v5.2M12.6 15.2h5.2' }],
  },
  RedeemableEarningsSvg: {
    viewBox: [20, 20],
    strokeWidth: 1.25,
    ...line,
    shapes: [
      { d: wallet, stroke: purple },
      { d: 'M12.6 15.4l2 2 3.6-4', stroke: secondPurple, strokeWidth: 1.8 },
    ],
  },
  InProgressSvg: {
    viewBox: [20, 20],
    shapes: [
      clipboard,
      { circle: [14.6, 14.6, 3.8], stroke: purple, strokeWidth: 1.1 },
      { d: 'M14.6 14.6v-2.5a2.5 2.5 0 1 1-2.5 2.5z', fill: purple },
    ],
  },
  CompletedSvg: {
    viewBox: [20, 20],
    shapes: [clipboard, { d: 'M11.4 14.7l2.5 2.5 4.6-5', stroke: purple, strokeWidth: 1.8, ...line }],
  },
  RupeeIconSvg: badge(
    'M14 12.5h16v2.8h-4.1c.8.7 1.3 1.6 1.5 2.7H30v2.8h-2.6c-.5 2.7-2.7 4.5-6 4.8l7.6 7.4h-4L14 25v-2.1h6.4c2.2 0 3.6-.7 4.1-2.1H14V18h10.5c-.5-1.7-1.9-2.7-4.1-2.7H14z',
  ),
  RoundedStarSvg: badge(outline(star(22, 23, 13, 0.5), 0.9)),
  RoundedTicketSvg: badge(
    'M11.5 15.5h21a1 1 0 0 1 1 1v3.2a2.9 2.9 0 0 0 0 5.6v3.2a1 1 0 0 1-1 1h-21a1 1 0 0 1-1-1v-3.2a2.9 2.9 0 0 0 0-5.6v-3.2a1 1 0 0 1 1-1zM26.2 17.6v2.2h1.4v-2.2zM26.2 21.4v2.2h1.4v-2.2zM26.2 25.2v2.2h1.4v-2.2z',
    'rotate(-45 22 22.5)',
  ),
  RoundedGiftSvg: badge(
    'M11.5 17.2a.8.8 0 0 1 .8-.8h8.5v4.8h-9.3zM23.2 16.4h8.5a.8.8 0 0 1 .8.8v4h-9.3zM12.9 22.8h7.9v10h-6.7a1.2 1.2 0 0 1-1.2-1.2zM23.2 22.8h7.9v8.8a1.2 1.2 0 0 1-1.2 1.2h-6.7zM21 15.2h-3.2c-4.2 0-4.4-5.4-.8-5.4 2.2 0 3.4 2.2 4 5.4zM23 15.2h3.2c4.2 0 4.4-5.4.8-5.4-2.2 0-3.4 2.2-4 5.4z',
  ),
  ExclusiveSvg: {
    viewBox: [77, 18],
    fill: tint('primaryText'),
    shapes: [{ d: 'M0 0h77v18H0l6.5-9z' }],
  },
};
