import { type RefObject, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { useInFeed } from './useInFeed';

/** Time in ms that a row must be fully visible to count as viewed. */
const viewTime = 400;

type Rows = { count: number; height: number };

/** Calls `onChange` with the viewed rows of a grid inside a feed whenever they change. */
export function useViewedRows(
  grid: RefObject<View | null>,
  { count, height }: Rows,
  onChange: (rows: number[]) => void,
) {
  const latest = useLatest(onChange);
  /** Timestamp at which each visible row became visible. */
  const since = useRef(new Map<number, number>());
  const viewed = useRef('');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const settle = () => {
    clearTimeout(timer.current);
    const now = Date.now();
    const isDue = (start: number) => now - start >= viewTime;
    const rows = [...since.current].filter(([, start]) => isDue(start)).map(([row]) => row);
    if (String(rows) !== viewed.current) {
      viewed.current = String(rows);
      latest.current(rows);
    }
    const waiting = [...since.current.values()].filter((start) => !isDue(start));
    if (waiting.length) timer.current = setTimeout(settle, viewTime - (now - Math.min(...waiting)));
  };

  useInFeed(grid, (from, to) => {
    let isChanged = false;
    for (let row = 0; row < count; row += 1) {
      const isVisible = row * height >= from && (row + 1) * height <= to;
      if (isVisible === since.current.has(row)) continue;
      isChanged = true;
      if (isVisible) since.current.set(row, Date.now());
      else since.current.delete(row);
    }
    if (isChanged) settle();
  });
}
