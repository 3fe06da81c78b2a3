import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { InApp } from '#/ui/testing';
import { TrackProgressBar } from '../TrackProgressBar/TrackProgressBar';
import { ProgressBar, type ProgressBarProps } from './ProgressBar';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const after = (time: number) => act(() => jest.advanceTimersByTime(time));

it('calls back once after its duration, and not while paused', () => {
  const callback = jest.fn();
  const bar = (props: ProgressBarProps) => (
    <ProgressBar carouselTime={1000} callback={() => callback()} {...props} />
  );
  const calls = () => callback.mock.calls.length;
  const { rerender, unmount } = render(bar({ paused: true }), { wrapper: InApp });
  after(5000);
  expect(calls()).toBe(0);
  rerender(bar({}));
  after(600);
  rerender(bar({ paused: true }));
  after(5000);
  expect(calls()).toBe(0);
  rerender(bar({}));
  after(900); // resuming takes the full duration again
  expect(calls()).toBe(0);
  after(100);
  expect(calls()).toBe(1);
  rerender(bar({ restart: true, paused: true })); // `paused` wins when both change
  after(5000);
  expect(calls()).toBe(1);
  rerender(bar({ restart: false, paused: true }));
  after(1000);
  expect(calls()).toBe(2);
  rerender(bar({ restart: true }));
  unmount();
  after(5000);
  expect(calls()).toBe(2);
});

const litSteps = () =>
  screen
    .getAllByText(/^\d$/)
    .filter((step) => StyleSheet.flatten(step.props.style).color === '#FFF')
    .map((step) => step.props.children)
    .join('');

test.each([
  [1, '1', '1'],
  [2, '1', '12'],
  [3, '12', '123'],
  [4, '123', '123'],
])('at step %i highlights steps %s, then %s once the line has filled', (currentStep, before, later) => {
  render(<TrackProgressBar currentStep={currentStep} />, { wrapper: InApp });
  expect(litSteps()).toBe(before);
  after(2000);
  expect(litSteps()).toBe(later);
});

test('going back a step fills its line again', () => {
  const { rerender } = render(<TrackProgressBar currentStep={3} />, { wrapper: InApp });
  after(2000);
  rerender(<TrackProgressBar currentStep={2} />);
  expect(litSteps()).toBe('1');
  after(2000);
  expect(litSteps()).toBe('12');
});
