import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

/** No finger hits anything smaller for certain. */
export const minTouchSize = 44;

const first = (...values: unknown[]) =>
  values.find((value) => typeof value === 'number') as number | undefined;

/** The room that a button of this content and style lacks to be hit by a finger, as its `hitSlop`. */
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
  const across = Math.max(0, (minTouchSize - width) / 2);
  const along = Math.max(0, (minTouchSize - height) / 2);
  return across || along ? { left: across, right: across, top: along, bottom: along } : undefined;
}
