/*
 * Tests the chat screen inside the opened app, with a signed-in shopper and a test backend. The
 * tests play the web page's part by calling the props of the web view with messages, errors and
 * navigation, then check what the screen shows or which source the view receives.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openApp } from '#/app/flowTesting';
import { signedInStore } from '#/app/testing';
import { navigate } from '#/core/navigation';
import { webOrigin } from '#/net/settings';
import { testBackend } from '../../../../backend/testing';

// Jest lifts this call above the imports, so the factory loads its modules itself instead of using
// imported names.
jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    WebViewScreenChatBot: () => require('./WebViewScreenChatBot').WebViewScreenChatBot,
  }),
);

const backend = testBackend();
/**
 * Looked up anew on each call, because a new visit replaces the element and a new address changes
 * its props.
 */
const page = () => screen.getByLabelText('Customer support', { includeHiddenElements: true });
const post = (url: string, data: string) => act(() => page().props.onMessage({ nativeEvent: { url, data } }));
const chatStatus = (isActive: boolean) =>
  JSON.stringify({ type: 'LIVE_CHAT_STATUS', isActive, ticketId: 'T1' });

async function openChat() {
  const { store, token } = signedInStore(backend, '9811200009');
  await openApp(store);
  act(() => navigate('WebViewScreenChatBot'));
  await screen.findByLabelText('Customer support');
  return token;
}

test("only the shop's own pages start and end a live chat", async () => {
  await openChat();
  // A foreign origin, text that is not JSON and JSON that is not an object must each leave the
  // chat inactive.
  post('https://other.example', chatStatus(true));
  post(webOrigin, 'not JSON');
  post(webOrigin, 'null');
  expect(screen.queryByText('End Chat')).toBeNull();

  post(webOrigin, chatStatus(true));
  fireEvent.press(screen.getByText('End Chat'));
  expect(screen.getByText('Leave Live Chat?')).toBeTruthy();
  // The page ends the chat while the question is still open, which must take away both the button
  // and the popup.
  post(webOrigin, chatStatus(false));
  expect(screen.queryByText(/End Chat|Leave Live Chat/)).toBeNull();
});

test('a link opens its page in the open chat, also after a failed load, but does not end a live chat', async () => {
  await openChat();
  const follow = (name: string) => {
    act(() => navigate('WebViewScreenChatBot', { url: `${webOrigin}/${name}` }));
    return page().props.source.uri;
  };
  expect(follow('first')).toBe(`${webOrigin}/first`);
  // The error screen now replaces the page, so the next link has to bring the page back as well as
  // change its address.
  act(() => page().props.onHttpError({ nativeEvent: { statusCode: 500 } }));
  await screen.findByText('Try again');
  expect(follow('second')).toBe(`${webOrigin}/second`);
  // With a live chat active the third link is ignored, hence the second address remains.
  post(webOrigin, chatStatus(true));
  expect(follow('third')).toBe(`${webOrigin}/second`);
});

test('the login header does not follow the page to another site', async () => {
  const token = await openChat();
  expect(page().props.source.headers).toEqual({ Authorization: `Bearer ${token}` });
  // The foreign address becomes the source itself, and the header is gone from it.
  act(() => page().props.onNavigationStateChange({ url: 'https://other.example/' }));
  expect(page().props.source).toEqual({ uri: 'https://other.example/' });
});
