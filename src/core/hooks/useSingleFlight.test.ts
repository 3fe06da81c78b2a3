import { act, renderHook } from '@testing-library/react-native';
import { useSingleFlight } from './useSingleFlight';

test('two presses within one render call the handler once; a failure releases it', async () => {
  const handler = jest.fn().mockRejectedValueOnce(new Error('down'));
  const { result } = renderHook(() => useSingleFlight(handler));
  const [press] = result.current;
  await act(() => Promise.allSettled([press(), press()]));
  expect([handler.mock.calls.length, result.current[1]]).toEqual([1, false]);
  await act(() => press());
  expect(handler).toHaveBeenCalledTimes(2);
});
