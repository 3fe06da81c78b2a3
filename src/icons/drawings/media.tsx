/*
 * Draws hearts, thumbs, sharing, sound and playback icons, largely on a grid of 24 units. Corner
 * lists are turned into rounded paths by outline, and hearts are computed by heart, both when the
 * module loads. Small helpers then add a common look, and the table chooses the paints, so that
 * the active and inactive states of an icon reuse the same geometry. The two service logos are
 * components instead, as they build their own Svg tree from simple-icons paths.
 */
import { useId } from 'react';
import Svg, { Defs, G, Path, RadialGradient, Rect, Stop } from 'react-native-svg';
import { siInstagram, siWhatsapp } from 'simple-icons';
import { s, vs } from '#/core/theme';
import type { NamesOf } from '#/core/vocabulary/icons';
import type { Drawing, IconComponentProps, Icons, Paint, Shape } from '../drawing';
import { heart, outline, type Point } from './geometry';

const mark: Paint = { from: 'primaryColor', else: 'primaryTabIcon' };
const white: Paint = { from: 'primaryColor', else: 'white' };
const accent: Paint = { from: 'primaryColor', else: 'tertiaryColor' };

/**
 * Sets no stroke width, so that choice is left to whatever draws the icon. A shape can still bring
 * its own fill or stroke, as the inner line of WishListSvg does.
 */
const lines = (stroke: Paint, shapes: Shape[]): Drawing => ({
  viewBox: [24, 24],
  stroke,
  cap: 'round',
  join: 'round',
  shapes,
});

/** A heart with room for a count at its upper right. It is as large as the plain one drawn 24 wide. */
const heartWithCount = (stroke: Paint, shape: Shape): Drawing => ({
  ...lines(stroke, [shape]),
  viewBox: [28, 28],
  fixedSize: [s(28), vs(28)],
});
/**
 * The path starts at 14 degrees on the right lobe, near (21.1, 10.3), runs clockwise round the
 * heart and stops at -94 degrees, near (15.7, 3.8). WishListActiveStatsSvg appends V10.2Z to this
 * end: down to the height of the start, then straight back to it, which leaves a square notch for
 * the count. The 10.2 depends on the gap and the heart's size and has to follow them.
 */
const openHeart = heart(12, 12.3, 18.6, { gap: [-94, 14] });

/** Glyph with a thin contrasting outline, for use over images and videos. */
const edged = (
  corners: Point[],
  radii: number[],
  line: Paint,
  fill: Paint = 'none',
  fold?: string,
): Drawing =>
  lines(line, [
    {
      d: outline(corners, radii, 0.75),
      stroke: { from: 'secondaryColor', else: 'primaryText' },
      strokeWidth: 0.5,
    },
    { d: outline(corners, radii), fill },
    ...(fold ? [{ d: fold }] : []),
  ]);

/**
 * Clockwise from the top left of the cuff, as outline requires. The line in `cuff` starts at the
 * second corner, (7.4, 10.4), and ends on the bottom edge at 20.8, so it must move with them.
 */
const thumb: Point[] = [
  [3, 10.4],
  [7.4, 10.4],
  [11.2, 2.6],
  [15.2, 3.6],
  [14, 9.2],
  [21.6, 9.2],
  [19.3, 20.8],
  [3, 20.8],
];
const thumbRadii = [1.6, 1.5, 1, 2.2, 0.6, 2, 2, 1.6];
const cuff = 'M7.4 10.4V20.8';

/**
 * The last corner is the notch in the tail, which lies inside the line between its neighbours.
 * ShareArrowSvg adds a fold from just beside that notch towards the nose at (21.6, 2.4).
 */
const plane: Point[] = [
  [2.2, 9.9],
  [21.6, 2.4],
  [14.1, 21.8],
  [10.6, 13.4],
];
const planeRadii = [0.8, 0.8, 0.8, 0.8];

/**
 * Rounding by 1.8 pulls the visible nose back from x 21.6 to about 19.9.
 */
