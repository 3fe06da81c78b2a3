import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';
import { ownOrigins } from '#/core/utils/ownSite';
import { InApp } from '#/ui/testing';
import { WebViewScreen } from './WebViewScreen';

const provider = 'https://pay.example/';
const show = () => {
  const close = jest.fn();
  render(<WebViewScreen uri={provider} handleSetOpenSimpl={close} />, { wrapper: InApp });
  return close;
};
const page = () => screen.UNSAFE_getByType(WebView).props;
const answers = (statusCode: number) => act(() => page().onHttpError({ nativeEvent: { statusCode } }));

it('hands back once the page has come to a site of the shop, and not before', () => {
  const close = show();
  const comesTo = (url: string) => act(() => page().onNavigationStateChange({ url }));
  comesTo(`${provider}pin`);
  comesTo(`${provider}?back=${ownOrigins[0]}/`);
  expect(close).not.toHaveBeenCalled();
  comesTo(`${ownOrigins[0]}/paid`);
  expect(close).toHaveBeenCalledTimes(1);
});

it('loads web pages alone', () => {
  show();
  const mayLoad = (url: string) => page().onShouldStartLoadWithRequest({ url });
  expect(
    ['https://pay.example/pin', 'intent://pay', 'javascript:alert(1)', 'file:///etc'].map(mayLoad),
  ).toEqual([true, false, false, false]);
});

it('offers to try a page again that does not come, or to go without it', () => {
  const close = show();
  answers(503);
  fireEvent.press(screen.getByText('Try again'));
  expect(page().source.uri).toBe(provider);
  act(() => page().onLoad({ nativeEvent: { url: provider } }));
  answers(422); // a wrong code, which the page itself speaks of
  expect(page().source.uri).toBe(provider);
  act(() => page().onError());
  fireEvent.press(screen.getByText('Close'));
  expect(close).toHaveBeenCalledTimes(1);
});
