// What a phone runs on a second thread is shipped to it as text too. A browser has no use for that.
const workletsInBrowser = [
  'react-native-worklets/plugin',
  { omitNativeOnlyData: true, substituteWebPlatformChecks: true },
];

module.exports = (api) => {
  const isBrowser = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { web: { worklets: false } }]],
    plugins: ['./scripts/inline-brand-marks.js', ...(isBrowser ? [workletsInBrowser] : [])],
    overrides: [
      {
        // A component is loaded when it is first used, not when its index is imported.
        test: (file = '') => /[\\/]src[\\/](ui[\\/](\w+[\\/])?index|indexes[\\/]components)\.ts$/.test(file),
        plugins: [['@babel/plugin-transform-modules-commonjs', { lazy: () => true }]],
      },
    ],
  };
};
