import { testBackend } from '../../../backend/testing';

const backend = testBackend();

/** Simulates a restart: modules are reset, storage is kept. */
async function startApp(): Promise<typeof import('.')> {
  const kept = await require('@react-native-async-storage/async-storage').getItem('remoteConfig');
  jest.resetModules();
  if (kept) await require('@react-native-async-storage/async-storage').setItem('remoteConfig', kept);
  return require('.');
}

test('defaults apply until remote values arrive', async () => {
  const { getRemoteConfigData, getMultipleRemoteConfigData } = await startApp();
  expect(['AddedToBagSuccessVariant', 'Snapmint', 'PLPBanners'].map(getRemoteConfigData)).toEqual([
    'modal',
    25,
    undefined,
  ]);
  const values = getMultipleRemoteConfigData(
    ['TopSearches', 'SearchProductTypes', 'GiftWrapData', 'PLPBanners', 'AddedToBagSuccessVariant'],
    ['AddedToBagSuccessVariant'],
  );
  expect(values.TopSearches).toHaveLength(11);
  expect(Object.keys(values.SearchProductTypes)).toHaveLength(68);
  expect(values).toMatchObject({
    SearchProductTypes: { hoddie: 'Hoodies' },
    GiftWrapData: { eligible: false, data: { price: 15 } },
    PLPBanners: {},
    AddedToBagSuccessVariant: 'modal',
  });
});

test('remote values of the right type apply at once and after a restart', async () => {
  const respondWith = (body: Record<string, string>) => backend.fail('/remote-config', { body });
  const stop = respondWith({
    AddedToBagSuccessVariant: 'both',
    X_Membership_End_Months: '0',
    TopSearches: '["linen"]',
    SearchRedirection: '["a list"]',
    productTypes: '{"shirts":',
    Snapmint: 'a lot',
    similarProducts: '',
  });
  const first = await startApp();
  await first.fetchRemoteConfig();
  // Values are refetched only after 30 minutes.
  stop();
  respondWith({ AddedToBagSuccessVariant: 'animation' });
  const second = await startApp();
  await second.fetchRemoteConfig();

  for (const { getRemoteConfigData, getMultipleRemoteConfigData, defaultRemoteConfigData } of [
    first,
    second,
  ]) {
    expect(getRemoteConfigData('AddedToBagSuccessVariant')).toBe('both');
    expect(getRemoteConfigData('X_Membership_End_Months')).toBe('0');
    expect(getMultipleRemoteConfigData(['TopSearches'])).toEqual({ TopSearches: ['linen'] });
    for (const key of ['SearchRedirection', 'productTypes', 'Snapmint', 'similarProducts'] as const) {
      expect(getRemoteConfigData(key)).toBe(defaultRemoteConfigData[key]);
    }
  }
});

test.each([
  null,
  { at: 1, values: null },
  { at: 1, values: { TopSearches: '[{"name":"linen"}]' } },
  { at: 1, values: { TopSearches: ['linen'] } },
])('the built-in values apply over the stored record %j', async (record) => {
  await require('@react-native-async-storage/async-storage').setItem('remoteConfig', JSON.stringify(record));
  backend.fail('/remote-config', 500);
  const { fetchRemoteConfig, getMultipleRemoteConfigData, defaultRemoteConfigData } = await startApp();
  await fetchRemoteConfig();
  const { TopSearches } = getMultipleRemoteConfigData(['TopSearches']);
  expect(TopSearches).toEqual(JSON.parse(defaultRemoteConfigData.TopSearches));
});
