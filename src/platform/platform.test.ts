import { Linking } from 'react-native';
import { openAddress } from './openAddress';
import { clearCredentials, readCredentials, writeCredentials } from './secureStore';

test('the login is kept until it is cleared', async () => {
  expect(await readCredentials()).toBeNull();
  await writeCredentials('42', 'token');
  expect(await readCredentials()).toEqual({ username: '42', password: 'token' });
  await clearCredentials();
  expect(await readCredentials()).toBeNull();
});

test('only addresses that can do no harm are opened', async () => {
  jest.spyOn(console, 'info').mockImplementation();
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const harmless = [
    'https://quelto.example/a',
    'HTTP://quelto.example',
    'tel:+911234',
    'mailto:a@b.in',
    'geo:1,2',
  ];
  const harmful = [
    'javascript:alert(1)',
    ' javascript:alert(1)',
    'intent://x',
    'file:///etc',
    'data:text/html,x',
    '',
  ];

  expect(await Promise.all(harmless.map(openAddress))).not.toContain(false);
  expect(await Promise.all(harmful.map(openAddress))).not.toContain(true);
  expect(open.mock.calls.flat()).toEqual(harmless);

  open.mockRejectedValue(new Error('no app for it'));
  expect(await openAddress('geo:1,2')).toBe(false);
});
