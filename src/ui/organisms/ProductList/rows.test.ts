/*
 * Checks how `rowsOf` splits numbered products into lines, which slots are full width, and how
 * rows are keyed.
 */
import { rowsOf } from './rows';

/** Rows as 1-based product positions, with full-width ones in brackets. */
const lines = (count: number, numOfColumns: number, hidden: number[] = []) =>
  rowsOf(
    Array.from({ length: count }, (_, index) => index + 1),
    { numOfColumns, keyOf: String, isHidden: (item) => hidden.includes(item) },
  )
    .map(({ cards }) => cards.map(({ item, isFullWidth }) => (isFullWidth ? `[${item}]` : item)).join(' '))
    .join(', ');

// The nine-product mosaic takes 2, 1, 2, 2, 1 and 1 cards per line, so products 10 and 11 start
// the pattern again as a pair. Hiding 2 leaves 1 alone in its line but not full width.
test.each([
  ['one in a row', 3, 1, [], '1, 2, 3'],
  ['three in a row, none of them wide', 9, 3, [], '1 2 3, 4 5 6, 7 8 9'],
  ['a mosaic of nine', 11, 9, [], '1 2, [3], 4 5, 6 7, [8], [9], 10 11'],
  ['a mosaic that ends with half a line', 10, 9, [], '1 2, [3], 4 5, 6 7, [8], [9], 10'],
  ['hidden products, whose neighbours keep their sizes', 9, 9, [2, 8], '1, [3], 4 5, 6 7, [9]'],
  ['a line that is hidden whole', 4, 2, [1, 2], '3 4'],
  ['nothing', 0, 2, [], ''],
])('lays out %s', (_, count, columns, hidden, expected) => {
  expect(lines(count, columns, hidden)).toBe(expected);
});

test('keeps row keys unique when a product appears twice', () => {
  const rows = rowsOf(['a', 'b', 'a'], { numOfColumns: 1, keyOf: String, isHidden: () => false });
  // The keys come out as "a", "b" and "a at 2".
  expect(new Set(rows.map((row) => row.key)).size).toBe(3);
});
