import { LinearGradient } from 'expo-linear-gradient';
import type { ViewProps } from 'react-native';

export type GradientProps = ViewProps & {
  colors: readonly [string, string, ...string[]];
  /** From left to right instead of top to bottom. */
  horizontal?: boolean;
};

const leftToRight = { start: { x: 0, y: 0.5 }, end: { x: 1, y: 0.5 } };

/** A view whose background blends evenly through the colours. */
export const Gradient = ({ horizontal, ...props }: GradientProps) => (
  <LinearGradient {...(horizontal && leftToRight)} {...props} />
);
