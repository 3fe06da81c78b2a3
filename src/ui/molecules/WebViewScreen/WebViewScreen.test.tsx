/*
 * Tests the web view screen without a real page: each test renders it with show, then calls the
 * handlers that the rendered WebView received, as the native side would. The outcome is read from
 * the close callback or from the current WebView props.
 */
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
/**
 * Looked up afresh on each call, because a failure unmounts the WebView and a retry mounts a new
 * one.
 */
const page = () => screen.UNSAFE_getByType(WebView).props;
const respondWith = (statusCode: number) => act(() => page().onHttpError({ nativeEvent: { statusCode } }));

it('closes only after navigating to a first-party page', () => {
  const close = show();
  const navigateTo = (url: string) => act(() => page().onNavigationStateChange({ url }));
  navigateTo(`${provider}pin`);
  // The first-party address is only a query value here, so matching it anywhere in the URL would
  // close too early.
  navigateTo(`${provider}?back=${ownOrigins[0]}/`);
  expect(close).not.toHaveBeenCalled();
  navigateTo(`${ownOrigins[0]}/paid`);
  expect(close).toHaveBeenCalledTimes(1);
});

it('allows only web URLs', () => {
  show();
  const mayLoad = (url: string) => page().onShouldStartLoadWithRequest({ url });
  expect(
    ['https://pay.example/pin', 'intent://pay', 'javascript:alert(1)', 'file:///etc'].map(mayLoad),
  ).toEqual([true, false, false, false]);
});

it('offers retry and close when the page fails to load', () => {
  const close = show();
  respondWith(503);
  fireEvent.press(screen.getByText('Try again'));
  // The lookup throws while the error screen is up, so this also proves that the retry brought the
  // page back.
  expect(page().source.uri).toBe(provider);
  act(() => page().onLoad({ nativeEvent: { url: provider } }));
  respondWith(422); // wrong code: the page shows its own error
  expect(page().source.uri).toBe(provider);
  // An error without an HTTP status fails the screen even after a successful load.
  act(() => page().onError({ nativeEvent: {} }));
  fireEvent.press(screen.getByText('Close'));
  expect(close).toHaveBeenCalledTimes(1);
});
