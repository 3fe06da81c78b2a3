/*
 * Drives the sheet through opening, picking, closing and reopening, with `showModal` controlled by
 * the test as a parent would.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { InApp } from '#/ui/testing';
import { QuantityModal } from './QuantityModal';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('resets the selection to defaultValue each time it opens', () => {
  const [callback, closeModal] = [jest.fn(), jest.fn()];
  const picker = (showModal: boolean, quantity: number) => (
    <QuantityModal
      showModal={showModal}
      defaultValue={quantity}
      callback={callback}
      closeModal={closeModal}
    />
  );
  const { rerender } = render(picker(true, 2), { wrapper: InApp });
  const chosen = () => screen.getByRole('radio', { checked: true });
  expect(chosen()).toHaveTextContent('2');

  fireEvent.press(screen.getByRole('radio', { name: '4' }));
  // One press reports the value 4 once and asks to close once.
  expect([callback.mock.calls, closeModal.mock.calls.length]).toEqual([[[4]], 1]);

  // The bag rejected the change, and the next item also has quantity 2.
  rerender(picker(false, 2));
  // `defaultValue` is 2 throughout, so only the change of `showModal` can bring the selection back
  // from 4.
  rerender(picker(true, 2));
  expect(chosen()).toHaveTextContent('2');
});
