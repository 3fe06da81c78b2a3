const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;
const name = 'MeasuredText';

/**
 * React Native measures a text by the widths of its letters. From Android 15 on, text views break lines by the letters'
 * outlines instead, and an "f" reaches beyond its width: "40% off" would lose its last word. React Native 0.88 does the same
 * as this plugin, which can go then.
 */
module.exports = (config) =>
  withAndroidStyles(config, (styles) => {
    const items = [
      { parent: getAppThemeGroup(), name: 'android:textViewStyle', value: `@style/${name}` },
      {
        parent: { name, parent: 'Widget.AppCompat.TextView' },
        name: 'android:useBoundsForWidth',
        value: 'false',
        targetApi: '35',
      },
    ];
    for (const item of items)
      styles.modResults = assignStylesValue(styles.modResults, { add: true, ...item });
    return styles;
  });
