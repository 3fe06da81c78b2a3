import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { printToFileAsync } from 'expo-print';
import { shareAsync } from 'expo-sharing';
import { Alert, BackHandler } from 'react-native';
import { openApp } from '#/app/flowTesting';
import { signedInStore } from '#/app/testing';
import { getRouteName, navigate } from '#/core/navigation';
import { webOrigin } from '#/net/settings';
import { testBackend } from '../../../../backend/testing';
import { accountPageUrl } from '../accountPageUrl';

jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    PostOrderWebView: () => require('./PostOrderWebView').PostOrderWebView,
    StoreOrderWebView: () => require('./StoreOrderWebView').StoreOrderWebView,
  }),
);
jest.mock('expo-print', () => ({
  printToFileAsync: jest.fn(async () => ({ uri: 'file:///cache/print.pdf', numberOfPages: 1 })),
}));
jest.mock('expo-sharing', () => ({ shareAsync: jest.fn(async () => {}) }));
jest.mock('expo-file-system', () => ({
  Paths: { document: 'file:///documents' },
  File: class {
    uri: string;
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
    }
    async move() {}
    async text() {
      return '<</Type /Page\n>> <</Type /Page\n>> <</Type /Pages\n/Count 2>>';
    }
  },
}));

const backend = testBackend();
const page = () => screen.getByLabelText(/Your account|Store invoice/, { includeHiddenElements: true });
const post = (message: object, url = webOrigin) =>
  act(() => page().props.onMessage({ nativeEvent: { url, data: JSON.stringify(message) } }));
const lastAlert = () => jest.mocked(Alert.alert).mock.lastCall ?? [''];
const download = { type: 'DOWNLOAD_INVOICE', htmlContent: '<p>Bill</p>', billNo: '../../IND 7_1' };

beforeEach(() => {
  jest.spyOn(Alert, 'alert').mockImplementation();
});

async function open(go: () => void) {
  const { store, token } = signedInStore(backend, '9811700003');
  await openApp(store);
  act(go);
  await waitFor(page);
  return token;
}
const openOrders = () => open(() => navigate('PostOrderWebView', { item: 'orders' }));

test.each([
  [{ item: 'refunds', fromProfile: true }, 'account/refunds?fromWebView=true&fromProfile=true'],
  [{ item: 'chatbot' }, 'contact-us?fromWebView=true'],
  [{ item: 'order-details', orderId: '1', lineItemId: '../2' }, 'account/orders/1/..%2F2?fromWebView=true'],
  [{ item: 'order-details', orderId: '1' }, 'account/orders?fromWebView=true'],
  [{ item: 'constructor' }, 'account/orders?fromWebView=true'],
])('%j opens %s', (params, path) => expect(accountPageUrl(params)).toBe(`${webOrigin}/${path}`));

test("only the shop's own page gets its invoice saved, once and under a safe name", async () => {
  await openOrders();
  post(download, 'https://other.example');
  expect(printToFileAsync).not.toHaveBeenCalled();

  post(download);
  post(download);
  await waitFor(() => expect(lastAlert()[0]).toBe('Download Complete'));
  expect(printToFileAsync).toHaveBeenCalledTimes(1);
  expect(lastAlert()[1]).toMatch(/File: invoice-IND7_1-\d+\.pdf\nPages: 2$/);
  lastAlert()[2]?.[0].onPress?.();
  expect(jest.mocked(shareAsync).mock.lastCall?.[0]).toMatch(
    /^file:\/\/\/documents\/invoice-IND7_1-\d+\.pdf$/,
  );
});

test('a download that fails says so, and the next one runs', async () => {
  await open(() => navigate('StoreOrderWebView', { billNo: 'A&1' }));
  expect(page().props.source.uri).toBe(`${webOrigin}/invoice/web-view?bill_no=A%261&display=true`);
  jest.mocked(printToFileAsync).mockRejectedValueOnce(new Error('Disk full'));
  for (const [message, alert] of [
    [{ ...download, htmlContent: '' }, /^Unable to get invoice content/],
    [download, /^Failed to generate PDF: Disk full$/],
    [download, /File: invoice-A1-/],
  ] as const) {
    post(message);
    await waitFor(() => expect(lastAlert()[1]).toMatch(alert));
  }
});

test('a burst of requests to leave goes back one screen', async () => {
  await open(() => {
    navigate('Settings');
    navigate('PostOrderWebView', { item: 'orders' });
  });
  post({ action: 'goBackToApp' });
  post({ action: 'goBackToApp' });
  await waitFor(() => expect(getRouteName()).not.toBe('PostOrderWebView'));
  expect(getRouteName()).toBe('Settings');
});

test('a failed page is retried where it failed, with the login only for the shop', async () => {
  const token = await openOrders();
  function failAt(url: string) {
    act(() => page().props.onNavigationStateChange({ url }));
    act(() => page().props.onHttpError({ nativeEvent: { statusCode: 500 } }));
    fireEvent.press(screen.getByText('Try again'));
    return page().props.source;
  }
  expect(failAt(`${webOrigin}/account/refunds`)).toMatchObject({
    uri: `${webOrigin}/account/refunds`,
    headers: { Authorization: `Bearer ${token}`, 'X-From-App': 'true' },
  });
  expect(failAt('https://other.example/')).toEqual({ uri: 'https://other.example/' });
});

test('the back key goes to a page that asked for it, once', async () => {
  const subscribe = jest.spyOn(BackHandler, 'addEventListener');
  await openOrders();
  const pressBack = () =>
    act(() => void subscribe.mock.calls.findLast(([, listener]) => listener({} as never)));
  post({ action: 'handleBackKey' });
  pressBack();
  expect(getRouteName()).toBe('PostOrderWebView');
  pressBack();
  expect(getRouteName()).toBe('home');
});

test('a store invoice that fails to load says so and can be retried; a blank page returns to it', async () => {
  await open(() => navigate('StoreOrderWebView', { billNo: 'A1' }));
  act(() => page().props.onHttpError({ nativeEvent: { statusCode: 502 } }));
  expect(lastAlert().slice(0, 2)).toEqual(['Server Error', expect.stringContaining('error 502.')]);

  const failed = page();
  act(() => failed.props.onError({ nativeEvent: { description: 'net::ERR_FAILED' } }));
  act(() => failed.props.onRenderProcessGone());
  expect(lastAlert()[1]).toMatch(/Bill number "A1" exists\n\nError: net::ERR_FAILED/);
  expect(Alert.alert).toHaveBeenCalledTimes(2);
  act(() => lastAlert()[2]?.[0].onPress?.());
  const retried = page();
  expect(retried === failed).toBe(false);

  act(() => retried.props.onNavigationStateChange({ url: 'about:blank' }));
  await waitFor(() => expect(page() === retried).toBe(false));
  expect(page().props.source.uri).toContain('bill_no=A1');

  act(() => page().props.onRenderProcessGone());
  act(() => navigate('Settings'));
  act(() => lastAlert()[2]?.[1].onPress?.());
  expect(getRouteName()).toBe('Settings');
});