const play: Point[] = [
  [5, 2],
  [21.6, 12],
  [5, 22],
];

/**
 * Corners and radii mirror each other about y 12. Both sound icons use this body and add their
 * waves or cross to the right of x 12.
 */
const speaker = outline(
  [
    [3, 9],
    [6.6, 9],
    [12, 4.2],
    [12, 19.8],
    [6.6, 15],
    [3, 15],
  ],
  [1, 0.6, 0.8, 0.8, 0.6, 1],
);

/**
 * The body spans x 2.6 to 16.4 and y 6.4 to 16.4 below its raised hump, which puts its centre at
 * (9.5, 11.4), where the lens is drawn. The badge in CameraUploadSvg is painted later and covers
 * the upper right corner.
 */
const photoCamera = outline(
  [
    [2.6, 6.4],
    [5.4, 6.4],
    [6.7, 4.2],
    [11.5, 4.2],
    [12.8, 6.4],
    [16.4, 6.4],
    [16.4, 16.4],
    [2.6, 16.4],
  ],
  [1.6, 0.6, 0.6, 0.6, 0.6, 1.6, 1.6, 1.6],
);

/**
 * The search for 'm' starts at index 1 and is case-sensitive, so it relies on the second part of
 * the path opening with a relative move. Without a match indexOf gives -1, and slice would keep
 * all but the last character, painting nearly the whole mark as the handset. Check this when
 * simple-icons is updated.
 */
function WhatsApp({ width, height, theme }: IconComponentProps) {
  // The mark is one path whose first part is the handset; the rest is the rim of the bubble.
  const handset = siWhatsapp.path.slice(0, siWhatsapp.path.indexOf('m', 1));
  // The group scales the 24-unit path of simple-icons to a 512-unit canvas. The green bubble goes
  // first, the whole mark over it, and the handset last, to repaint that part in the theme's
  // white.
  return (
    <Svg width={width} height={height} viewBox="0 0 512 512">
      <G scale={512 / 24}>
        <Path d="M2.1 21.9L3.5 16.8A9.9 9.9 0 1 1 7.2 20.5Z" fill="#55cd6c" />
        <Path d={siWhatsapp.path} fill="#ededed" />
        <Path d={handset} fill={theme.white} />
      </G>
    </Svg>
  );
}

function Instagram({ width, height }: IconComponentProps) {
  // Gives each mounted icon its own gradient ids, so that several on one screen do not refer to
  // each other's gradients.
  const id = useId();
  // Gradient positions are in units of the 17-unit canvas, so the warm one is centred just below
  // the bottom edge. The cool one lies on top and fades to transparent, letting the warm one
  // through. The glyph takes 24 * 0.5 = 12 units and leaves a margin of 2.5 on each side.
  return (
    <Svg width={width} height={height} viewBox="0 0 17 17">
      <Defs>
        <RadialGradient id={`${id}warm`} cx={4.5} cy={18.3} r={16.8} gradientUnits="userSpaceOnUse">
          <Stop offset="0.1" stopColor="#FD5" />
          <Stop offset="0.5" stopColor="#FF543E" />
          <Stop offset="1" stopColor="#C837AB" />
        </RadialGradient>
        <RadialGradient id={`${id}cool`} cx={-2.8} cy={1.2} r={11} gradientUnits="userSpaceOnUse">
          <Stop offset="0.13" stopColor="#3771C8" />
          <Stop offset="1" stopColor="#60F" stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Rect width={17} height={17} rx={4.1} fill={`url(#${id}warm)`} />
      <Rect width={17} height={17} rx={4.1} fill={`url(#${id}cool)`} />
      <Path d={siInstagram.path} transform="translate(2.5 2.5) scale(0.5)" fill="#fff" />
    </Svg>
  );
}

/**
 * WishListSvg draws the inner contrasting heart first and the main outline over it, so the main
 * line stays whole where the two touch. GridDiscoverSvg keeps gaps of 3 units in both directions:
 * the tiles of each column add up to 10 + 3 + 4 = 17, so the columns end level.
 */
