import { act, renderHook } from '@testing-library/react-native';
import { type TimeLeft, timeLeft, useCountDown } from './useCountDown';

const now = Date.parse('2026-03-05T10:00:00Z');
const minute = 60_000;
const hour = 60 * minute;
const read = ({ days, hours, minutes, seconds }: TimeLeft) =>
  [days, hours, minutes, seconds].filter((part) => part !== undefined).join(':');

test.each([
  ['an hour and a half', 90 * minute, false, '01:30:00'],
  ['just less than a day', 24 * hour - 1, false, '23:59:59'],
  ['two days and two hours', 50 * hour, false, '02:02:00:00'],
  ['the same in hours only', 50 * hour, true, '50:00:00'],
  ['more hours than two digits hold', 125 * hour, true, '125:00:00'],
  ['nothing, as it is past', -1, false, '00:00:00'],
])('%s are left', (_, left, hoursOnly, expected) => {
  expect(read(timeLeft(now + left, hoursOnly, now))).toBe(expected);
});

test('an invalid date gives zero in every field, days included', () => {
  for (const end of ['soon', '', undefined, null]) expect(read(timeLeft(end))).toBe('00:00:00:00');
});

test('the countdown crosses day boundaries and stops at zero', () => {
  jest.useFakeTimers({ now });
  const { result, rerender } = renderHook(({ end }: { end: number }) => useCountDown(end), {
    initialProps: { end: now + 24 * hour + 1500 },
  });
  const seen = [read(result.current)];
  for (let second = 0; second < 3; second += 1) {
    act(() => jest.advanceTimersByTime(1000));
    seen.push(read(result.current));
  }
  expect(seen).toEqual(['01:00:00:01', '01:00:00:00', '23:59:59', '23:59:58']);

  rerender({ end: Date.now() + 1500 });
  expect(read(result.current)).toBe('00:00:01');
  act(() => jest.advanceTimersByTime(2000));
  expect(read(result.current)).toBe('00:00:00');
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});
