/*
 * Defines the commerce icons, nearly all as data: a viewBox, inherited styles and a few path
 * strings. Marks that appear in more than one icon are kept as constants and fitted to each
 * viewBox with a transform, so editing one changes each icon that uses it. ThunderFlashSvg is the
 * one component, since its gradient needs an id generated at render time.
 */
import { useId } from 'react';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import type { NamesOf } from '#/core/vocabulary/icons';
import type { Icons, Look } from '../drawing';
import { deliveryVan, shopMark, tint } from './sharedMarks';

/**
 * Sets caps and joins only; colour and line width stay with the icon or shape that spreads it.
 */
const line: Look = { cap: 'round', join: 'round' };
/**
 * Shared by EditSvg and EditIconWithBox. The latter moves it by (2.2, -1.5), which takes the tip
 * from (2.6, 10.6) to (4.8, 9.1) so that the pencil sticks out of the box's open corner.
 */
const pencil = 'M2.6 10.6l.5-2.3 6-6a.9.9 0 0 1 1.27 0l.53.53a.9.9 0 0 1 0 1.27l-6 6zM7.8 3.6l1.8 1.8';
/**
 * Drawn for a 16 unit square and used in two ways: PhoneSvg strokes it, CallStoreSvg fills it at
 * scale 1.25, which gives 20 units. It has to remain a closed outline to work for both.
 */
const handset =
  'M5.3 1.9H3.4a1.5 1.5 0 0 0-1.5 1.6C2.3 9.2 6.8 13.7 12.5 14.1a1.5 1.5 0 0 0 1.6-1.5v-1.9a1 1 0 0 0-.78-.97l-2.02-.43a1 1 0 0 0-.95.3l-.95.8C7.7 9.5 6.5 8.3 5.6 6.6l.8-.95a1 1 0 0 0 .3-.95l-.43-2.02A1 1 0 0 0 5.3 1.9z';
/** The mark of the quick delivery service: an open ring with a tail. */
const quickMark = 'M11.9 9.1A5.3 5.3 0 1 0 9.1 11.9M8 8l5.7 5.7';
/**
 * Drawn for a 14 unit square, which ThunderSvg uses directly and ThunderFlashSvg enlarges.
 */
const bolt = 'M8.5.8 2.8 7.9h3.5L5.2 13.2l6-7.6H7.6z';

/**
 * A plain strokeWidth is fixed, while `{ else }` lets the caller's prop win; icons with neither
 * get the default of 1. infoSvg and CrossSvg have no viewBox, so their coordinates are layout
 * units and must not be treated as scalable like the rest. infoSvg and InfoSvg are two different
 * icons, told apart only by case. In QCTextSvg the ring has its own width because it is scaled by
 * 17: 1.7 becomes 28.9, matching the 29 of the letters beside it. GetDirectionsSvg relies on the
 * even-odd rule for the hole in its pin.
 */
