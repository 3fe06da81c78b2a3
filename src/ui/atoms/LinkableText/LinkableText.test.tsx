import { fireEvent, render, screen } from '@testing-library/react-native';
import { parseMarkdownLinks } from '#/core/utils/markdownLinks';
import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { InApp } from '#/ui/testing';
import { LinkableText } from './LinkableText';

it.each([
  ['Sent. [Track it](/orders) now', ['Sent. ', 'Track it -> /orders', ' now']],
  ['[a](b)[c](d)', ['a -> b', 'c -> d']],
  ['[](b) [a]() [a] (b)', ['[](b) [a]() [a] (b)']],
  ['[a]b](c)', ['[a]b](c)']],
  ['[a\nb](c(d)e', ['a\nb -> c(d', 'e']],
  ['', []],
])('parses %j', (text, expected) => {
  const parts = parseMarkdownLinks(text);
  expect(
    parts.map((part) => (part.type === 'link' ? `${part.content} -> ${part.url}` : part.content)),
  ).toEqual(expected);
  expect(parts.map(({ key }) => key)).toEqual(expected.map((_, index) => index));
});

it('hides external links and passes internal ones to onLinkPress', () => {
  forgetEvents();
  const onLinkPress = jest.fn();
  render(
    <LinkableText
      text="[Call](tel:+91) [Refunds](/refunds)"
      showOnlyInternalLinks
      onLinkPress={onLinkPress}
    />,
    { wrapper: InApp },
  );
  expect(screen.queryByText('Call')).toBeNull();
  fireEvent.press(screen.getByRole('link', { name: 'Refunds' }));
  expect(onLinkPress).toHaveBeenCalledWith('/refunds');
  expect(recordedEvents()).toEqual([]);
});
