import type { ReactElement } from 'react';
import type { ColourName, Palette } from '#/core/theme';

export type IconProps = {
  primaryColor?: string;
  secondaryColor?: string;
  tertiaryColor?: string;
  strokeWidth?: number;
  height?: number;
  width?: number;
  opacity?: number;
  text?: unknown;
};

/**
 * A hex colour ('#E16E50'), a palette colour, or a colour prop with a fallback: `{ from: 'primaryColor',
 * else: 'primaryTabIcon' }`.
 */
export type Paint =
  | `#${string}`
  | 'none'
  | ColourName
  | { from: 'primaryColor' | 'secondaryColor' | 'tertiaryColor'; else: ColourName | `#${string}` | 'none' };

export type Look = {
  fill?: Paint;
  stroke?: Paint;
  /** A fixed width, or `{ else }` to use the `strokeWidth` prop with that fallback. */
  strokeWidth?: number | { else: number };
  cap?: 'round' | 'square' | 'butt';
  join?: 'round' | 'miter' | 'bevel';
  rule?: 'evenodd' | 'nonzero';
  opacity?: number;
  transform?: string;
  dash?: number[];
};

/** One shape of a drawing; omitted styles are inherited from its group. */
export type Shape = Look &
  (
    | { d: string }
    | { circle: [cx: number, cy: number, r: number] }
    | { rect: [x: number, y: number, width: number, height: number, radius?: number] }
    | { group: Shape[] }
  );

/**
 * An icon as data. Without `viewBox`, coordinates are layout units from the top left corner. Defaults: no
 * fill, stroke width 1.
 */
export type Drawing = Look & {
  viewBox?: [width: number, height: number];
  /** Overrides the `width` and `height` props. */
  fixedSize?: [width: number, height: number];
  shapes: Shape[];
};

/** Props of a component icon: `IconProps` with defaults applied, plus the palette. */
export type IconComponentProps = IconProps & {
  height: number;
  width: number;
  opacity: number;
  theme: Palette;
};

/** For icons that need gradients, masks or images. Generate their ids with `useId`. */
export type IconComponent = (props: IconComponentProps) => ReactElement;

/** The export of an icon family's file. */
export type Icons<Name extends string> = { readonly [Icon in Name]: Drawing | IconComponent };
