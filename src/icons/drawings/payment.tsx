/*
 * Draws the logos of payment methods, banks and cards. Simple ones are data, a canvas plus shapes
 * painted from back to front, while logos that need a clip path or a theme colour are components
 * that build their own Svg. Several take their path from simple-icons, whose grid is 24 units, and
 * scale it to the canvas: 1.25 turns 24 into 30. TwoTone serves the marks that have one path but
 * two colours.
 */
import { useId } from 'react';
import Svg, { ClipPath, Defs, Ellipse, G, Path, Rect } from 'react-native-svg';
import { siAxisbank, siIcicibank, siPaytm, siPhonepe, siVisa } from 'simple-icons';
import { s, vs } from '#/core/theme';
import type { NamesOf } from '#/core/vocabulary/icons';
import type { Drawing, Icons } from '../drawing';

/** Two-colour logo; the part inside `cut` has its own colour. */
function TwoTone({ mark, colours, cut }: { mark: string; colours: [string, string]; cut: string }) {
  // The clip path is looked up by id, so each instance needs its own; with a shared one, a logo
  // could be cut by the shape of another.
  const id = useId();
  // Paints the whole mark in the first colour and then again in the second, clipped to `cut`. The
  // path itself need not be split, and the second colour simply covers the first. `cut` is in the
  // units of the mark, before any scaling by the group around it, so it stays aligned when that
  // scale changes.
  return (
    <>
      <Defs>
        <ClipPath id={id}>
          <Path d={cut} />
        </ClipPath>
      </Defs>
      <Path d={mark} fill={colours[0]} />
      <G clipPath={`url(#${id})`}>
        <Path d={mark} fill={colours[1]} />
      </G>
    </>
  );
}

/**
 * Builds the normal and the grey logo, which differ only in the square. The parameter type accepts
 * only colours written with a hash, not theme names such as 'primaryText'. The stroke runs from
 * (20.4, 9.4) to (9.6, 20.6), centred on (15, 15).
 */
const simpl = (square: `#${string}`): Drawing => ({
  viewBox: [30, 30],
  shapes: [
    { rect: [0, 0, 30, 30, 4], fill: square },
    {
      d: 'M20.4 9.4h-5.6a2.8 2.8 0 0 0 0 5.6h.4a2.8 2.8 0 0 1 0 5.6H9.6',
      stroke: '#FFF',
      strokeWidth: 3.2,
    },
  ],
});

/**
 * Order carries meaning in the layered logos. In HDFCSvg the two bars are red areas repainted in
 * the inherited white, and the blue square must come last to cover their crossing. In
 * MasterCardSvg the orange lens is computed from the two discs: their centres are 11 apart with
 * radius 9, so they meet at x 17.5, the square root of 81 - 30.25, about 7.12, above and below y
 * 9.4. Moving or resizing a disc means recomputing that lens, from 2.28 down by 14.24.
 */
