/*
 * Steps one tooltip through its showings with fake timers. `after` optionally applies new props,
 * lets time pass and returns visibility and the callback count, which accumulates over the whole
 * test.
 */
import { act, render, screen } from '@testing-library/react-native';
import { InApp } from '#/ui/testing';
import { Tooltip, type TooltipProps } from './Tooltip';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('shows on autoShow, calls back after its duration and stays hidden until autoShow is set again', () => {
  const callback = jest.fn();
  const tooltip = (props: TooltipProps) => <Tooltip content="Nearly there" callback={callback} {...props} />;
  const { rerender } = render(tooltip({ autoShow: true }), { wrapper: InApp });
  const after = (time: number, props?: TooltipProps) => {
    if (props) rerender(tooltip(props));
    act(() => jest.advanceTimersByTime(time));
    return [screen.queryByText('Nearly there') !== null, callback.mock.calls.length];
  };
  // The default duration is 4000 ms, so the tooltip is up at 3900 and gone at 4100.
  expect(after(3900)).toEqual([true, 0]);
  expect(after(200)).toEqual([false, 1]);
  // Passing true again is no change, so the effect does not rerun.
  expect(after(9000, { autoShow: true })).toEqual([false, 1]);
  expect(after(100, { autoShow: false })).toEqual([false, 1]);
  expect(after(100, { autoShow: true })).toEqual([true, 1]);
  // Turning `autoShow` off early clears the timer, so the count stays at 1 however long the wait.
  expect(after(9000, { autoShow: false })).toEqual([false, 1]);
});
