/** @jest-environment jsdom */
import { TextEncoder } from 'node:util';

// jsdom lacks TextEncoder, which URL parsing needs.
globalThis.TextEncoder ??= TextEncoder as typeof globalThis.TextEncoder;
window.history.replaceState(null, '', '/?link=quelto%3A%2F%2Fapp%2Forders%3Fa%3D1&quick_action=item_search');
const { launchLink, launchQuickAction, onLink, onQuickAction } =
  require('./phone.web') as typeof import('./phone.web');
window.history.replaceState(null, '', '/?1');

const page = { postMessage: () => {} } as unknown as Window;
const say = (data: unknown, from: { source?: Window; origin?: string } = {}) =>
  window.dispatchEvent(
    new MessageEvent('message', { data, source: page, origin: window.location.origin, ...from }),
  );

beforeEach(() => Object.defineProperty(window, 'parent', { value: page, configurable: true }));

test('keeps the launch link and quick action after the URL changes', () => {
  expect(launchLink()).toBe('quelto://app/orders?a=1');
  expect(launchQuickAction()).toBe('item_search');
});

test('accepts links and quick actions only from its own phone page', () => {
  const received: string[] = [];
  const stop = [onLink((link) => received.push(link)), onQuickAction((action) => received.push(action))];

  say({ link: 'quelto://app/orders' });
  say({ quickAction: 'item_search' });
  expect(received).toEqual(['quelto://app/orders', 'item_search']);

  say({ link: 'from elsewhere' }, { origin: 'https://elsewhere.example' });
  say({ link: 'from another window' }, { source: window });
  say({ link: 5 });
  say(null);
  for (const end of stop) end();
  say({ link: 'too late' });
  expect(received).toHaveLength(2);
});

test('ignores messages when it is not in an iframe', () => {
  Object.defineProperty(window, 'parent', { value: window, configurable: true });
  const listener = jest.fn();
  onLink(listener);
  say({ link: 'quelto://app/orders' }, { source: window });
  expect(listener).not.toHaveBeenCalled();
});
