/*
 * Raises two alerts through the queue and checks that the host shows the second only after the
 * first is answered.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { raiseAlert } from '#/platform/alertQueue';
import { InApp } from '#/ui/testing';
import { AlertHost } from './AlertHost';

test('shows queued dialogs one at a time', () => {
  const open = jest.fn();
  render(
    <InApp>
      <AlertHost />
    </InApp>,
  );
  // Both are raised before either is answered, so the second has to wait in the queue.
  act(() => {
    raiseAlert('Allow it', 'In the settings', [{ text: 'Cancel' }, { text: 'Open', onPress: open }]);
    raiseAlert('Logged out');
  });

  expect(screen.queryByText('Logged out')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Open' }));
  expect(open).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Allow it')).toBeNull();

  screen.getByText('Logged out');
  // This alert was raised without buttons, yet it can still be answered with OK.
  fireEvent.press(screen.getByRole('button', { name: 'OK' }));
  expect(screen.queryByRole('button')).toBeNull();
});
