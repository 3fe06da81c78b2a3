module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    plugins: ['./scripts/inline-brand-marks.js'],
    overrides: [
      {
        // What the kit's indexes name is loaded when it is first used, not when an index is imported.
        test: (file = '') => /[\\/]src[\\/]ui[\\/](\w+[\\/])?index\.ts$/.test(file),
        plugins: [['@babel/plugin-transform-modules-commonjs', { lazy: () => true }]],
      },
    ],
  };
};
