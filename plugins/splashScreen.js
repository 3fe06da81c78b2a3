const { withMainActivity } = require('expo/config-plugins');
const addCode = require('./addCode');

// Without a listener of its own, the app leaves the fade-out to Android.
const newSrc =
  '    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.S) splashScreen.clearOnExitAnimationListener()';

/**
 * On Android 12 and 13, a shopper who leaves the app during the start would find the splash screen above it for good. With
 * Expo 58, the app would crash now and then instead, so this plugin stays.
 * Comes before `expo-splash-screen` in app.json, because the last plugin runs first.
 */
module.exports = (config) =>
  addCode(config, withMainActivity, { tag: 'fade-out', anchor: /@generated end expo-splashscreen/, newSrc });
