module.exports = (api) => {
  api.cache(true);
  return { presets: ['babel-preset-expo'], plugins: ['./scripts/inline-brand-marks.js'] };
};
