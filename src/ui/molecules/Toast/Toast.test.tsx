/*
 * Checks the toast's timing with fake timers: when it disappears, how often `onHide` runs, and
 * that a new showing is not cut short by an earlier timer. Each step advances the clock and then
 * compares visibility and call count together.
 */
import { act, render, screen } from '@testing-library/react-native';
import { InApp } from '#/ui/testing';
import { Toast } from './Toast';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const after = (time: number) => act(() => jest.advanceTimersByTime(time));
const isShown = () => screen.queryByText('Saved') !== null;

it('hides after its duration and calls onHide once', () => {
  const onHide = jest.fn();
  const toast = (isVisible: boolean) => (
    <Toast message="Saved" isVisible={isVisible} onHide={onHide} duration={3000} />
  );
  const { rerender } = render(toast(true), { wrapper: InApp });
  // The fade-out starts at 3000 ms and takes 300, so at 3200 the toast is still mounted and
  // `onHide` has not run.
  after(3200);
  expect([isShown(), onHide.mock.calls.length]).toEqual([true, 0]);
  after(300);
  expect([isShown(), onHide.mock.calls.length]).toEqual([false, 1]);
  // Resetting the prop after the toast has hidden itself must not trigger a second `onHide`.
  rerender(toast(false));
  after(5000);
  expect(onHide).toHaveBeenCalledTimes(1);
  rerender(toast(true));
  after(100);
  expect(isShown()).toBe(true);
});

it('hides and cancels its timer when isVisible becomes false', () => {
  const onHide = jest.fn();
  const toast = (isVisible: boolean) => <Toast message="Saved" isVisible={isVisible} onHide={onHide} />;
  const { rerender } = render(toast(true), { wrapper: InApp });
  after(1000);
  rerender(toast(false));
  after(400);
  expect([isShown(), onHide.mock.calls.length]).toEqual([false, 1]);
  rerender(toast(true));
  // The second showing began at 1400 ms and this is 2900; the first timer was due at 2000, the
  // second is due at 3400.
  after(1500); // the first timer would have ended by now
  expect(isShown()).toBe(true);
});
