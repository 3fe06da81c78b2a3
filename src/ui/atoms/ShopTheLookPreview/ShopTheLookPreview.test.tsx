import { act, render, screen } from '@testing-library/react-native';
import { InApp } from '#/ui/testing';
import { ShopTheLookPreview } from './ShopTheLookPreview';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('auto-hides despite rerenders and stays hidden until visible is set again', () => {
  const onChange = jest.fn();
  const card = (visible: boolean) => (
    // A new callback on every render, as real callers pass.
    <ShopTheLookPreview title="IN THIS STYLE" visible={visible} onVisibleChange={(on) => onChange(on)} />
  );
  const { rerender } = render(card(true), { wrapper: InApp });
  const after = (time: number, visible: boolean) => {
    rerender(card(visible));
    act(() => jest.advanceTimersByTime(time));
    return [screen.queryByText('IN THIS STYLE') !== null, onChange.mock.calls.length];
  };
  expect(after(3000, true)).toEqual([true, 0]);
  expect(after(1000, true)).toEqual([false, 1]);
  expect(onChange).toHaveBeenLastCalledWith(false);
  expect(after(0, false)).toEqual([false, 1]);
  expect(after(1000, true)).toEqual([true, 1]);
  expect(after(9000, false)).toEqual([false, 1]);
});
