import { Image } from 'expo-image';
import { useCallback, useRef } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { useScrollRest } from '#/ui/hooks/useScrollRest';
import type { ProductRow } from './rows';

/** A record that came into view or left it. */
export type ViewableProduct<Item> = { item: Item; index: number; isViewable: boolean };

const placed = <Item>(rows: readonly ProductRow<Item>[], isViewable: boolean): ViewableProduct<Item>[] =>
  rows.flatMap((row) => row.cards.map(({ item, index }) => ({ item, index, isViewable })));

/** Turns the rows on the screen into reports of what came and what left; pictures that left free their memory. */
export function useViewableProducts<Item>(report?: (changed: ViewableProduct<Item>[]) => void) {
  const latest = useLatest(report);
  const last = useRef<readonly ProductRow<Item>[]>([]);
  // Emptying the memory takes a moment, which a moving list does not have.
  const { onScroll: waitForRest } = useScrollRest({ onRest: () => Image.clearMemoryCache() });

  return useCallback(
    (rows: readonly ProductRow<Item>[]) => {
      const keys = new Set(rows.map((row) => row.key));
      const before = new Set(last.current.map((row) => row.key));
      const left = last.current.filter((row) => !keys.has(row.key));
      const came = rows.filter((row) => !before.has(row.key));
      last.current = rows;
      if (left.length) waitForRest();
      if (left.length || came.length) latest.current?.([...placed(left, false), ...placed(came, true)]);
    },
    [latest, waitForRest],
  );
}
