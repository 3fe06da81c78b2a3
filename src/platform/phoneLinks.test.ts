import { Linking } from 'react-native';
import { launchLink, launchQuickAction, onLink, onQuickAction } from './phone';

test.each([
  ['quelto://app/cart', 'quelto://app/cart', null],
  ['quelto://quick-action/item_search', null, 'item_search'],
  [null, null, null],
])('%s launches the app as a link or a quick action', async (url, link, quickAction) => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(url);
  expect([await launchLink(), await launchQuickAction()]).toEqual([link, quickAction]);
});

test('links and quick actions reach their own listeners until unsubscribed', () => {
  const listeners = new Set<(event: { url: string }) => void>();
  jest.spyOn(Linking, 'addEventListener').mockImplementation(((_: string, listener: () => void) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  }) as never);
  const received: string[] = [];
  const stop = [
    onLink((link) => received.push(`link ${link}`)),
    onQuickAction((type) => received.push(`action ${type}`)),
  ];
  const open = (url: string) => listeners.forEach((listener) => void listener({ url }));
  open('quelto://app/cart');
  open('quelto://quick-action/talk_to_us');
  for (const end of stop) end();
  open('quelto://app/cart');
  expect(received).toEqual(['link quelto://app/cart', 'action talk_to_us']);
});
