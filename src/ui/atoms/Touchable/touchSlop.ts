import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

/** Minimum size of a touch target, in points. */
export const minTouchSize = 44;

const first = (...values: unknown[]) =>
  values.find((value) => typeof value === 'number') as number | undefined;

/** The `hitSlop` that brings a button with this content size and style up to `minTouchSize`. */
export function touchSlop(content: { width: number; height: number }, style: StyleProp<ViewStyle>) {
  const box = StyleSheet.flatten(style) ?? {};
  const { padding, paddingHorizontal = padding, paddingVertical = padding } = box;
  const width =
    first(box.width, box.minWidth) ??
    content.width +
      (first(box.paddingLeft, paddingHorizontal) ?? 0) +
      (first(box.paddingRight, paddingHorizontal) ?? 0);
  const height =
    first(box.height, box.minHeight) ??
    content.height +
      (first(box.paddingTop, paddingVertical) ?? 0) +
      (first(box.paddingBottom, paddingVertical) ?? 0);
  const slopX = Math.max(0, (minTouchSize - width) / 2);
  const slopY = Math.max(0, (minTouchSize - height) / 2);
  return slopX || slopY ? { left: slopX, right: slopX, top: slopY, bottom: slopY } : undefined;
}
