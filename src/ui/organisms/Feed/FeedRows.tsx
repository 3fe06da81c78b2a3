import { memo, type ReactNode, startTransition, use, useEffect, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { useInFeed } from '#/ui/hooks/useInFeed';
import { FeedContext } from './Feed';
import { MeasuredRow } from './measuring';
import { contains, isSameRange, type Range, RowHeights, withVisible } from './rowHeights';

type Keyed = { key: string };

type FeedRowsProps<Row extends Keyed> = {
  rows: readonly Row[];
  /** Should be memoised: a new function rerenders every row. */
  renderRow: (row: Row) => ReactNode;
  /** Row height used until the first rows have been measured. */
  estimatedHeight: number;
  onEndReached?: (() => void) | null;
  /** Distance from the end, in screens, at which `onEndReached` fires. */
  onEndReachedThreshold?: number;
  /** Called whenever the visible rows change. */
  onVisibleRows?: (rows: readonly Row[]) => void;
};

type FeedRowProps<Row extends Keyed> = Pick<FeedRowsProps<Row>, 'renderRow'> & {
  row: Row;
  heights: RowHeights;
};

const FeedRow = memo(function FeedRow<Row extends Keyed>({ row, renderRow, heights }: FeedRowProps<Row>) {
  return <MeasuredRow onHeight={(height) => heights.set(row.key, height)}>{renderRow(row)}</MeasuredRow>;
}) as <Row extends Keyed>(props: FeedRowProps<Row>) => ReactNode;

/** Virtualised list inside a feed: rows near the viewport are rendered and spacers replace the rest. */
export function FeedRows<Row extends Keyed>(props: FeedRowsProps<Row>) {
  const { rows, renderRow, estimatedHeight } = props;
  const screen = use(FeedContext)?.height ?? 0;
  const heights = useMemo(() => new RowHeights(estimatedHeight), [estimatedHeight]);
  const box = useRef<View>(null);
  /** Viewport range relative to the list, and the last scroll delta; estimated until measured. */
  const view = useRef({ from: 0, to: screen, scrollDelta: 0, isMeasured: false });
  const [rendered, setRendered] = useState(() => heights.rangeOf(rows, 0, screen));
  /** The range last set, which a transition may not have rendered yet. */
  const requested = useRef(rendered);
  const visible = useRef<Range>(undefined);
  /** Row count at the last `onEndReached` call; prevents a second call for the same page. */
  const endReachedCount = useRef(0);
  const latest = useLatest({ ...props, rendered });
  const { first, last } = rendered;

  const report = (seen: Range) => {
    const { rows, onVisibleRows, onEndReached, onEndReachedThreshold = 2 } = latest.current;
    if (!isSameRange(seen, visible.current)) {
      visible.current = seen;
      onVisibleRows?.(rows.slice(seen.first, seen.last));
    }
    const { from, to } = view.current;
    const left = heights.sum(rows, 0, rows.length) - to;
    if (left > onEndReachedThreshold * (to - from)) endReachedCount.current = 0;
    else if (endReachedCount.current !== rows.length) {
      endReachedCount.current = rows.length;
      onEndReached?.();
    }
  };

  const updateWindow = () => {
    const { rows, rendered } = latest.current;
    const { from, to, scrollDelta, isMeasured } = view.current;
    const height = to - from;
    const seen = heights.rangeOf(rows, from, to);
    // Look ahead, because the feed scrolls further before this render commits.
    const shift = Math.max(-height / 2, Math.min(2 * scrollDelta, height / 2));
    const needed = heights.rangeOf(rows, from + Math.min(0, shift), to + Math.max(0, shift));
    const [above, below] = scrollDelta < 0 ? [2, 1] : [1, 2];
    const near = heights.rangeOf(rows, from - (above * height) / 2, to + (below * height) / 2);
    const wanted = heights.rangeOf(rows, from - above * height, to + below * height);
    if (!contains(rendered, needed)) {
      requested.current = withVisible(rendered, needed, wanted);
      setRendered(requested.current);
    } else if (!contains(requested.current, near)) {
      // Layout and paint cost about as much for a screenful as for one row, so rows are added in batches.
      requested.current = wanted;
      startTransition(() => setRendered(wanted));
    }
    if (isMeasured) report(seen);
  };

  useInFeed(box, (from, to) => {
    const { from: before, scrollDelta, isMeasured } = view.current;
    view.current = { from, to, scrollDelta: isMeasured ? from - before || scrollDelta : 0, isMeasured: true };
    updateWindow();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the range is recomputed when the rows change or have rendered
  useEffect(updateWindow, [rows, heights, rendered]);

  return (
    <View ref={box} collapsable={false}>
      <View style={{ height: heights.sum(rows, 0, Math.min(first, rows.length)) }} />
      {rows.slice(first, last).map((row) => (
        <FeedRow key={row.key} row={row} renderRow={renderRow} heights={heights} />
      ))}
      <View style={{ height: heights.sum(rows, last, rows.length) }} />
    </View>
  );
}
