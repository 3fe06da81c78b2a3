const { withMainApplication } = require('expo/config-plugins');
const addCode = require('./addCode');

const newSrc = `    com.facebook.react.internal.featureflags.ReactNativeFeatureFlags.dangerouslyForceOverride(
      object : com.facebook.react.internal.featureflags.ReactNativeNewArchitectureFeatureFlagsDefaults() {
        override fun fixFindShadowNodeByTagRaceCondition() = true
      }
    )`;

/**
 * A tap on a text field in a scroll view can crash the app, because React Native 0.86 reads views that are being replaced.
 * It has the remedy, switched off. From 0.87 on, that is always on and its switch is gone, so this plugin has to go, too.
 */
module.exports = (config) =>
  addCode(config, withMainApplication, { tag: 'focus-search', anchor: /loadReactNative\(this\)/, newSrc });
