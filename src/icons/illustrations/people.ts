/*
 * Supplies heads, hands and shoes as lists of shapes around an origin, which the scenes place,
 * turn and mirror with a transform on the enclosing group. A head or hand is put together from a
 * table entry chosen by name and the colours passed in. The option types are taken from the
 * tables' keys, so a new entry becomes a valid choice without further changes. Shapes are listed
 * from back to front, with thin detail lines after the areas they lie on.
 */
import type { Paint, Shape } from '../drawing';

/**
 * The order matters, as both are plain paints and a swap would compile. The first fills faces,
 * palms and, in the scenes, bare limbs; the second draws the ear line, nose, finger lines and the
 * shadow on the neck.
 */
export type Skin = [light: Paint, shade: Paint];

/**
 * The keys stay exact because hairs is checked with satisfies. A Record<string, ...> annotation
 * would turn cut into any string and let a misspelt name through.
 */
type HeadProps = { skin: Skin; hair: Paint; cut: keyof typeof hairs; mood?: keyof typeof moods };

/** Outlines of hair in front of the face and, where it is long, behind it. */
const hairs = {
  quiff: {
    front:
      'M-7 1.6C-8.8 0.2-10.2-4.4-9.3-8.4C-8.2-13.4-3.6-15.2 0-15.2C2-16.6 7-17 9.4-14.6C11.4-12.4 11-8 8.8-5.2C8.2-7 7.2-8 5.8-8.4C3-7.4-1-7.4-4-8C-4.2-5.4-4.6-3-5.4-0.6Z',
  },
  beard: {
    front:
      'M-7 1.6C-9-1-9.8-5-9-8.6C-7.8-13.4-3.4-15.4 1-15.2C6.4-15 10.2-12 9.8-7.4L8.8-5C7.6-8 4-9.2-3.6-8.2C-4.4-6-5-3-5.2 1.4C-4.6 4.4-2 5-0.6 4.4C1.4 3.4 4 3.6 5.6 4.2C7 4.6 8.2 4 8.9 2.4C9.8 9 7.4 14.4 2.4 14.4C-3 14.4-7 9-7 1.6Z',
  },
  curls: {
    front:
      'M-6.4 1.4C-10-0.4-11.4-4-9.4-6.6C-11.4-9.4-9.4-13.2-6.2-13.2C-5.4-16.4-1.4-17.6 1-15.8C3.4-17.8 7.6-16.8 8.2-13.8C11.4-13.2 12.2-9.2 9.6-7.2C9.8-6 9.4-5.2 8.8-4.6C7.6-5 6.8-6 6.6-7C5-5.8 3-6 2-7.2C0.6-5.8-1.6-5.8-2.8-7C-3.2-5.4-4-4.4-5-4Z',
  },
  long: {
    front:
      'M-7.4 6C-9.6 0-10-6-8.4-9.6C-6.4-14-2-15.6 1.6-15.2C7-14.8 10.4-11 10-5.4C9.8-4 9.4-2.8 9-2C8.6-5.4 6.4-8.6 3.2-10C1-6.6-3-4-5-3.4C-4.6 0-5.4 3-7.4 6Z',
    behind: 'M-3-13C-11-12-13-3-11.8 5C-11 11-15 18-13 27C-11.6 32-6 32-1 29C3 27 6 24 6.4 19L7 6L5-12Z',
  },
  ponytail: {
    front:
      'M-6.8 2C-9.4-1-9.8-5-8.8-8.6C-7.4-13.2-3.4-15.2 1-15C6.2-14.8 10-11.6 9.7-7C9.6-5.6 9.2-4.6 8.8-4C7.8-7.2 6.4-9 4.4-10.2C1.6-7-2-5.4-4.8-4.8C-5-2.6-5.6-0.6-6.8 2Z',
    behind: 'M-8-11C-14-14-20-10-19-3C-18.4 2-20.4 5-22.4 7C-17 7.6-12.4 4.4-12.4-2C-12.4-5-10.6-7-8.4-8Z',
  },
} satisfies Record<string, { front: string; behind?: string }>;

/**
 * Open lines in the head's coordinates, right of the middle because the face is turned that way.
 * As y grows downwards, a control point below the ends gives a smile (8.9 against 6.6 and 6.4),
 * and one above them gives the unsure arch (6.6 against 8 and 7.6).
 */
const moods = {
  smile: 'M2.4 6.6Q4.8 8.9 7.2 6.4',
  calm: 'M3 7.4L6.6 7.2',
  unsure: 'M3 8Q4.6 6.6 6.8 7.6',
};

