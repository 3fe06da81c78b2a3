/*
 * Tests that the sheet only asks to be closed and leaves the decision to its parent. It goes from
 * closed to open, tries each way of closing, then clears `isOpen`, with fake timers running the
 * animations.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { Text } from '#/ui/atoms/Text/Text';
import { InApp } from '#/ui/testing';
import { AnimatedBottomSheet } from './AnimatedBottomSheet';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('requests closing on backdrop, grabber and back button, and closes only through isOpen', () => {
  const close = jest.fn();
  // Records the registered handlers, so that the latest can be called without a real back key.
  const backKey = jest.spyOn(BackHandler, 'addEventListener');
  const sheet = (isOpen: boolean) => (
    <AnimatedBottomSheet isOpen={isOpen} backdropOnPress={close}>
      {isOpen && <Text>Sizes</Text>}
    </AnimatedBottomSheet>
  );
  const { rerender } = render(sheet(false), { wrapper: InApp });
  const wait = () => act(() => jest.advanceTimersByTime(1000));
  const isMounted = () => screen.queryByText('Sizes') !== null;
  expect(isMounted()).toBe(false);

  rerender(sheet(true));
  wait();
  for (const button of screen.getAllByLabelText('Close', { includeHiddenElements: true }))
    fireEvent.press(button);
  const [, pressBack] = backKey.mock.lastCall ?? [];
  // Returning true tells React Native that the press is handled, so no earlier handler gets it.
  expect(pressBack?.({ type: 'hardwareBackPress', timeStamp: 0 })).toBe(true);
  // Two buttons and the back press; `isOpen` has not changed, so the content stays.
  expect(close).toHaveBeenCalledTimes(3);
  expect(isMounted()).toBe(true);

  rerender(sheet(false));
  expect(isMounted()).toBe(true); // content stays mounted during the exit animation
  wait();
  expect(isMounted()).toBe(false);
});