export const media: Icons<NamesOf<'media'>> = {
  WishListSvg: lines({ from: 'primaryColor', else: 'black' }, [
    {
      d: heart(12, 12.3, 18.6, { inset: 0.95 }),
      stroke: { from: 'secondaryColor', else: 'white' },
    },
    { d: heart(12, 12.3, 18.6) },
  ]),
  WishListActiveSvg: lines(accent, [{ d: heart(12, 12.3, 18.6), fill: accent }]),
  WishListStatsSvg: heartWithCount({ from: 'primaryColor', else: 'black' }, { d: openHeart }),
  WishListActiveStatsSvg: heartWithCount(accent, { d: `${openHeart}V10.2Z`, fill: accent }),
  LikedSvg: edged(thumb, thumbRadii, white, white),
  NotLikedSvg: edged(thumb, thumbRadii, { from: 'primaryColor', else: 'primaryText' }, 'none', cuff),
  ShareSvg: lines(mark, [
    { d: 'M12 15V3M7.5 7.5L12 3L16.5 7.5' },
    { d: 'M4 13V18.5a2 2 0 0 0 2 2H18a2 2 0 0 0 2-2V13' },
  ]),
  ShareArrowSvg: edged(
    plane,
    planeRadii,
    { from: 'primaryColor', else: 'primaryText' },
    'none',
    'M10.8 13.2L20.6 3.4',
  ),
  WhatsAppSvg: WhatsApp,
  InstagramSvg: Instagram,
  PlaySvg: { viewBox: [24, 24], fill: mark, shapes: [{ d: outline(play, 1.8) }] },
  BorderPlaySvg: {
    viewBox: [6, 6],
    fill: { from: 'primaryColor', else: 'black' },
    stroke: { from: 'secondaryColor', else: 'white' },
    strokeWidth: { else: 0.55 },
    shapes: [
      {
        d: outline(
          [
            [1, 0.6],
            [5.4, 3],
            [1, 5.4],
          ],
          0.25,
        ),
      },
    ],
  },
  SoundOnSvg: lines(white, [{ d: speaker }, { d: 'M15.3 9.2a4 4 0 0 1 0 5.6M18.1 6.4a8 8 0 0 1 0 11.2' }]),
  SoundOffSvg: lines(white, [{ d: speaker }, { d: 'M15.8 9.6L20.6 14.4M20.6 9.6L15.8 14.4' }]),
  RestartSvg: {
    viewBox: [24, 24],
    stroke: white,
    strokeWidth: 1.6,
    cap: 'round',
    join: 'round',
    shapes: [
      { d: 'M2.3 8.4A7.3 7.3 0 0 1 15.9 6M16.2 2.2V6.2H12.2' },
      { d: 'M16.7 10.6A7.3 7.3 0 0 1 3.1 13M2.8 16.8V12.8H6.8' },
    ],
  },
  CameraUploadSvg: {
    viewBox: [24, 24],
    stroke: mark,
    strokeWidth: 0.625,
    cap: 'round',
    join: 'round',
    shapes: [
      { rect: [0, 0, 20, 20], fill: 'secondaryTabIcon', stroke: 'none' },
      { d: photoCamera },
      { circle: [9.5, 11.4, 3] },
      { circle: [16, 5.3, 3.4], fill: 'borderColor', stroke: 'none' },
      { circle: [16, 4.9, 3.2], fill: 'secondaryTabIcon', stroke: 'none' },
      { d: 'M16 3.2V6.6M14.3 4.9H17.7' },
    ],
  },
  GridDiscoverSvg: {
    viewBox: [24, 24],
    stroke: white,
    strokeWidth: { else: 1.203 },
    shapes: [
      { rect: [3.5, 3.5, 7, 10, 1] },
      { rect: [3.5, 16.5, 7, 4, 1] },
      { rect: [13.5, 3.5, 7, 4, 1] },
      { rect: [13.5, 10.5, 7, 10, 1] },
    ],
  },
};
