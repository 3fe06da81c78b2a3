/*
 * Tests how long the shield stays up when a list changes its length. `List` combines the hook with
 * the shield; each case presses, waits, rerenders with a new count and then samples the shield.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Touchable } from '#/ui/atoms/Touchable/Touchable';
import { TapShield, useShieldedRemoval } from './TapShield';

// The fake clock also drives `Date.now`, from which the time since the press is computed.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function List({ count }: { count: number }) {
  useShieldedRemoval(count);
  return (
    <>
      <Touchable>
        <Text>{count}</Text>
      </Touchable>
      <TapShield />
    </>
  );
}

it.each([
  { change: 'an entry leaves during a double tap', count: 2, wait: 100, absorbs: [true, true, false] },
  { change: 'an entry leaves later', count: 2, wait: 900, absorbs: [true, false, false] },
  { change: 'an entry comes', count: 4, wait: 100, absorbs: [false, false, false] },
])(
  'absorbs a tap that was meant for the entry before, not the next one: $change',
  ({ count, wait, absorbs }) => {
    const { rerender } = render(<List count={3} />);
    const isUpAfter = (time: number) => {
      act(() => jest.advanceTimersByTime(time));
      return screen.UNSAFE_getByType(TapShield).children.length > 0;
    };
    fireEvent(screen.getByRole('button'), 'pressIn');
    isUpAfter(wait);
    rerender(<List count={count} />);
    // The steps add up to 0, 200 and 250 ms after the change. A press 100 ms before it leaves 350
    // - 100 = 250 ms, one 900 ms before it the minimum of 200.
    expect([0, 200, 50].map(isUpAfter)).toEqual(absorbs);
  },
);
