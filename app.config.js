// Adds to app.json what depends on the environment.
const { EXPO_PUBLIC_GOOGLE_MAPS_KEY: mapsKey, EXPO_PUBLIC_WEB_DOMAINS: webDomains } = process.env;

/** Lets links of the retailer's web domains open the app; src/net/settings.ts reads the same variable. */
const withDomains = (config, domains) => ({
  ...config,
  scheme: [config.scheme[0], ...domains],
  android: {
    ...config.android,
    intentFilters: config.android.intentFilters.map((filter) => ({
      ...filter,
      data: domains.map((domain) => ({ scheme: 'https', host: `www.${domain}` })),
    })),
  },
});

/** Without a key the app shows the services' own map. */
const withMaps = (config, androidGoogleMapsApiKey) => ({
  ...config,
  plugins: [...config.plugins, ['react-native-maps', { androidGoogleMapsApiKey }]],
});

module.exports = ({ config }) => {
  const domains = webDomains?.match(/[^\s,]+/g);
  const linked = domains ? withDomains(config, domains) : config;
  return mapsKey ? withMaps(linked, mapsKey) : linked;
};
