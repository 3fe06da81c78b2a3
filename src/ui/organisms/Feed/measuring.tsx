import type { ReactNode } from 'react';
import { View } from 'react-native';

export type MeasuredRowProps = { onHeight: (height: number) => void; children: ReactNode };

export const MeasuredRow = ({ onHeight, children }: MeasuredRowProps) => (
  <View onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}>{children}</View>
);

/** Calls back, asynchronously, with the distance from the top of `content` to the top of `part`. */
export function measureTop(part: View, content: View, onTop: (top: number) => void) {
  part.measureLayout(content, (_x, y) => onTop(y));
}
