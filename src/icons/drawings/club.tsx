/*
 * Builds the club icons, most of them a light symbol on a dark gradient disc. A call to badge
 * captures a box and a symbol and returns a component; when rendered, that component picks the
 * colour and line style and passes its path to Disc, which owns the SVG surface and the gradient.
 * The remaining icons are plain data, apart from one component that places several shapes on the
 * disc itself. Symbol coordinates are in units of the box, while the width and height props only
 * set the size on screen.
 */
import { type ReactNode, useId } from 'react';
import Svg, { Circle, Defs, G, LinearGradient, Path, RadialGradient, Stop } from 'react-native-svg';
import type { NamesOf } from '#/core/vocabulary/icons';
import type { Drawing, IconComponent, IconComponentProps, Icons } from '../drawing';
import { clubX, deliveryVan, giftBox, scanCode, tint } from './sharedMarks';

/**
 * The viewBox in drawing units, not the size on screen.
 */
type Box = [width: number, height: number];

/** The club's dark disc with a faint ring inside its edge. */
function Disc({
  box,
  primaryColor,
  theme,
  children,
  ...size
}: IconComponentProps & { box: Box; children: ReactNode }) {
  // Each mounted disc needs its own gradient id, because several badges can be on screen together
  // and equal ids would clash.
  const id = useId();
  const [width, height] = box;
  const x = width / 2;
  const y = height / 2;
  // Half the shorter side, so the disc fits any box: [41, 42] gives 20.5, touching left and right
  // with 0.5 to spare above and below.
  const radius = Math.min(x, y);
  // The gradient is measured against the shape it fills, so the smaller inner circle runs through
  // the full range again instead of continuing the outer one.
  const face = `url(#${id})`;
  // The order of the circles makes the ring. With a radius of 20.5 its stroke covers 14.76 to
  // 20.5, then the inner disc of radius 17.08 hides the inner part, leaving a band about 3.4 wide
  // at the edge. The children come last so that they lie on top of all three.
  return (
    <Svg width={size.width} height={size.height} viewBox={`0 0 ${width} ${height}`} fill="none">
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#2A2A2A" />
          <Stop offset="1" stopColor="#000" />
        </LinearGradient>
      </Defs>
      <Circle cx={x} cy={y} r={radius} fill={face} />
      <Circle
        cx={x}
        cy={y}
        r={radius * 0.86}
        stroke={primaryColor || theme.white}
        strokeOpacity={0.2}
        strokeWidth={radius * 0.28}
      />
      <Circle cx={x} cy={y} r={(radius * 5) / 6} fill={face} />
      {children}
    </Svg>
  );
}

/**
 * `width` is the line width before `transform` is applied, and `ends` matters only together with
 * it. Without a width the path is filled.
 */
type Symbol = { d: string; transform?: string; width?: number; ends?: 'round' | 'square' };

/** Club badge: the disc with a symbol, stroked if a line width is given and filled otherwise. */
const badge =
  (box: Box, { d, transform, width, ends }: Symbol): IconComponent =>
  (props) => {
    // `||` rather than `??`, so an empty colour string also falls back to white.
    const colour = props.primaryColor || props.theme.white;
    // A width of 0 is falsy and gives a filled symbol. Joins are rounded as soon as `ends` is set,
    // even for square ends. A stroked symbol stays hollow because the surface in Disc sets fill to
    // none.
    const look = width
      ? {
          stroke: colour,
          strokeWidth: width,
          strokeLinecap: ends,
          strokeLinejoin: ends && ('round' as const),
        }
      : { fill: colour };
    return (
      <Disc {...props} box={box}>
        <Path d={d} transform={transform} {...look} />
      </Disc>
    );
  };

/**
 * Perk symbols share this box, so their paths are laid out around its centre (20.5, 21); the slash
 * of PercentageXSvg, from (24.5, 14.8) to (16.5, 27.2), has its midpoint there.
 */
const perk = (symbol: Symbol) => badge([41, 42], symbol);

/** Corner brackets around a QR code. */
const scanFrame = (size: number, edge: number, arm: number, strokeWidth: Drawing['strokeWidth']): Drawing => {
  // For size 30, edge 0.5 and arm 3.7, far is 29.5 and the first bracket runs from (4.2, 0.5) left
  // to 0.5 and then down 7.4, so upright arms are twice as long. In both uses edge is half the
  // default line width, which keeps the outer half of the line inside the viewBox.
  const far = size - edge;
  return {
    viewBox: [size, size],
    stroke: tint('tertiaryColor'),
    strokeWidth,
    shapes: [
      {
        d: [
          `M${edge + arm} ${edge}H${edge}v${2 * arm}`,
          `M${far - arm} ${edge}H${far}v${2 * arm}`,
          `M${edge + arm} ${far}H${edge}v${-2 * arm}`,
          `M${far - arm} ${far}H${far}v${-2 * arm}`,
        ].join(''),
      },
    ],
  };
};

