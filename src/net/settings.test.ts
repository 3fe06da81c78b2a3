import { expo } from '../../app.json';

/** The settings and the Android project of a build with these environment variables. */
function build(variables: Record<string, string>) {
  const { env } = process;
  process.env = { ...env, ...variables };
  try {
    let settings = {} as typeof import('./settings');
    let project = expo;
    jest.isolateModules(() => {
      settings = require('./settings');
      project = require('../../app.config')({ config: expo });
    });
    return { settings, project };
  } finally {
    process.env = env;
  }
}

test('an empty variable counts as none', () => {
  const names = ['SERVICES_URL', 'MAIN_API_URL', 'PLAY_STORE_URL', 'WEB_DOMAINS', 'EMI_MERCHANT_ID'];
  const { settings, project } = build(Object.fromEntries(names.map((name) => [`EXPO_PUBLIC_${name}`, ''])));
  expect(settings).toMatchObject({
    apiBaseUrl: 'http://10.0.2.2:8080/main',
    storePage: 'https://play.google.com/store/apps/details?id=app.quelto.shop',
    webDomains: ['quelto.example', 'quelto-it.example'],
    emiMerchant: { merchant_id: 1000 },
  });
  expect(project).toBe(expo);
});

test('a last slash does not double the slashes of URLs', () => {
  const { settings } = build({
    EXPO_PUBLIC_SERVICES_URL: 'https://api.shop.test/',
    EXPO_PUBLIC_MAIN_API_URL: 'https://main.shop.test/v1/',
  });
  expect(settings).toMatchObject({
    apiBaseUrl: 'https://main.shop.test/v1',
    adminApiBaseUrl: 'https://api.shop.test/admin',
    webOrigin: 'https://api.shop.test',
  });
});

test.each([
  ['shop.test, it.test', ['shop.test', 'it.test']],
  ['shop.test', ['shop.test']],
])('links of the web domains "%s" open the app, which knows them', (variable, domains) => {
  const { settings, project } = build({ EXPO_PUBLIC_WEB_DOMAINS: variable });
  const hosts = domains.map((domain) => `www.${domain}`);
  expect([...new Set(settings.webHosts)]).toEqual(hosts);
  expect(project.scheme).toEqual(['quelto', ...domains]);
  expect(project.android.intentFilters[0].data).toEqual(hosts.map((host) => ({ scheme: 'https', host })));
});