/** A head that looks to the right, 24 units high, with the chin's middle 12 units under the origin. */
export function head({ skin: [light, shade], hair, cut, mood = 'smile' }: HeadProps): Shape[] {
  // The wider type is needed because some cuts have no behind entry, and reading it from the union
  // of all entries would not compile. Where it is missing, the list simply starts with the neck.
  const { front, behind }: { front: string; behind?: string } = hairs[cut];
  // Base for the face's lines; the brows set 1.1 after the spread to override 0.95. These widths
  // stay below cutOut's limit of 1.6 and the eyes' radius of 0.85 below its limit of 1, so neither
  // gets a white rim, while the ear with 2.5 does. A beard surrounds the mouth with hair colour,
  // which is why the mouth is then drawn in the light skin colour.
  const line = { strokeWidth: 0.95, cap: 'round', join: 'round' } as const;
  return [
    ...(behind ? [{ d: behind, fill: hair }] : []),
    { d: 'M-5.4 4L-5.2 18C-2 21 3 21 4.6 17.6L4.4 10Z', fill: light },
    { d: 'M-5.3 8C-2.6 12.4 0.6 14.8 4.5 14.6L4.4 9Z', fill: shade },
    {
      d: 'M-7.3-4L-7 2C-6.6 8.4-2.4 12.4 2 12.4C6.4 12.4 8.9 9.2 8.9 4L8.9-5C8.9-12-7.5-12-7.3-4Z',
      fill: light,
    },
    { d: front, fill: hair },
    { circle: [-6.6, 1.6, 2.5], fill: light },
    { d: 'M-7.4 0.6Q-5.8 0.6-6 2.6', stroke: shade, ...line },
    { d: 'M1.8-3.4Q3.4-4.4 4.9-3.5M7-3.6Q8-4.2 8.7-3.7', stroke: hair, ...line, strokeWidth: 1.1 },
    { circle: [3.5, -0.6, 0.85], fill: '#1D262B' },
    { circle: [7.5, -0.6, 0.85], fill: '#1D262B' },
    { d: 'M6-0.2L7.2 3.4Q6.6 4.1 5.4 3.9', stroke: shade, ...line },
    { d: moods[mood], stroke: cut === 'beard' ? light : '#1D262B', ...line },
  ];
}

/**
 * In each form the palm ends 1.5 or 1.6 units below the origin, so it overlaps the forearm it is
 * placed on. Raised fingers are thick strokes drawn before the palm, which hides their roots. At
 * 2.2 to 2.8 wide they pass cutOut's limit and get a rim; the 0.8 shade lines do not.
 */
const fingers = {
  /** All fingers spread. */
  open: (light: Paint, shade: Paint): Shape[] => [
    {
      d: 'M-2.7-6L-4.3-10.8M-0.7-6.6L-1.2-12.6M1.4-6.4L2-12M3.2-5.4L4.9-9.8M-2.6-3L-6.4-5.8',
      stroke: light,
      strokeWidth: 2.2,
      cap: 'round',
    },
    { d: 'M-2.8 1.5C-3.4-1-4.4-3-3.8-6C-2-7.8 2.4-8 4.2-5.8C4.8-3 3.2-1 2.8 1.5Z', fill: light },
    { d: 'M-1.6-3.6Q0.8-4.6 1.6-1.6', stroke: shade, strokeWidth: 0.8, cap: 'round' },
  ],
  /** The index finger up. */
  point: (light: Paint, shade: Paint): Shape[] => [
    { d: 'M-2.2-5L-2.6-13.4', stroke: light, strokeWidth: 2.6, cap: 'round' },
    { d: 'M-2.8 1.5L-3.9-5C-3.6-8.4 3.6-9 4.4-6C4.8-3.4 3.4-1 2.8 1.5Z', fill: light },
    {
      d: 'M-0.6-8.2L-0.4-5.4M1.8-8L1.8-5.4M-3.4-3.4Q-0.4-2.2 1.6-4',
      stroke: shade,
      strokeWidth: 0.8,
      cap: 'round',
    },
  ],
  /** The thumb up, the fist's fingers to the right. */
  thumb: (light: Paint, shade: Paint): Shape[] => [
    { d: 'M-2-7L-1.2-12.6', stroke: light, strokeWidth: 2.8, cap: 'round' },
    {
      d: 'M-4-8.4L4-8.4C5.6-8.4 5.8-6.2 4.6-5.8C5.8-5.4 5.6-3.4 4.4-3.2C5.2-2.8 5-0.8 3.8-0.6C4.4 0 4 1.6 2.8 1.6L-4 1.6Z',
      fill: light,
    },
    { d: 'M1-5.8L4.4-5.8M1-3.2L4.2-3.2M1-0.7L3.8-0.7', stroke: shade, strokeWidth: 0.8, cap: 'round' },
  ],
  /** Closed around something that stands upright to the right. */
  grip: (light: Paint, shade: Paint): Shape[] => [
    {
      d: 'M-2.8 1.5L-4-4.4C-4-7.6-1.6-9.4 1-9.2L4.6-8.8C6.2-8.6 6.2-6.6 4.8-6.4C6-6.2 6-4 4.6-3.9C5.6-3.6 5.4-1.6 4-1.6L2.8 1.5Z',
      fill: light,
    },
    { d: 'M1.4-6.5L4.6-6.4M1.4-4L4.4-3.9', stroke: shade, strokeWidth: 0.8, cap: 'round' },
  ],
};

/** A hand that reaches upwards from the wrist at the origin. */
export const hand = ([light, shade]: Skin, form: keyof typeof fingers): Shape[] =>
  fingers[form](light, shade);

/** A trainer that points to the right, the ankle at the origin. */
export const shoe = (colour: Paint, sole: Paint = '#B0BEC5'): Shape[] => [
  { d: 'M-6-3L5-3C6 0.4 10 2.2 14 3C16.4 3.6 17.4 5.4 17.2 7.4L-7 7.4C-8 4-7.2 0-6-3Z', fill: colour },
  { d: 'M-7.2 6.6L17.4 6.6L17.2 8.6C17 9.4 16.4 9.8 15.6 9.8L-5.8 9.8C-7 9.8-7.4 8.4-7.2 6.6Z', fill: sole },
  { d: 'M5.4 0.4L3 2M7.8 2L5.4 3.6', stroke: sole, strokeWidth: 1.1, cap: 'round' },
];
