import { fireEvent, render, screen } from '@testing-library/react-native';
import { InApp } from '#/ui/testing';
import { IconButton } from './IconButton';

afterEach(() => jest.restoreAllMocks());

it('throttles repeated presses, also after the clock was set back', () => {
  const onPress = jest.fn();
  const clock = jest.spyOn(Date, 'now');
  render(<IconButton accessibilityLabel="Add to wishlist" onPress={onPress} />, { wrapper: InApp });
  const counted = [0, 200, 499, 500, 900, 1000, -3_600_000, -3_599_999].map((time) => {
    clock.mockReturnValue(1e12 + time);
    fireEvent.press(screen.getByRole('button', { name: 'Add to wishlist' }));
    return onPress.mock.calls.length;
  });
  expect(counted).toEqual([1, 1, 1, 2, 2, 3, 4, 4]);
});