/**
 * The type demands an entry for each name of the family, so a missing one fails to compile. Where
 * a symbol is scaled, its line width is divided by the same factor, because the transform scales
 * the stroke too: 0.75 / 0.8 is 0.9375, which is drawn 0.75 wide. Change both numbers together. In
 * CashSvg the even-odd rule turns the inner oval of each top note into a hole.
 */
export const club: Icons<NamesOf<'club'>> = {
  QueltoXSvg: badge([38, 39], { d: clubX, transform: 'translate(8.8 12.26) scale(.658)' }),
  GiftBoxSvg: badge([25, 24], {
    d: giftBox,
    transform: 'translate(6.9 6.4) scale(.8)',
    width: 0.75 / 0.8,
    ends: 'square',
  }),
  PercentageXSvg: perk({
    d: 'M24.5 14.8 16.5 27.2M17.3 17.2a2.2 2.2 0 1 1-4.4 0 2.2 2.2 0 0 1 4.4 0zM28.1 24.8a2.2 2.2 0 1 1-4.4 0 2.2 2.2 0 0 1 4.4 0z',
    width: 1.281,
    ends: 'square',
  }),
  ReturnsXSvg: perk({
    d: 'M13.2 19A7.5 7.5 0 0 1 27.3 17.8M27.4 13.4v4.5h-4.5M27.8 23A7.5 7.5 0 0 1 13.7 24.2M13.6 28.6v-4.5h4.5',
    width: 1.281,
    ends: 'square',
  }),
  SmileXSvg: perk({
    d: 'M16.8 15.9v2M24.2 15.9v2M12.6 22.6c1.5 3.4 4.4 5.4 7.9 5.4s6.4-2 7.9-5.4M11.6 23.6l1.9-1.7M29.4 23.6l-1.9-1.7',
    width: 1.4,
    ends: 'round',
  }),
  ShippingXSvg: perk({
    d: deliveryVan,
    transform: 'translate(9.9 14.8) scale(.53)',
    width: 1.037 / 0.53,
    ends: 'round',
  }),
  PerksXSvg: perk({
    d: 'M19.89 13.77Q20.5 12.4 21.11 13.77L22.82 17.64Q23.03 18.12 23.55 18.17L27.76 18.6Q29.25 18.76 28.13 19.76L24.98 22.58Q24.59 22.93 24.7 23.44L25.59 27.58Q25.91 29.04 24.61 28.29L20.95 26.16Q20.5 25.9 20.05 26.16L16.39 28.29Q15.09 29.04 15.41 27.58L16.3 23.44Q16.41 22.93 16.02 22.58L12.87 19.76Q11.75 18.76 13.24 18.6L17.45 18.17Q17.97 18.12 18.18 17.64z',
    width: 1.281,
    ends: 'round',
  }),
  WelcomeGiftXSvg: perk({
    d: giftBox,
    transform: 'translate(11.05 11.55) scale(1.35)',
    width: 1.281 / 1.35,
    ends: 'square',
  }),
  ReturnPeriodXSvg: perk({
    d: 'M20.5 12.4l7.6 4.2v8.8l-7.6 4.2-7.6-4.2v-8.8zM12.9 16.6l7.6 4.2 7.6-4.2M20.5 20.8v8.8M16.7 14.5l7.6 4.2v3.6',
    width: 1.281,
    ends: 'round',
  }),

  // Written out because badge takes a single path, while this needs a glow, a faint ring and a
  // ball with the mark on it.
  QueltoXBallSvg: (props) => {
    // Separate from the id that Disc generates for itself, as both gradients end up in the same
    // surface.
    const id = useId();
    const colour = props.primaryColor || props.theme.white;
    // Later shapes cover earlier ones: the glow fades out at radius 17, the half-transparent dome
    // stands behind the ball, and the dark mark must come after the ball to be seen.
    return (
      <Disc {...props} box={[39, 38]}>
        <Defs>
          <RadialGradient id={id}>
            <Stop offset="0" stopColor="#222" />
            <Stop offset="1" stopColor="#222" stopOpacity={0} />
          </RadialGradient>
        </Defs>
        <Circle cx={19.5} cy={19} r={17} fill={`url(#${id})`} />
        <Circle cx={19.5} cy={19} r={14} stroke={colour} strokeOpacity={0.1} />
        <Path d="M11.5 17.5a8 8 0 0 1 16 0v5h-16z" fill={colour} fillOpacity={0.5} />
        <Circle cx={19.5} cy={21} r={8} fill={colour} />
        <G transform="translate(14.54 17.48) scale(.32)">
          <Path d={clubX} fill="#1D1D1D" />
        </G>
      </Disc>
    );
  },

  CashSvg: {
    viewBox: [37, 37],
    fill: tint('white'),
    rule: 'evenodd',
    shapes: [
      // Two stacks side by side, each a note with an oval over the edges of the notes below it.
      {
        d: 'M1 10.7 12.2 5.1 23.4 10.7 12.2 16.3zM12.2 9.3c-1.7 0-3 .6-3 1.4s1.3 1.4 3 1.4 3-.6 3-1.4-1.3-1.4-3-1.4z',
      },
      {
        d: 'M13.6 17 24.8 11.4 36 17 24.8 22.6zM24.8 15.6c-1.7 0-3 .6-3 1.4s1.3 1.4 3 1.4 3-.6 3-1.4-1.3-1.4-3-1.4z',
      },
      { d: 'M1 12.3l11.2 5.6V20L1 14.4zM1 16l11.2 5.6v2.1L1 18.1zM1 19.7l11.2 5.6v2.1L1 21.8z' },
      {
        d: 'M13.6 18.6l11.2 5.6L36 18.6v2.1l-11.2 5.6-11.2-5.6zM13.6 22.3l11.2 5.6L36 22.3v2.1L24.8 30l-11.2-5.6zM13.6 26l11.2 5.6L36 26v2.1l-11.2 5.6-11.2-5.6z',
      },
    ],
  },
  DropJarSvg: {
    viewBox: [34, 34],
    stroke: tint('white'),
    strokeWidth: 1.7,
    cap: 'round',
    join: 'round',
    shapes: [
      {
        d: 'M6.5 4.5h21M6.5 29.5h21M8.8 4.5v25M25.2 4.5v25M12.6 4.5v4.7c0 3.9 3.2 5.4 3.2 7.8s-3.2 3.9-3.2 7.8v4.7M21.4 4.5v4.7c0 3.9-3.2 5.4-3.2 7.8s3.2 3.9 3.2 7.8v4.7',
      },
      { d: 'M13.6 28.6c0-2.9 1.5-4.3 3.4-5.7 1.9 1.4 3.4 2.8 3.4 5.7z', stroke: 'none', fill: tint('white') },
    ],
  },
  DeliveryXSvg: {
    viewBox: [34, 34],
    fill: tint('white'),
    shapes: [
      {
        d: 'M14 7.5h16a2 2 0 0 1 2 2v13.2a2 2 0 0 1-2 2h-1.1a4.7 4.7 0 0 0-9.2 0H14zM12.6 11.5v13.2h.1a4.7 4.7 0 0 0-9-.1A1.8 1.8 0 0 1 2 22.8v-4.1c0-.5.1-.9.3-1.3l2.6-4.6a2.6 2.6 0 0 1 2.2-1.3z',
      },
      { circle: [8.2, 25.6, 3.4] },
      { circle: [24.3, 25.6, 3.4] },
      {
        group: [
          { d: 'M7.4 13.6h3v4.2H4.9l2-3.7a.6.6 0 0 1 .5-.5z' },
          { circle: [8.2, 25.6, 1.3] },
          { circle: [24.3, 25.6, 1.3] },
          { rect: [2, 20, 2, 1.6, 0.8] },
        ],
        fill: { from: 'secondaryColor', else: 'black' },
      },
    ],
  },
  QRCodeXSvg: {
    viewBox: [20, 20],
    fill: tint('white'),
    stroke: tint('white'),
    shapes: [{ group: scanCode, transform: 'translate(2 2)' }],
  },
  SquareQRXSvg: scanFrame(30, 0.5, 3.7, 1),
  SquareOutlineQRSvg: scanFrame(182, 1, 22.5, { else: 2 }),
  MoreInfoSvg: {
    viewBox: [15, 14],
    stroke: tint('black'),
    strokeWidth: 0.8,
    cap: 'round',
    shapes: [{ circle: [7.5, 7, 6] }, { d: 'M7.5 4.2v.01M7.5 6.6v3.3' }],
  },
};
