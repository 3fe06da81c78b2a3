/*
 * Draws the search, camera, layout and filter icons as plain data. Two builders cover the common
 * styles: round-ended line drawings in a square box, and listing layouts made of rounded tiles.
 * Colours are Paint pairs, where `from` names an icon prop and `else` is the colour used without
 * it. The finished map is keyed by icon name, and families.ts hands single entries out of it.
 */
import type { NamesOf } from '#/core/vocabulary/icons';
import type { Drawing, Icons, Paint, Shape } from '../drawing';
import { outline } from './geometry';

/**
 * Line colour of the layout and filter icons, so one `primaryColor` recolours the whole drawing.
 */
const mark: Paint = { from: 'primaryColor', else: 'primaryTabIcon' };
const pale: Paint = { from: 'primaryColor', else: 'primarySearchColor' };
/** Camera controls are rendered over the preview. */
const onPicture: Paint = { from: 'primaryColor', else: 'secondaryTabIcon' };

/**
 * A plain number as stroke width stays fixed, while `{ else: 1 }` lets the `strokeWidth` prop
 * replace it. The default here is the fixed form, so an icon that should follow the prop must pass
 * the other, as SearchSvg does.
 */
const lines = (
  size: number,
  stroke: Paint,
  shapes: Shape[],
  strokeWidth: Drawing['strokeWidth'] = 1,
): Drawing => ({
  viewBox: [size, size],
  stroke,
  strokeWidth,
  cap: 'round',
  join: 'round',
  shapes,
});

/** Listing layout icon; its tiles are filled while the layout is active. */
const layout = (...tiles: [x: number, y: number, width: number, height: number][]): Drawing => ({
  viewBox: [24, 24],
  stroke: mark,
  fill: { from: 'secondaryColor', else: 'none' },
  shapes: tiles.map(([x, y, width, height]) => ({ rect: [x, y, width, height, width < 5 ? 0.75 : 1] })),
});

/**
 * The track is split so that it never crosses the hollow knob. For `slider(12, 7.5)` it runs from
 * 3 to 5.25 and from 9.75 to 21, and a circle of radius 2.25 fills the gap. Keep `knob` between
 * 5.25 and 18.75, or a piece of track would run backwards.
 */
const slider = (x: number, knob: number): Shape[] => [
  { d: `M${x} 3V${knob - 2.25}M${x} ${knob + 2.25}V21` },
  { circle: [x, knob, 2.25] },
];

/**
 * Later shapes paint over earlier ones. Where `outline` gets a list as second argument, it has one
 * entry per point, so change both lists together. In Grid333Svg the tiles start at 3.5, 10 and
 * 16.5 and are 4 wide, which leaves gaps of 2.5 and ends at 20.5; being under 5 wide, they get the
 * 0.75 corner.
 */
export const search: Icons<NamesOf<'search'>> = {
  SearchSvg: lines(24, pale, [{ circle: [10.25, 10.25, 7.25] }, { d: 'M15.4 15.4L21.5 21.5' }], { else: 1 }),
  BorderSearchSvg: lines(
    24,
    { from: 'primaryColor', else: 'black' },
    [
      { circle: [10.25, 10.25, 6.2], stroke: { from: 'secondaryColor', else: 'white' }, strokeWidth: 1 },
      { circle: [10.25, 10.25, 7.25] },
      { d: 'M15.4 15.4L21.5 21.5' },
    ],
    1.167,
  ),
  SearchUpDownSvg: lines(24, { from: 'primaryColor', else: 'tertiaryColor' }, [
    { circle: [12, 12, 9] },
    { d: 'M9 10L12 7L15 10M9 14L12 17L15 14' },
  ]),
  CameraSvg: lines(
    33,
    pale,
    [
      {
        d: outline(
          [
            [4.5, 11],
            [10.6, 11],
            [12.6, 7.5],
            [20.4, 7.5],
            [22.4, 11],
            [28.5, 11],
            [28.5, 26],
            [4.5, 26],
          ],
          [2.75, 1.5, 1.5, 1.5, 1.5, 2.75, 2.75, 2.75],
        ),
      },
      { circle: [16.5, 18, 4.75] },
    ],
    { else: 1 },
  ),
  CameraClickSvg: {
    viewBox: [101, 101],
    shapes: [
      { circle: [50.5, 50.5, 40], fill: onPicture },
      { circle: [50.5, 50.5, 47.5], stroke: onPicture, strokeWidth: { else: 5 } },
    ],
  },
  FlashSvg: lines(27, onPicture, [
    {
      d: outline(
        [
          [16, 1.5],
          [14.8, 10.9],
          [22.8, 10.9],
          [11, 25.5],
          [12.2, 16.1],
          [4.2, 16.1],
        ],
        [0.8, 0.5, 1, 0.8, 0.5, 1],
      ),
    },
  ]),
  GallerySvg: lines(28, onPicture, [
    { rect: [4.5, 4.5, 19, 19, 3] },
    { d: 'M4.5 19.5L9.1 14.9a1.5 1.5 0 0 1 2.1 0L15.5 19.2L17.4 17.3a1.5 1.5 0 0 1 2.1 0L23.5 21.3' },
    { circle: [17.5, 10.2, 1.5], fill: onPicture },
  ]),
  ShuffleSvg: lines(28, onPicture, [
    { d: 'M4.5 13V12a4 4 0 0 1 4-4H23.5M19.8 4.3L23.5 8L19.8 11.7' },
    { d: 'M23.5 15V16a4 4 0 0 1-4 4H4.5M8.2 23.7L4.5 20L8.2 16.3' },
  ]),
  MicrophoneSvg: lines(20, { from: 'primaryColor', else: 'white' }, [
    { rect: [7.25, 2, 5.5, 10.5, 2.75] },
    { d: 'M10 12.5V17.5M7 17.5H13M4 6.25V9.25M16 6.25V9.25' },
  ]),
  Grid11Svg: layout([3.5, 3.5, 17, 7], [3.5, 13.5, 17, 7]),
  Grid21Svg: layout([3.5, 3.5, 7, 7], [13.5, 3.5, 7, 7], [3.5, 13.5, 17, 7]),
  Grid22Svg: layout([3.5, 3.5, 7, 7], [13.5, 3.5, 7, 7], [3.5, 13.5, 7, 7], [13.5, 13.5, 7, 7]),
  Grid333Svg: layout(
    ...[3.5, 10, 16.5].flatMap((y) =>
      [3.5, 10, 16.5].map((x): [number, number, number, number] => [x, y, 4, 4]),
    ),
  ),
  FilterSvg: {
    viewBox: [24, 24],
    stroke: mark,
    strokeWidth: { else: 1.063 },
    cap: 'round',
    shapes: [...slider(5, 13), ...slider(12, 7.5), ...slider(19, 16.5)],
  },
  CircumFilterSvg: lines(24, mark, [
    {
      d: outline(
        [
          [1.6, 3.5],
          [22.4, 3.5],
          [14, 12.9],
          [14, 19],
          [10, 21.6],
          [10, 12.9],
        ],
        [1, 1, 1, 0.8, 0.8, 1],
      ),
    },
  ]),
};
