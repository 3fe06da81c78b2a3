import { renderHook } from '@testing-library/react-native';
import { day } from '#/core/utils/timeUnits';
import { useOnReached } from './useOnReached';

const now = Date.parse('2026-03-05T10:00:00Z');
beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

function watch(initialProps?: number) {
  const callback = jest.fn();
  const { rerender } = renderHook((moment?: number) => useOnReached(moment, callback), { initialProps });
  return { callback, rerender };
}

test.each([1500, 30 * day])('calls back once after %i ms, and no earlier', (wait) => {
  const { callback } = watch(now + wait);
  jest.advanceTimersByTime(wait - 1);
  expect(callback).not.toHaveBeenCalled();
  jest.advanceTimersByTime(day);
  expect(callback).toHaveBeenCalledTimes(1);
});

test.each([
  ['before the mount is ignored', -1000, 0],
  ['that passed while the screen was covered calls back', 1000, 1],
])('a moment %s', (_, offset, calls) => {
  const { callback, rerender } = watch();
  jest.advanceTimersByTime(5000);
  rerender(now + offset);
  expect(callback).toHaveBeenCalledTimes(calls);
});
