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
  /** Keep it the same for as long as the rows look the same. */
  renderRow: (row: Row) => ReactNode;
  /** About how high a row is, until the first ones have been measured. */
  estimatedHeight: number;
  onEndReached?: (() => void) | null;
  /** How many screens before the end it is told. */
  onEndReachedThreshold?: number;
  /** Told which rows are on the screen, whenever that changes. */
  onVisibleRows?: (rows: readonly Row[]) => void;
};

type FeedRowProps<Row extends Keyed> = Pick<FeedRowsProps<Row>, 'renderRow'> & {
  row: Row;
  heights: RowHeights;
};

const FeedRow = memo(function FeedRow<Row extends Keyed>({ row, renderRow, heights }: FeedRowProps<Row>) {
  return <MeasuredRow onHeight={(height) => heights.set(row.key, height)}>{renderRow(row)}</MeasuredRow>;
}) as <Row extends Keyed>(props: FeedRowProps<Row>) => ReactNode;

/** A long list inside a feed. Only the rows near the visible part exist; the others are empty room. */
export function FeedRows<Row extends Keyed>(props: FeedRowsProps<Row>) {
  const { rows, renderRow, estimatedHeight } = props;
  const screen = use(FeedContext)?.height ?? 0;
  const heights = useMemo(() => new RowHeights(estimatedHeight), [estimatedHeight]);
  const box = useRef<View>(null);
  /** The stretch of the list that is on the screen, and how far it moved last; a guess until it is measured. */
  const view = useRef({ from: 0, to: screen, pace: 0, isMeasured: false });
  const [drawn, setDrawn] = useState(() => heights.rangeOf(rows, 0, screen));
  /** The range last set, which a transition may not have rendered yet. */
  const requested = useRef(drawn);
  const visible = useRef<Range>(undefined);
  /** How many rows there were when their end was told. */
  const toldEndOf = useRef(0);
  const latest = useLatest({ ...props, drawn });
  const { first, last } = drawn;

  const report = (seen: Range) => {
    const { rows, onVisibleRows, onEndReached, onEndReachedThreshold = 2 } = latest.current;
    if (!isSameRange(seen, visible.current)) {
      visible.current = seen;
      onVisibleRows?.(rows.slice(seen.first, seen.last));
    }
    const { from, to } = view.current;
    const left = heights.sum(rows, 0, rows.length) - to;
    if (left > onEndReachedThreshold * (to - from)) toldEndOf.current = 0;
    else if (toldEndOf.current !== rows.length) {
      toldEndOf.current = rows.length;
      onEndReached?.();
    }
  };

  const look = () => {
    const { rows, drawn } = latest.current;
    const { from, to, pace, isMeasured } = view.current;
    const height = to - from;
    const seen = heights.rangeOf(rows, from, to);
    // By the time that this is drawn, the feed has moved on.
    const shift = Math.max(-height / 2, Math.min(2 * pace, height / 2));
    const needed = heights.rangeOf(rows, from + Math.min(0, shift), to + Math.max(0, shift));
    const [above, below] = pace < 0 ? [2, 1] : [1, 2];
    const near = heights.rangeOf(rows, from - (above * height) / 2, to + (below * height) / 2);
    const wanted = heights.rangeOf(rows, from - above * height, to + below * height);
    if (!contains(drawn, needed)) {
      requested.current = withVisible(drawn, needed, wanted);
      setDrawn(requested.current);
    } else if (!contains(requested.current, near)) {
      // Layout and paint cost about as much for a screenful as for one row, so rows are added in batches.
      requested.current = wanted;
      startTransition(() => setDrawn(wanted));
    }
    if (isMeasured) report(seen);
  };

  useInFeed(box, (from, to) => {
    const { from: before, pace, isMeasured } = view.current;
    view.current = { from, to, pace: isMeasured ? from - before || pace : 0, isMeasured: true };
    look();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the range is recomputed when the rows change or have rendered
  useEffect(look, [rows, heights, drawn]);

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
