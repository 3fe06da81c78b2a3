// react-native-web's `onLayout` and `measureLayout` read the offsets of every ancestor up to the root, which costs a
// frame while a list scrolls. These ask the browser for the one value that is needed.
import { useEffect, useRef } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import type { MeasuredRowProps } from './measuring';

const elementOf = (view: View | null) => view as unknown as HTMLElement;

export function MeasuredRow({ onHeight, children }: MeasuredRowProps) {
  const row = useRef<View>(null);
  const latest = useLatest(onHeight);
  useEffect(() => {
    const observer = new ResizeObserver(([entry]) => latest.current(entry.contentRect.height));
    observer.observe(elementOf(row.current));
    return () => observer.disconnect();
  }, [latest]);
  return (
    <View ref={row} style={styles.row}>
      {children}
    </View>
  );
}

export function measureTop(part: View, content: View, onTop: (top: number) => void) {
  setTimeout(() => {
    if (!elementOf(part).isConnected) return;
    onTop(elementOf(part).getBoundingClientRect().top - elementOf(content).getBoundingClientRect().top);
  });
}

const styles = StyleSheet.create({
  // Lets the browser skip layout and paint of existing rows when others are added. It clips what overflows a row
  // by more than the margin, which leaves room for a tooltip.
  row: { contain: 'content', overflowClipMargin: '24px' } as ViewStyle,
});
