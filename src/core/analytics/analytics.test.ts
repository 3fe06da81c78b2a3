import { cleverTap } from '#/platform/analyticsCleverTap';
import { facebookAppEvents } from '#/platform/analyticsFacebook';
import { firebaseAnalytics } from '#/platform/analyticsFirebase';
import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { loggedLines } from '#/platform/crashLog';
import { startTestBackend } from '../../../backend/testing';
import {
  addClevertapEvent,
  addFirebaseEvent,
  addFirebaseScreen,
  eventName,
  logFacebookEvent,
  logFacebookPurchase,
  type PurchaseConversion,
  recordLog,
  trackPurchaseEvent,
} from '.';

beforeEach(forgetEvents);
afterEach(() => jest.restoreAllMocks());

test('each analytics provider receives its events', async () => {
  await addFirebaseEvent(eventName.View_Cart);
  await addFirebaseScreen('Home');
  addClevertapEvent(eventName.notify_me, { size: 'M' });
  logFacebookPurchase(1499, 'INR', { event_id: '7' });

  expect(recordedEvents()).toEqual([
    { receiver: 'firebase', name: 'view_cart', params: {} },
    { receiver: 'firebase', name: 'screen_view', params: { screen_name: 'Home', screen_class: 'Home' } },
    { receiver: 'clevertap', name: 'notify_me_requests', params: { size: 'M' } },
    { receiver: 'facebook', name: 'purchase', params: { event_id: '7', amount: 1499, currency: 'INR' } },
  ]);
});

test('a failed event is logged and does not throw', async () => {
  const log = jest.spyOn(console, 'info').mockImplementation();
  const broken = () => {
    throw new Error('no account');
  };
  jest.spyOn(firebaseAnalytics, 'logEvent').mockImplementation(broken);
  jest.spyOn(facebookAppEvents, 'logEvent').mockImplementation(broken);
  jest.spyOn(cleverTap, 'recordEvent').mockImplementation(broken);

  await addFirebaseEvent('view_cart');
  addClevertapEvent('view_cart');
  logFacebookEvent('login');
  logFacebookEvent('');

  expect(log.mock.calls.flat()).toEqual([
    'Failed to log view_cart event ==> no account',
    'CleverTap call failed ==> no account',
    'Failed to log Facebook event ==> no account',
    'Failed to log Facebook event ==> Event name is required',
  ]);
  expect(recordedEvents()).toEqual([]);
});

test.each([
  ['a text', 'clicked', 'PDP==> clicked'],
  ['an error', new Error('no network'), 'PDP==> no network'],
  ["a service's answer", { message: 'Sold out', token: 'secret' }, 'PDP==> Sold out'],
  ["a service's error field", { error: 'Bad pincode' }, 'PDP==> Bad pincode'],
  ['no answer', undefined, 'PDP==> '],
])('a crash-log line of %s', (_, message, line) => {
  recordLog('PDP', message);
  expect(loggedLines().at(-1)).toBe(line);
});

test('a failed purchase report does not throw', async () => {
  const log = jest.spyOn(console, 'info').mockImplementation();
  const backend = await startTestBackend();
  const purchase = { eventId: '7', value: 1499 } as PurchaseConversion;
  const { token } = backend.world.signIn('9876543210');

  await trackPurchaseEvent(purchase, token);
  expect(backend.world.conversions).toEqual([purchase]);

  backend.fail('/v1/marketing/capi', 500);
  await trackPurchaseEvent(purchase, token);
  expect(log.mock.calls).toEqual([['Failed to track purchase event ==> POST /admin/v1/marketing/capi 500']]);
  await backend.close();
});