export const commerce: Icons<NamesOf<'commerce'>> = {
  DeleteSvg: {
    viewBox: [24, 24],
    stroke: tint('primaryTabIcon'),
    strokeWidth: { else: 0.896 },
    ...line,
    shapes: [
      {
        d: 'M1.8 4h12.4M5.6 4a2.4 2.4 0 0 1 4.8 0M3.3 4v8.4a2 2 0 0 0 2 2h5.4a2 2 0 0 0 2-2V4M6.5 7v4.4M9.5 7v4.4',
      },
    ],
  },
  OfferSvg: {
    viewBox: [12, 12],
    stroke: tint('primaryTabIcon'),
    strokeWidth: 0.75,
    ...line,
    shapes: [
      {
        d: 'M1.6 2.2h5.7a1 1 0 0 1 .78.37L11.2 6 8.08 9.43a1 1 0 0 1-.78.37H1.6a.8.8 0 0 1-.8-.8V3a.8.8 0 0 1 .8-.8zM5.6 4.3 3 7.7',
      },
      { circle: [2.9, 4.6, 0.6], stroke: 'none', fill: tint('primaryTabIcon') },
      { circle: [5.7, 7.4, 0.6], stroke: 'none', fill: tint('primaryTabIcon') },
      { circle: [8.4, 6, 0.6], stroke: 'none', fill: tint('primaryTabIcon') },
    ],
  },
  LocationSvg: {
    viewBox: [15, 15],
    stroke: tint('primaryTabIcon'),
    ...line,
    shapes: [
      { d: 'M7.5 14c3-2.9 4.9-5.5 4.9-8a4.9 4.9 0 1 0-9.8 0c0 2.5 1.9 5.1 4.9 8z' },
      { circle: [7.5, 6, 1.7] },
    ],
  },
  AddToCartSvg: {
    viewBox: [7, 7],
    stroke: tint('black'),
    strokeWidth: 0.8,
    cap: 'round',
    shapes: [{ d: 'M3.5.8v5.4M.8 3.5h5.4' }],
  },
  DeliverySvg: {
    viewBox: [45, 45],
    stroke: tint('tertiaryColor'),
    strokeWidth: 1.9,
    ...line,
    shapes: [{ d: deliveryVan, transform: 'translate(2.5 11)' }],
  },
  infoSvg: {
    stroke: 'primaryText',
    strokeWidth: 0.9,
    cap: 'round',
    shapes: [{ circle: [6.95, 6.6, 5.85] }, { d: 'M6.95 3.7v.4M6.95 6v3.4' }],
  },
  CrossSvg: {
    stroke: tint('primaryText'),
    cap: 'round',
    shapes: [{ d: 'M4.2 4.2l11.6 11.6M15.8 4.2 4.2 15.8' }],
  },
  LockSvg: {
    viewBox: [36, 36],
    stroke: tint('white'),
    strokeWidth: 2,
    shapes: [{ d: 'M11 16V9h3V6h8v3h3v7M7 16h22v14H7zM18 20.5v5' }],
  },
  RefreshSvg: {
    viewBox: [24, 24],
    stroke: tint('primaryBackground'),
    ...line,
    shapes: [{ d: 'M20 12a8 8 0 1 1-2.4-5.7L20 8.7M20 4.2v4.5h-4.5' }],
  },
  LogoSvg: {
    viewBox: [13, 13],
    fill: tint('primaryText'),
    shapes: [{ d: shopMark }],
  },
  InfoSvg: {
    viewBox: [10, 10],
    stroke: tint('primaryText'),
    strokeWidth: 0.8,
    cap: 'round',
    shapes: [{ circle: [5, 5, 4.3] }, { d: 'M5 3v.01M5 4.9v2.2' }],
  },
  EditSvg: {
    viewBox: [14, 14],
    stroke: tint('primaryText'),
    strokeWidth: 0.9,
    ...line,
    shapes: [{ d: pencil }, { d: 'M2.6 12.7h8.8' }],
  },
  PhoneSvg: {
    viewBox: [16, 16],
    stroke: tint('tertiaryColor'),
    strokeWidth: { else: 0.8 },
    shapes: [{ d: handset }],
  },
  CopySvg: {
    viewBox: [24, 24],
    stroke: tint('green'),
    strokeWidth: 1.5,
    ...line,
    shapes: [
      {
        d: 'M16 5a2 2 0 0 0-2-2H6a2 2 0 0 0-2 2v10a2 2 0 0 0 2 2M10 7h5.5L20 11.5V19a2 2 0 0 1-2 2h-8a2 2 0 0 1-2-2V9a2 2 0 0 1 2-2zM15.5 7v4.5H20',
      },
    ],
  },
  LocationBoardSVG: {
    viewBox: [24, 24],
    opacity: 0.65,
    stroke: tint('primaryText'),
    ...line,
    shapes: [
      { circle: [12, 12, 7] },
      { d: 'M12 2v3M12 19v3M2 12h3M19 12h3' },
      { circle: [12, 12, 2.6], stroke: 'none', fill: tint('primaryText') },
    ],
  },
  ThunderSvg: { viewBox: [14, 14], fill: tint('tertiaryColor'), shapes: [{ d: bolt }] },
  // Takes nothing but the size, so colour, opacity and stroke props have no effect on it; the
  // gradient's two colours are fixed.
  ThunderFlashSvg: ({ width, height }) => {
    // Keeps two copies on one screen from sharing a gradient id.
    const id = useId();
    // The 14 unit bolt times 7.07 is 98.98, which fills the 99 unit viewBox. The gradient runs
    // from the top of the bolt to its bottom.
    return (
      <Svg width={width} height={height} viewBox="0 0 99 99">
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="#FFEA5F" />
            <Stop offset="1" stopColor="#FD8E5E" />
          </LinearGradient>
        </Defs>
        <Path d={bolt} transform="scale(7.07)" fill={`url(#${id})`} />
      </Svg>
    );
  },
  QCTextSvg: {
    viewBox: [1024, 1024],
    stroke: tint('white'),
    strokeWidth: 29,
    shapes: [
      { d: quickMark, transform: 'translate(45.7 392.7) scale(17)', strokeWidth: 1.7 },
      {
        d: 'M327 407.5V527a75 75 0 0 0 150 0V407.5M537 407.5v209M774.6 448.4a90 90 0 1 0 0 127.2M838 407.5v209M838 540 948 407.5M880 489 964 616.5',
      },
    ],
  },
  QCLogo: {
    viewBox: [15, 15],
    stroke: tint('white'),
    strokeWidth: 1.7,
    shapes: [{ d: quickMark }],
  },
  EditIconWithBox: {
    viewBox: [14, 14],
    stroke: tint('primaryText'),
    strokeWidth: 0.9,
    ...line,
    shapes: [
      { d: pencil, transform: 'translate(2.2 -1.5)' },
      { d: 'M6 2.2H2.9A1.4 1.4 0 0 0 1.5 3.6v7.5a1.4 1.4 0 0 0 1.4 1.4h7.5a1.4 1.4 0 0 0 1.4-1.4V8' },
    ],
  },
  CallStoreSvg: {
    viewBox: [20, 20],
    fill: tint('primaryText'),
    shapes: [{ d: handset, transform: 'scale(1.25)' }],
  },
  GetDirectionsSvg: {
    viewBox: [24, 24],
    fill: tint('primaryText'),
    rule: 'evenodd',
    shapes: [
      {
        d: 'M12.9 21.9a1.3 1.3 0 0 1-1.8 0C6.6 17.6 4.2 13.4 4.2 9.8a7.8 7.8 0 1 1 15.6 0c0 3.6-2.4 7.8-6.9 12.1zM12 12.7a2.9 2.9 0 1 0 0-5.8 2.9 2.9 0 0 0 0 5.8z',
      },
    ],
  },
  StraightLineSvg: {
    viewBox: [155, 2],
    stroke: '#B2B2B2',
    cap: 'round',
    shapes: [{ d: 'M.5 1h154' }],
  },
  CircleCheckFilled: {
    viewBox: [12, 12],
    shapes: [
      { circle: [6, 6, 6], fill: tint('tertiaryColor') },
      { d: 'M3.5 6.2l1.8 1.8 3.3-3.9', stroke: '#FFF', ...line },
    ],
  },
};
