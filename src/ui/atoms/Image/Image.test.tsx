import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ActivityIndicator } from 'react-native';
import { InApp } from '#/ui/testing';
import { Image } from './Image';

const isLoading = () => screen.UNSAFE_queryAllByType(ActivityIndicator).length > 0;

test('retries a failed image a limited number of times', () => {
  jest.useFakeTimers();
  render(<Image uri="https://quelto.example/a.webp" accessibilityLabel="A shirt" showLoader />, {
    wrapper: InApp,
  });
  const image = () => screen.getByLabelText('A shirt');
  for (const pause of [2000, 5000, 15_000, 60_000]) {
    fireEvent(image(), 'error', { nativeEvent: {} });
    expect(isLoading()).toBe(false);
    act(() => jest.advanceTimersByTime(pause));
    expect(isLoading()).toBe(true);
  }
  fireEvent(image(), 'error', { nativeEvent: {} });
  act(() => jest.advanceTimersByTime(600_000));
  expect(isLoading()).toBe(false);
  jest.useRealTimers();
});
