/*
 * Renders the timer under a fake clock and compares its visible text. The cases cover the choice
 * of label, the turns taken by tags and countdown, and when completion is reported.
 */
import { act, render, screen } from '@testing-library/react-native';
import { DateType } from '#/features/home/types';
import { InApp } from '#/ui/testing';
import { Timer, type TimerProps } from './Timer';

beforeEach(() => jest.useFakeTimers({ now: Date.parse('2026-03-05T10:00:00Z') }));
afterEach(() => jest.useRealTimers());

const hour = 3_600_000;
/**
 * Reads the clock when called. The table below wraps its props in functions so that this happens
 * after `beforeEach` has set the fake time.
 */
const inHours = (hours: number) => Date.now() + hours * hour;
const after = (time: number) => act(() => jest.advanceTimersByTime(time));
const shown = () => {
  const texts = screen.queryAllByText(/./).map((text) => text.props.children);
  // Joins the separate cells into one string and removes the spaces around colons, so "05 : 00 :
  // 00" reads "05:00:00".
  return texts.join(' ').replace(/ ?: ?/g, ':').trim();
};
const show = (props: TimerProps) => render(<Timer {...props} />, { wrapper: InApp });

test.each<[string, () => TimerProps]>([
  ['Ends In 05:00:00', () => ({ endDate: inHours(5), dateType: DateType.END_DATE })],
  ['Ends In 30:00:00', () => ({ endDate: inHours(30), showEnds: true, showOnlyHrs: true })],
  ['Starts In 02:02:00:00', () => ({ endDate: inHours(50), dateType: DateType.START_DATE, showEnds: true })],
  ['Drops In 02:02:00:00', () => ({ endDate: inHours(50), showDropsIn: true, tags: ['NEW'] })],
  ['50:00:00', () => ({ endDate: inHours(50), removebackground: true })],
  ['Dropping tomorrow', () => ({ endDate: inHours(-1), showDropsIn: true, showDay: 'tomorrow' })],
  ['Launching soon', () => ({ showDay: 'soon', tags: ['NEW'] })],
])('renders "%s"', (text, props) => {
  show(props());
  expect(shown()).toBe(text);
});

it('alternates between the countdown and its tags', () => {
  show({ endDate: inHours(5), showEnds: true, tags: ['FLAT 40% OFF', 'MEMBERS FIRST'] });
  const seen = [shown()];
  for (let turn = 0; turn < 3; turn += 1) {
    // The wait and the fade are advanced separately, so that the render that starts the fade is
    // done before its time runs.
    after(3000);
    after(300);
    // Thirteen characters keep "Ends In 04:59" and cut the seconds.
    seen.push(shown().slice(0, 13));
  }
  expect(seen).toEqual(['FLAT 40% OFF', 'MEMBERS FIRST', 'Ends In 04:59', 'FLAT 40% OFF']);
});

it('calls onTimerComplete once per end date, then renders nothing', () => {
  const onTimerComplete = jest.fn();
  const timer = (endDate?: number | string) => (
    // A new callback and array on every render, as real callers pass.
    <Timer endDate={endDate} tags={['NEW']} onTimerComplete={() => onTimerComplete()} />
  );
  const { rerender } = render(timer(Date.now() + 2000), { wrapper: InApp });
  after(1999);
  expect(onTimerComplete).not.toHaveBeenCalled();
  after(2);
  expect([shown(), onTimerComplete.mock.calls.length]).toEqual(['', 1]);
  // This date is already past, so completion is reported at once, and the ten seconds that follow
  // must not report it again.
  rerender(timer(Date.now() - 60_000));
  after(10_000);
  expect(onTimerComplete).toHaveBeenCalledTimes(2);
  // An unparsable date counts as time 0, which is long past, so it completes as well.
  rerender(timer('no date'));
  expect(onTimerComplete).toHaveBeenCalledTimes(3);
});
