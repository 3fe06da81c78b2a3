import { Image } from 'expo-image';
import { useCallback, useRef } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { useScrollRest } from '#/ui/hooks/useScrollRest';
import type { ProductRow } from './rows';

/** A product that entered or left the viewport. */
export type ViewableProduct<Item> = { item: Item; index: number; isViewable: boolean };

const toViewable = <Item>(rows: readonly ProductRow<Item>[], isViewable: boolean): ViewableProduct<Item>[] =>
  rows.flatMap((row) => row.cards.map(({ item, index }) => ({ item, index, isViewable })));

/** Reports products that enter or leave the viewport, and clears the image memory cache after rows leave. */
export function useViewableProducts<Item>(report?: (changed: ViewableProduct<Item>[]) => void) {
  const latest = useLatest(report);
  const last = useRef<readonly ProductRow<Item>[]>([]);
  // Clearing the cache is slow enough to drop frames, so wait until scrolling stops.
  const { onScroll: waitForRest } = useScrollRest({ onRest: () => Image.clearMemoryCache() });

  return useCallback(
    (rows: readonly ProductRow<Item>[]) => {
      const keys = new Set(rows.map((row) => row.key));
      const before = new Set(last.current.map((row) => row.key));
      const left = last.current.filter((row) => !keys.has(row.key));
      const entered = rows.filter((row) => !before.has(row.key));
      last.current = rows;
      if (left.length) waitForRest();
      if (left.length || entered.length)
        latest.current?.([...toViewable(left, false), ...toViewable(entered, true)]);
    },
    [latest, waitForRest],
  );
}
