/*
 * Turns a `Drawing`, which is plain data, into SVG elements. The look of the whole drawing goes on
 * an outer group, from which shapes inherit whatever they do not set themselves. Paints are
 * resolved on the way, from the icon's props, the theme or a literal value.
 */
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import type { Drawing, IconComponentProps, Paint, Shape } from './drawing';

/**
 * The paint and line fields that a drawing and its shapes have in common.
 */
type Look = Omit<Drawing, 'shapes' | 'viewBox' | 'fixedSize'>;

/**
 * A paint can name a prop, with a fallback for when that prop is empty. The fallback is resolved
 * the same way, so with `else: '#000'` and no such prop the result is "#000". Other strings are
 * "none", a hex value or a key of the theme.
 */
function colour(paint: Paint | undefined, props: IconComponentProps): string | undefined {
  if (paint === undefined) return undefined;
  if (typeof paint === 'object') return props[paint.from] || colour(paint.else, props);
  if (paint === 'none' || paint.startsWith('#')) return paint;
  return props.theme[paint as keyof typeof props.theme];
}

/** Maps style fields to SVG attributes. Undefined fields are omitted so that they are inherited. */
function attributes(look: Look, props: IconComponentProps) {
  // Numbers and paints are compared with undefined, so an opacity of 0 is kept.
  const { fill, stroke, strokeWidth, cap, join, rule, opacity, transform, dash } = look;
  return {
    ...(fill !== undefined && { fill: colour(fill, props) }),
    ...(stroke !== undefined && { stroke: colour(stroke, props) }),
    ...(strokeWidth !== undefined && {
      strokeWidth: typeof strokeWidth === 'number' ? strokeWidth : props.strokeWidth || strokeWidth.else,
    }),
    ...(cap && { strokeLinecap: cap }),
    ...(join && { strokeLinejoin: join }),
    ...(rule && { fillRule: rule }),
    ...(opacity !== undefined && { opacity }),
    ...(transform && { transform }),
    ...(dash && { strokeDasharray: dash }),
  };
}

/**
 * Kinds are told apart by their field, and whatever is left is taken as a group, so a new kind
 * needs its check before the end.
 */
function renderShape(shape: Shape, key: number, props: IconComponentProps) {
  const look = attributes(shape, props);
  if ('d' in shape) return <Path key={key} d={shape.d} {...look} />;
  if ('circle' in shape) {
    const [cx, cy, r] = shape.circle;
    return <Circle key={key} cx={cx} cy={cy} r={r} {...look} />;
  }
  if ('rect' in shape) {
    const [x, y, width, height, radius] = shape.rect;
    return <Rect key={key} x={x} y={y} width={width} height={height} rx={radius} {...look} />;
  }
  return (
    <G key={key} {...look}>
      {shape.group.map((inner, index) => renderShape(inner, index, props))}
    </G>
  );
}

/** Stops browsers from shrinking the icon next to long text. */
const noShrink = { flexShrink: 0 };

/** Renders a `Drawing` as SVG. */
export function DrawnIcon({ drawing, ...props }: IconComponentProps & { drawing: Drawing }) {
  // A fixed size takes precedence over the width and height props.
  const { viewBox, fixedSize = [props.width, props.height], shapes, ...look } = drawing;
  // SVG fills shapes with black by default, so `fill="none"` keeps outlines without a fill of
  // their own hollow.
  return (
    <Svg
      width={fixedSize[0]}
      height={fixedSize[1]}
      viewBox={viewBox && `0 0 ${viewBox[0]} ${viewBox[1]}`}
      fill="none"
      style={noShrink}
    >
      <G {...attributes(look, props)}>{shapes.map((shape, index) => renderShape(shape, index, props))}</G>
    </Svg>
  );
}
