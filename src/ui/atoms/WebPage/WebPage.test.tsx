/*
 * Checks which addresses the native page view treats as first-party, and where it sends links. The
 * view's handlers and props are used directly, so no page is loaded.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { WebPage } from './WebPage';

const own = 'https://www.quelto.example';

// The rejected rows resemble the own address as text but have another origin: text before `@` is
// user information, a backslash counts as a slash in web URLs, and a different port is a different
// origin.
test.each([
  [`${own}/help-center`, true],
  // Android reports only the origin of the page that sent a message.
  [own, true],
  [`${own}.evil.test`, false],
  [`${own}@evil.test`, false],
  [`${own}:8443`, false],
  ['https://evil.test\\@www.quelto.example', false],
  [`blob:${own}/1`, false],
  ['null', false],
])('a message from %s is accepted: %s', (url, isAccepted) => {
  const onMessage = jest.fn();
  render(<WebPage uri={`${own}/help-center`} title="Help" onMessage={onMessage} />);
  fireEvent(screen.getByLabelText('Help'), 'message', { nativeEvent: { url, data: 'close' } });
  // The handler receives the message text alone, without the sender's URL.
  expect(onMessage.mock.calls).toEqual(isAccepted ? [['close']] : []);
});

test.each([
  [`${own}/help-center`, true],
  [`${own}.evil.test/`, false],
])('headers are sent to %s: %s', (uri, areSent) => {
  const headers = { Authorization: 'token' };
  render(<WebPage uri={uri} title="Help" headers={headers} />);
  expect(screen.getByLabelText('Help').props.source.headers).toEqual(areSent ? headers : undefined);
});

// Contact links return false yet open outside; the `intent:` link does neither.
test.each([
  ['tel:+911234567890', false, 1],
  ['mailto:help@quelto.example', false, 1],
  ['intent://scan/#Intent;end', false, 0],
  [`${own}/orders`, true, 0],
])('a link to %s loads in the page: %s; opens outside: %i', (url, loads, opens) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  render(<WebPage uri={`${own}/help-center`} title="Help" />);
  expect(screen.getByLabelText('Help').props.onShouldStartLoadWithRequest({ url })).toBe(loads);
  expect(openURL).toHaveBeenCalledTimes(opens);
});
