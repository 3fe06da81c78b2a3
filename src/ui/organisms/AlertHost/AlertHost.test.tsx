import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createStore } from '#/app/store';
import { raiseAlert } from '#/platform/alertQueue';
import { AlertHost } from './AlertHost';

test('dialogs are answered one after the other', () => {
  const open = jest.fn();
  render(
    <Provider store={createStore()}>
      <AlertHost />
    </Provider>,
  );
  act(() => {
    raiseAlert('Allow it', 'In the settings', [{ text: 'Cancel' }, { text: 'Open', onPress: open }]);
    raiseAlert('Logged out');
  });

  expect(screen.queryByText('Logged out')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Open' }));
  expect(open).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Allow it')).toBeNull();

  screen.getByText('Logged out');
  fireEvent.press(screen.getByRole('button', { name: 'OK' }));
  expect(screen.queryByRole('button')).toBeNull();
});
