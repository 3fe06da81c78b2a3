import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { Text } from '#/ui/atoms/Text/Text';
import { InApp } from '#/ui/testing';
import { AnimatedBottomSheet } from './AnimatedBottomSheet';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('closes only by its owner, who is asked by backdrop, grabber and back key', () => {
  const close = jest.fn();
  const backKey = jest.spyOn(BackHandler, 'addEventListener');
  const sheet = (isOpen: boolean) => (
    <AnimatedBottomSheet isOpen={isOpen} backdropOnPress={close}>
      {isOpen && <Text>Sizes</Text>}
    </AnimatedBottomSheet>
  );
  const { rerender } = render(sheet(false), { wrapper: InApp });
  const wait = () => act(() => jest.advanceTimersByTime(1000));
  const isDrawn = () => screen.queryByText('Sizes') !== null;
  expect(isDrawn()).toBe(false);

  rerender(sheet(true));
  wait();
  for (const button of screen.getAllByLabelText('Close', { includeHiddenElements: true }))
    fireEvent.press(button);
  const [, pressBack] = backKey.mock.lastCall ?? [];
  expect(pressBack?.({ type: 'hardwareBackPress', timeStamp: 0 })).toBe(true);
  expect(close).toHaveBeenCalledTimes(3);
  expect(isDrawn()).toBe(true);

  rerender(sheet(false));
  expect(isDrawn()).toBe(true); // it takes its content along
  wait();
  expect(isDrawn()).toBe(false);
});
