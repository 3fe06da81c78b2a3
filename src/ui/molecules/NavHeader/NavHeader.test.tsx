import { fireEvent, render, screen } from '@testing-library/react-native';
import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { InApp } from '#/ui/testing';
import { NavHeader, type NavHeaderProps } from './NavHeader';

const show = (props: NavHeaderProps) => render(<NavHeader {...props} />, { wrapper: InApp });
const buttons = () => screen.queryAllByRole('button').map((each) => each.props.accessibilityLabel ?? 'text');

it.each<[string, NavHeaderProps, string[]]>([
  ['back and search', {}, ['Go back', 'Search']],
  ['back alone', { headerRight: false }, ['Go back']],
  ['another icon', { rightIconProps: { accessibilityLabel: 'Open bag' } }, ['Go back', 'Open bag']],
  ['a caption without a handler', { headerRight: false, headerRightButton: 'Add' }, ['Go back']],
  [
    'a handler without a caption',
    { headerRight: false, onPressHeaderRightSmallButton: jest.fn() },
    ['Go back'],
  ],
  [
    'a text button',
    { headerLeft: false, headerRight: false, headerRightButton: 'Add', onPressHeaderRightButton: jest.fn() },
    ['text'],
  ],
])('shows %s', (_, props, expected) => {
  show(props);
  expect(buttons()).toEqual(expected);
});

it('only calls callback while modalOverlay is set', () => {
  const [back, title, callback] = [jest.fn(), jest.fn(), jest.fn()];
  const props = { headerTitle: 'Profile', leftIconProps: { onPress: back }, onPressTitle: title, callback };
  const { rerender } = show({ ...props, modalOverlay: true });
  const press = () => {
    fireEvent.press(screen.getByRole('button', { name: 'Go back' }));
    fireEvent.press(screen.getByText('Profile'));
    return [back, title, callback].map((each) => each.mock.calls.length);
  };
  expect(press()).toEqual([0, 0, expect.any(Number)]);
  expect(callback).toHaveBeenCalledWith();
  callback.mockClear();
  rerender(<NavHeader {...props} />);
  expect(press()).toEqual([1, 1, 0]);
});

it.each<[string, NavHeaderProps, string, string[]]>([
  ['New Arrivals', { isWTW: true }, 'clevertap', ['wtw_new_arrivals_open', 'wtw_new_arrivals_open']],
  [
    'Worth the Wait',
    { isWTW: true, isXHistory: true },
    '',
    ['wtw_dropping_soon_open', 'wtw_dropping_soon_open'],
  ],
  ['All Points', { isXHistory: true }, '', ['wtw_new_arrivals_open', 'wtw_new_arrivals_open']],
  ['On the way', { isXHistory: true }, '', ['coin_history_page_view_coins_on_the_way']],
])('logs a tap on the tab "%s"', (label, props, _, events) => {
  forgetEvents();
  const callback = jest.fn();
  show({ ...props, callback });
  fireEvent.press(screen.getByRole('tab', { name: label }));
  expect(callback).toHaveBeenCalledWith(label);
  expect(recordedEvents().map(({ name }) => name)).toEqual(events);
});