export const payment: Icons<NamesOf<'payment'>> = {
  GPaySvg: {
    viewBox: [24, 24],
    strokeWidth: 2.9,
    cap: 'round',
    shapes: [
      { d: 'M3.9 3 1.9 6.5', stroke: 'blue' },
      { d: 'M8.5 2.6 5.5 7.8', stroke: 'yellow' },
      { d: 'M1.9 6.5l3 2.9', stroke: 'green' },
      { d: 'M8.5 2.6l3.5 3', stroke: 'red' },
    ],
  },
  // The scale applies before the shift: 24 * 1.2917 is 31, the full width, and moving up by 10
  // crops the square grid to the rows from about 7.7 to 16.3. The cut recolours everything right
  // of x 13.4 and reaches past those rows, so no edge of it shows above or below.
  PayTMSvg: ({ width, height }) => (
    <Svg width={width} height={height} viewBox="0 0 31 11">
      <G transform="translate(0 -10) scale(1.2917)">
        <TwoTone mark={siPaytm.path} colours={['#172B75', '#00BCF1']} cut="M13.4 7H24v10H13.4z" />
      </G>
    </Svg>
  ),
  UPISvg: {
    shapes: [
      {
        d: 'M0-9.1V-3.1a3.1 3.1 0 0 0 6.2 0V-9.1M10.8 1.2V-7.9h4a2.6 2.6 0 0 1 0 5.2h-4M21.6 1.2V-9.1',
        transform: 'translate(5 15.1) skewX(-12)',
        stroke: '#747474',
        strokeWidth: 2.4,
      },
      { d: 'M35.4 6l5.4 5.1-8 5.2z', fill: '#097939' },
      { d: 'M32.2 6l5.4 5.1-8 5.2z', fill: '#ED752E' },
    ],
  },
  CredSvg: {
    viewBox: [31, 30],
    stroke: 'white',
    strokeWidth: 0.6,
    cap: 'round',
    join: 'round',
    shapes: [
      { rect: [0.5, 0, 30, 30], fill: '#000', stroke: 'none' },
      {
        d: 'M15.5 5.5 23.5 8v7.5c0 4-3.2 7-8 9-4.8-2-8-5-8-9V8zM20.5 10.2l-5-1.6-5 1.6v5.3c0 2.5 2 4.4 5 5.8 3-1.4 5-3.3 5-5.8h-5v-3.2h5z',
      },
    ],
  },
  // A component because it needs the theme's white. The disc is painted first and shows wherever
  // the mark leaves it uncovered; its radius of 13 keeps it inside the mark's half width of 15.
  // The shift of 0.5 centres 30 units on a canvas of 31.
  PhonePeSvg: ({ width, height, theme }) => (
    <Svg width={width} height={height} viewBox="0 0 31 30">
      <Ellipse cx={15.5} cy={15} rx={13} ry={13} fill={theme.white} />
      <Path d={siPhonepe.path} transform="translate(.5) scale(1.25)" fill="#5F259F" />
    </Svg>
  ),
  // Everything inside the group is in 24-unit coordinates, including the ellipse, which is turned
  // about its own centre at (12, 12), and the cut, which gives the lower left part, up to x 11.3,
  // the second colour. The white ellipse has to stay first, as it is the backing for the mark.
  ICICISvg: ({ width, height, theme }) => (
    <Svg width={width} height={height} viewBox="0 0 30 30">
      <G transform="scale(1.25)">
        <Ellipse cx={12} cy={12} rx={13} ry={7.6} transform="rotate(-48 12 12)" fill={theme.white} />
        <TwoTone mark={siIcicibank.path} colours={['#F06321', '#AE282E']} cut="M0 14.2l5.9-2.5h5.4V24H0z" />
      </G>
    </Svg>
  ),
  SBISvg: {
    viewBox: [30, 30],
    fill: '#16D',
    shapes: [{ d: 'M13.6 29.93V18.9a4.1 4.1 0 1 1 2.8 0v11.03A15 15 0 1 0 13.6 29.93z' }],
  },
  AxisSvg: {
    viewBox: [30, 30],
    fill: '#800000',
    shapes: [{ d: siAxisbank.path, transform: 'scale(1.25)' }],
  },
  MobiKwikSvg: {
    viewBox: [30, 30],
    stroke: '#0072CF',
    strokeWidth: 4,
    cap: 'round',
    join: 'round',
    shapes: [{ d: 'M4 22.5V11a3.7 3.7 0 0 1 7.4 0L15 17l3.6-6A3.7 3.7 0 0 1 26 11v11.5' }],
  },
  KotakSvg: {
    viewBox: [30, 26],
    shapes: [
      { d: 'M.5 13a14.5 9.8 0 1 0 29 0 14.5 9.8 0 1 0-29 0z', fill: '#104C8E' },
      {
        d: 'M15 13c-2.2 3.4-3.8 4.6-5.9 4.6A4.6 4.6 0 0 1 4.5 13a4.6 4.6 0 0 1 4.6-4.6c2.1 0 3.7 1.2 5.9 4.6M15 13c2.2-3.4 3.8-4.6 5.9-4.6a4.6 4.6 0 0 1 4.6 4.6c0 2.1-1.3 3.9-3.3 4.5',
        stroke: 'white',
        strokeWidth: 2,
      },
      { rect: [13.2, 0.5, 3.6, 25], fill: '#EC2227' },
    ],
  },
  HDFCSvg: {
    viewBox: [30, 30],
    fill: 'white',
    shapes: [
      { rect: [0, 0, 30, 30], fill: '#ED232A' },
      { rect: [5.4, 5.4, 19.2, 19.2] },
      { rect: [13.6, 0, 2.8, 30] },
      { rect: [0, 13.6, 30, 2.8] },
      { rect: [10.6, 10.6, 8.8, 8.8], fill: '#004C8F' },
    ],
  },
  MasterCardSvg: {
    viewBox: [35, 27],
    fixedSize: [s(35), vs(27)],
    shapes: [
      { circle: [12, 9.4, 9], fill: '#EB001B' },
      { circle: [23, 9.4, 9], fill: '#F79E1B' },
      { d: 'M17.5 2.28a9 9 0 0 1 0 14.24 9 9 0 0 1 0-14.24z', fill: '#FF5F00' },
      {
        d: 'M3.5 23.69v2.21M3.5 24.55a.86.86 0 0 1 1.73 0v1.35M5.23 24.55a.86.86 0 0 1 1.72 0v1.35M10.19 24.79a1.11 1.11 0 0 0-2.22 0 1.11 1.11 0 0 0 2.22 0M10.19 23.69v2.21M12.64 23.69h-.83a.61.55 0 0 0 0 1.1h.33a.61.55 0 0 1 0 1.11h-.94M14.3 22.8v3.1M13.77 23.69h1.05M15.84 24.79h2.22a1.11 1.11 0 0 0-2.22 0 1.11 1.11 0 0 0 1.89.79M19.07 23.69v2.21M19.07 24.57a.89.89 0 0 1 .89-.88h.13M23 24.01a1.11 1.11 0 1 0 0 1.57M26.23 24.79a1.11 1.11 0 0 0-2.21 0 1.11 1.11 0 0 0 2.21 0M26.23 23.69v2.21M27.25 23.69v2.21M27.25 24.57a.89.89 0 0 1 .89-.88h.13M31.5 24.79a1.11 1.11 0 0 0-2.21 0 1.11 1.11 0 0 0 2.21 0M31.5 22.69v3.21',
        stroke: 'primaryText',
        strokeWidth: 0.6,
      },
    ],
  },
  // Takes no props, so the width and height asked for have no effect: the card is 44 by 44 in
  // scaled units. The mark becomes 24 * 1.4 = 33.6 wide, and the shift of 5.2 is half of what
  // remains of 44. The coloured card fills only y 9 to 35 of the square canvas. The cut covers
  // just the left end of the mark, up to about x 5.
  VisaSvg: () => (
    <Svg width={s(44)} height={vs(44)} viewBox="0 0 44 44">
      <Rect y={9} width={44} height={26} rx={3} fill="#0E4595" />
      <G transform="translate(5.2 5.2) scale(1.4)">
        <TwoTone mark={siVisa.path} colours={['#FFF', '#F2AE14']} cut="M0 8h4.3l.76 5.36-2.69-3.58L0 9z" />
      </G>
    </Svg>
  ),
  RupaySvg: {
    viewBox: [39, 39],
    fixedSize: [s(39), vs(39)],
    shapes: [
      { rect: [0, 0, 39, 39, 4], fill: '#F4F4F4' },
      {
        d: 'M0 0V-5.48H1.77a1.48 1.48 0 0 1 0 2.96H0M1.63-2.52 3.33 0M4.81-3.86v2.4a1.46 1.46 0 0 0 2.91 0M7.72-3.86V0M9.2 0V-5.48h1.84a1.53 1.53 0 0 1 0 3.07H9.2M17.37-1.93a1.66 1.93 0 0 0-3.32 0 1.66 1.93 0 0 0 3.32 0M17.37-3.86V0M18.85-3.86 20.42 0M22-3.86 19.68 1.74',
        transform: 'translate(4.2 22) skewX(-10)',
        stroke: '#265797',
        strokeWidth: 1.35,
      },
      { d: 'M32.3 14.6l4.3 4.7-6.6 4.7z', fill: '#479951' },
      { d: 'M29.8 14.6l4.3 4.7-6.6 4.7z', fill: '#D97B16' },
    ],
  },
  DefaultCardSvg: {
    viewBox: [39, 39],
    fixedSize: [s(39), vs(39)],
    stroke: 'primaryText',
    strokeWidth: 1.3,
    cap: 'round',
    shapes: [{ rect: [4.5, 9, 30, 21, 3.2] }, { d: 'M4.5 15h30M21.5 25h3M27.5 25h3' }],
  },
  SimplSvg: simpl('#00D3C1'),
  GreySimplSvg: simpl('#D9D9D9'),
  LazyPaySvg: {
    viewBox: [30, 30],
    fill: '#EE3362',
    shapes: [
      { d: 'M2 6h4.6v18H2z' },
      { d: 'M9 6h5l6 9-6 9H9l6-9z', fill: '#111333' },
      { d: 'M17.5 6h5l6 9-6 9h-5l6-9z' },
    ],
  },
  Snapmint: {
    viewBox: [160, 160],
    stroke: '#014751',
    strokeWidth: 5.6,
    shapes: [
      {
        d: 'M14.78-15.05H9.14a4.14 3.76 0 0 0 0 7.53h2.25a4.14 3.76 0 0 1 0 7.52H5M24-15.05V0M24-8.96a6.09 6.09 0 0 1 12.18 0V0M58.49-7.52a6.92 7.52 0 0 0-13.85 0 6.92 7.52 0 0 0 13.85 0M58.49-15.05V0M80.79-7.52a6.92 7.52 0 0 0-13.84 0 6.92 7.52 0 0 0 13.84 0M66.95-15.05V9M89.26-15.05V0M89.26-9.65a5.4 5.4 0 0 1 10.79 0V0M100.05-9.65a5.4 5.4 0 0 1 10.8 0V0M119.32-15.05V0M119.32-23.5v5M127.78-15.05V0M127.78-8.96a6.09 6.09 0 0 1 12.18 0V0M149-22V-4.5a4.5 4.5 0 0 0 4.5 4.5h3.5M144-15.05h13',
        transform: 'translate(-1 38)',
      },
    ],
  },
};
