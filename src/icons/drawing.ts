import type { ReactElement } from 'react';
import type { ColourName, Palette } from '#/core/theme';

/** What an icon is given by whoever shows it. */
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
 * A colour of a drawing: a fixed one ('#E16E50'), a palette colour, or the caller's colour with what stands in
 * for it when none is given: `{ from: 'primaryColor', else: 'primaryTabIcon' }`.
 */
export type Paint =
  | `#${string}`
  | 'none'
  | ColourName
  | { from: 'primaryColor' | 'secondaryColor' | 'tertiaryColor'; else: ColourName | `#${string}` | 'none' };

export type Look = {
  fill?: Paint;
  stroke?: Paint;
  /** Line width; a pair names the caller's `strokeWidth` with its default. */
  strokeWidth?: number | { else: number };
  cap?: 'round' | 'square' | 'butt';
  join?: 'round' | 'miter' | 'bevel';
  rule?: 'evenodd' | 'nonzero';
  opacity?: number;
  transform?: string;
  dash?: number[];
};

/** One mark of a drawing. What a shape leaves out it takes from the group around it. */
export type Shape = Look &
  (
    | { d: string }
    | { circle: [cx: number, cy: number, r: number] }
    | { rect: [x: number, y: number, width: number, height: number, radius?: number] }
    | { group: Shape[] }
  );

/**
 * An icon as data. Without `viewBox` it draws in layout units from the top left corner.
 * A drawing that names no `fill` is not filled; lines are 1 unit wide unless they say otherwise.
 */
export type Drawing = Look & {
  viewBox?: [width: number, height: number];
  /** A size of its own, whatever the caller asks for. */
  fixedSize?: [width: number, height: number];
  shapes: Shape[];
};

/** What a drawing that is a component receives: the caller's wishes, with a size in any case, and the palette. */
export type IconComponentProps = IconProps & {
  height: number;
  width: number;
  opacity: number;
  theme: Palette;
};

/** For drawings that need more than data: gradients, masks, pictures. Take their ids from `useId`. */
export type IconComponent = (props: IconComponentProps) => ReactElement;

/** A family of icons: what its file exports. */
export type Icons<Name extends string> = { readonly [Icon in Name]: Drawing | IconComponent };
