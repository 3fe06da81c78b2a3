// Adds the Google Maps key to app.json. Without a key the app shows the services' own map.
const key = process.env.EXPO_PUBLIC_GOOGLE_MAPS_KEY;

module.exports = ({ config }) =>
  key
    ? { ...config, plugins: [...config.plugins, ['react-native-maps', { androidGoogleMapsApiKey: key }]] }
    : config;
