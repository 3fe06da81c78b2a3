type Keyed = { key: string };

/** Row indices; `last` is exclusive. */
export type Range = { first: number; last: number };

export const isSameRange = (one: Range, other?: Range) =>
  one.first === other?.first && one.last === other.last;

export const contains = (range: Range, part: Range) => range.first <= part.first && range.last >= part.last;

/** Cache of measured row heights; unmeasured rows use the average. */
export class RowHeights {
  private measured = new Map<string, number>();
  private sumOfMeasured = 0;

  constructor(private estimate: number) {}

  set(key: string, height: number) {
    // On web, a covered screen reports a height of 0.
    if (!height) return;
    this.sumOfMeasured += height - (this.measured.get(key) ?? 0);
    this.measured.set(key, height);
  }

  private of(row: Keyed) {
    return this.measured.get(row.key) ?? (this.sumOfMeasured / this.measured.size || this.estimate);
  }

  sum(rows: readonly Keyed[], from: number, to: number) {
    let height = 0;
    for (let index = from; index < to; index += 1) height += this.of(rows[index]);
    return height;
  }

  /** The rows that overlap the offsets `from` to `to`. */
  rangeOf(rows: readonly Keyed[], from: number, to: number): Range {
    let bottom = 0;
    let first = 0;
    while (first < rows.length) {
      const height = this.of(rows[first]);
      if (bottom + height > from) break;
      bottom += height;
      first += 1;
    }
    let last = first;
    while (last < rows.length && bottom < to) {
      bottom += this.of(rows[last]);
      last += 1;
    }
    return { first, last };
  }
}

/** The visible rows, plus the rendered ones that are still wanted. */
export function withVisible(rendered: Range, visible: Range, wanted: Range): Range {
  if (rendered.last < wanted.first || rendered.first > wanted.last) return visible;
  return {
    first: Math.max(wanted.first, Math.min(rendered.first, visible.first)),
    last: Math.min(wanted.last, Math.max(rendered.last, visible.last)),
  };
}
