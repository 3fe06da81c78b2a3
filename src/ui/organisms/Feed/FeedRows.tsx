import { memo, type ReactNode, use, useEffect, useMemo, useReducer, useRef } from 'react';
import { View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { useInFeed } from '#/ui/hooks/useInFeed';
import { FeedContext } from './Feed';
import { isSameRange, nextRange, type Range, RowHeights } from './rowHeights';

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
  return (
    <View onLayout={({ nativeEvent }) => heights.set(row.key, nativeEvent.layout.height)}>
      {renderRow(row)}
    </View>
  );
}) as <Row extends Keyed>(props: FeedRowProps<Row>) => ReactNode;

/** A long list inside a feed. Only the rows near the visible part exist; the others are empty room. */
export function FeedRows<Row extends Keyed>(props: FeedRowsProps<Row>) {
  const { rows, renderRow, estimatedHeight } = props;
  const latest = useLatest(props);
  const screen = use(FeedContext)?.height ?? 0;
  const heights = useMemo(() => new RowHeights(estimatedHeight), [estimatedHeight]);
  const box = useRef<View>(null);
  /** The stretch of the list that is on the screen, and how far it moved last; a guess until it is measured. */
  const view = useRef({ from: 0, to: screen, pace: 0, isMeasured: false });
  const drawn = useRef<Range>(undefined);
  const visible = useRef<Range>(undefined);
  /** How many rows there were when their end was told. */
  const toldEndOf = useRef(0);
  const frame = useRef(0);
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);

  drawn.current ??= heights.rangeOf(rows, 0, screen);
  const { first, last } = drawn.current;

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
    cancelAnimationFrame(frame.current);
    const { rows } = latest.current;
    const { from, to, pace, isMeasured } = view.current;
    const height = to - from;
    const seen = heights.rangeOf(rows, from, to);
    // By the time that this is drawn, the feed has moved on.
    const shift = Math.max(-height / 2, Math.min(2 * pace, height / 2));
    const needed = heights.rangeOf(rows, from + Math.min(0, shift), to + Math.max(0, shift));
    const [above, below] = pace < 0 ? [2, 1] : [1, 2];
    const wanted = heights.rangeOf(rows, from - above * height, to + below * height);
    const next = nextRange(drawn.current ?? needed, needed, wanted);
    if (!isSameRange(next, drawn.current)) {
      drawn.current = next;
      drawAgain();
    }
    if (!isSameRange(next, wanted)) frame.current = requestAnimationFrame(look);
    if (isMeasured) report(seen);
  };

  useInFeed(box, (from, to) => {
    const { from: before, pace, isMeasured } = view.current;
    view.current = { from, to, pace: isMeasured ? from - before || pace : 0, isMeasured: true };
    look();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: other rows are looked at anew
  useEffect(() => {
    look();
    return () => cancelAnimationFrame(frame.current);
  }, [rows, heights]);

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
