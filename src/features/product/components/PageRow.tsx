import { type ReactNode, useRef } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { useInFeed } from '#/ui/hooks/useInFeed';

type PageRowProps = {
  children: ReactNode;
  /** Called each time the row enters the viewport. */
  onSeen?: () => void;
  /** Called with the row's offset from the top of the page; undefined while the row is empty. */
  onPlace?: (top: number | undefined) => void;
};

/** One row of the product page. An empty row takes no space. */
export function PageRow({ children, onSeen, onPlace }: PageRowProps) {
  const row = useRef<View>(null);
  const height = useRef(0);
  const isSeen = useRef(false);
  useInFeed(row, (from, to) => {
    const isNow = height.current > 0 && to > 0 && from < height.current;
    if (isNow && !isSeen.current) onSeen?.();
    isSeen.current = isNow;
  });
  const place = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    height.current = layout.height;
    onPlace?.(layout.height ? layout.y : undefined);
  };
  return (
    <View ref={row} collapsable={false} onLayout={place}>
      {children}
    </View>
  );
}
