import { act, render, screen } from '@testing-library/react-native';
import { InApp } from '#/ui/testing';
import { ShopTheLookPreview } from './ShopTheLookPreview';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('hides itself after its time, however often its owner draws it, and waits to be asked anew', () => {
  const told = jest.fn();
  const card = (visible: boolean) => (
    // A new function at each drawing, as owners have them.
    <ShopTheLookPreview title="IN THIS STYLE" visible={visible} onVisibleChange={(on) => told(on)} />
  );
  const { rerender } = render(card(true), { wrapper: InApp });
  const after = (time: number, visible: boolean) => {
    rerender(card(visible));
    act(() => jest.advanceTimersByTime(time));
    return [screen.queryByText('IN THIS STYLE') !== null, told.mock.calls.length];
  };
  expect(after(3000, true)).toEqual([true, 0]);
  expect(after(1000, true)).toEqual([false, 1]);
  expect(told).toHaveBeenLastCalledWith(false);
  expect(after(0, false)).toEqual([false, 1]);
  expect(after(1000, true)).toEqual([true, 1]);
  expect(after(9000, false)).toEqual([false, 1]);
});
