// Worklets are also bundled as source strings for the native UI thread; the web build does not need them.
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
