import { memo, type ReactNode, use, useEffect, useMemo, useReducer, useRef } from 'react';
import { View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { FeedContext } from './Feed';
import { nextRange, type Range, RowHeights } from './rowHeights';

type Keyed = { key: string };

type FeedRowsProps<Row extends Keyed> = {
  rows: readonly Row[];
  /** Keep it the same for as long as the rows look the same. */
  renderRow: (row: Row) => ReactNode;
  /** About how high a row is, until the first ones have been measured. */
  estimatedHeight: number;
  onEndReached?: (() => void) | null;
  /** How many screens before the end it is told. */
  onEndReachedThreshold?: number | null;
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
  const feed = use(FeedContext);
  const latest = useLatest(props);
  const heights = useMemo(() => new RowHeights(estimatedHeight), [estimatedHeight]);
  const box = useRef<View>(null);
  /** Where the list begins in the feed; unknown until it has been measured. */
  const top = useRef<number>(undefined);
  const drawn = useRef<Range>(undefined);
  const visible = useRef<Range>(undefined);
  /** How many rows there were when their end was told. */
  const toldEndOf = useRef(0);
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);

  drawn.current ??= heights.rangeOf(rows, 0, feed?.height ?? 0);
  const { first, last } = drawn.current;

  useEffect(() => {
    if (!feed) return;
    let frame = 0;
    /** How far the last scroll event went; negative upwards. */
    let pace = 0;
    let lastOffset = feed.offset;

    const tellEnd = (room: number) => {
      const { onEndReached, onEndReachedThreshold } = latest.current;
      if (room > (onEndReachedThreshold ?? 2) * feed.height) toldEndOf.current = 0;
      else if (toldEndOf.current !== rows.length) {
        toldEndOf.current = rows.length;
        onEndReached?.();
      }
    };

    const look = () => {
      cancelAnimationFrame(frame);
      const start = feed.offset - (top.current ?? 0);
      const end = start + feed.height;
      const seen = heights.rangeOf(rows, start, end);
      // By the time that this is drawn, the feed has moved on.
      const shift = Math.max(-feed.height / 2, Math.min(2 * pace, feed.height / 2));
      const needed = heights.rangeOf(rows, start + Math.min(0, shift), end + Math.max(0, shift));
      const [above, below] = pace < 0 ? [2, 1] : [1, 2];
      const wanted = heights.rangeOf(rows, start - above * feed.height, end + below * feed.height);
      const next = nextRange(drawn.current ?? needed, needed, wanted);
      if (!isSame(next, drawn.current)) {
        drawn.current = next;
        drawAgain();
      }
      if (!isSame(next, wanted)) frame = requestAnimationFrame(look);

      if (top.current === undefined) return;
      if (!isSame(seen, visible.current)) {
        visible.current = seen;
        latest.current.onVisibleRows?.(rows.slice(seen.first, seen.last));
      }
      tellEnd(heights.sum(rows, 0, rows.length) - end);
    };

    const place = () => {
      const content = feed.content();
      if (!content) return;
      box.current?.measureLayout(content, (_x, y) => {
        top.current = y;
        look();
      });
    };

    const listener = (change: 'moved' | 'resized') => {
      if (change === 'resized') return place();
      pace = feed.offset - lastOffset || pace;
      lastOffset = feed.offset;
      look();
    };
    feed.listeners.add(listener);
    look();
    place();
    return () => {
      feed.listeners.delete(listener);
      cancelAnimationFrame(frame);
    };
  }, [feed, heights, rows, latest]);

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

const isSame = (one: Range, other?: Range) => one.first === other?.first && one.last === other.last;
