/*
 * Tests which stacked sections count as seen in a viewport 800 high, first with the pure function,
 * then with the hook, which gets events that carry only the fields it reads.
 */
import { act, renderHook } from '@testing-library/react-native';
import { sectionsInView, useLastSeen } from './useLastSeen';

// A cut section needs 0.3 * 800 = 240. From 400 the two show 500 and 300; from 700 the first shows
// only 200.
test.each([
  ['a section that shows whole counts, however small', [900, 40, 900], 860, [1, 2]],
  ['one that is cut has to cover three tenths of the screen', [900, 900], 400, [0, 1]],
  ['so a sliver does not count', [900, 900], 700, [1]],
  ['nor does one without a height', [100, 0, 100], 0, [0, 2]],
])('%s', (_, heights, from, seen) => {
  expect(sectionsInView(heights, from, from + 800)).toEqual(seen);
});

const layout = (height: number) => ({ nativeEvent: { layout: { height } } }) as never;
const scrolledTo = (y: number) => ({ nativeEvent: { contentOffset: { y } } }) as never;

test('returns the section that last came into view, scrolling in either direction', () => {
  const { result } = renderHook(() => useLastSeen(['hero', 'tiles', 'rail']));
  const scroll = (y: number) => {
    act(() => result.current.onScroll(scrolledTo(y)));
    return result.current.lastSeen;
  };
  act(() => result.current.onLayout(layout(800)));
  // The rail is laid out first, so its position is not known yet.
  for (const [name, height] of [
    ['rail', 5000],
    ['hero', 700],
    ['tiles', 600],
  ] as const) {
    act(() => result.current.onSectionLayout(name)(layout(height)));
  }
  // Tiles span 700 to 1300, and the rail follows. At 1200 only 100 of the tiles show, so they drop
  // out and count as new arrivals at 900.
  expect([0, 200, 800, 1200, 900, 0].map(scroll)).toEqual(['hero', 'tiles', 'rail', 'rail', 'tiles', 'hero']);
});
