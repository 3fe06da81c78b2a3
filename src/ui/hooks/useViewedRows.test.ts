import { renderHook } from '@testing-library/react-native';
import { useInFeed } from '#/ui/hooks/useInFeed';
import { useViewedRows } from './useViewedRows';

jest.mock('#/ui/hooks/useInFeed');

test('reports a row once it has been fully visible for the minimum time', () => {
  jest.useFakeTimers();
  const viewed = jest.fn();
  renderHook(() => useViewedRows({ current: null }, { count: 4, height: 100 }, viewed));
  const show = (from: number, to: number, time: number) => {
    viewed.mockClear();
    jest.mocked(useInFeed).mock.lastCall?.[1](from, to);
    jest.advanceTimersByTime(time);
    return viewed.mock.calls.map(([rows]) => rows);
  };

  expect(show(0, 250, 399)).toEqual([]);
  expect(show(0, 250, 1)).toEqual([[0, 1]]);
  // The first row leaves at once; the third has to stay for a while, the fourth does not.
  expect(show(50, 400, 200)).toEqual([[1]]);
  expect(show(50, 350, 200)).toEqual([[1, 2]]);
  expect(show(50, 350, 1000)).toEqual([]);
});
