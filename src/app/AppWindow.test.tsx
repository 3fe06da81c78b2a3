import { act, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, StatusBar, StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { setTheme } from '#/core/theme';
import { AppWindow } from './AppWindow';
import { createStore } from './store';

const frame = { x: 0, y: 0, width: 360, height: 800 };

const Insets = () => {
  const { top, bottom } = useSafeAreaInsets();
  return <Text>{`${top} above, ${bottom} below`}</Text>;
};

/** Simulates the native safe-area insets event. */
const measure = (bottom: number) => {
  const [window] = screen.UNSAFE_getAllByType('RNCSafeAreaProvider' as never);
  act(() =>
    window.props.onInsetsChange({ nativeEvent: { frame, insets: { top: 30, right: 0, bottom, left: 0 } } }),
  );
};

/** Distance between the bottom of the app and the bottom of the window. */
const roomBelow = () => {
  let room = 0;
  for (let view = screen.getByText(/above/).parent; view; view = view.parent) {
    if (typeof view.type === 'string') room += StyleSheet.flatten(view.props.style)?.paddingBottom ?? 0;
  }
  return room;
};

const show = () => {
  const store = createStore();
  render(
    <Provider store={store}>
      <AppWindow>
        <Insets />
      </AppWindow>
    </Provider>,
  );
  return store;
};

test('the app ends above the navigation bar, and above the keyboard while that is up', async () => {
  show();
  measure(48);
  expect(roomBelow()).toBe(48);
  // Children must not apply the bottom inset a second time.
  screen.getByText('30 above, 0 below');

  await act(async () => {
    screen.root.props.onLayout({ nativeEvent: { layout: frame }, persist() {} });
    DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 500, height: 252 } });
  });
  measure(0);
  expect(roomBelow()).toBe(300);

  // The position that Android reports for a hidden keyboard must not leave a gap.
  await act(async () => {
    DeviceEventEmitter.emit('keyboardDidHide', { endCoordinates: { screenY: 800 - 30 - 48, height: 0 } });
  });
  measure(48);
  expect(roomBelow()).toBe(48);
});

test('the status bar icons are legible in both display modes', () => {
  const setStyle = jest.spyOn(StatusBar, 'pushStackEntry');
  const store = show();
  expect(setStyle).toHaveBeenLastCalledWith(expect.objectContaining({ barStyle: 'dark-content' }));
  const change = jest.spyOn(StatusBar, 'replaceStackEntry');
  act(() => void store.dispatch(setTheme('dark')));
  expect(change).toHaveBeenLastCalledWith(
    expect.anything(),
    expect.objectContaining({ barStyle: 'light-content' }),
  );
});
