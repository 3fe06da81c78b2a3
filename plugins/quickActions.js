const { mkdirSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const {
  AndroidConfig,
  withAndroidManifest,
  withDangerousMod,
  withStringsXml,
} = require('expo/config-plugins');

/** What a long press on the app's icon offers, in this order. `src/platform/phone.ts` handles the selection. */
const quickActions = {
  item_search: 'Search',
  store_locator: 'Find a store',
  talk_to_us: 'Talk to us',
  dont_uninstall: "Don't uninstall",
};
const types = Object.keys(quickActions);
const labelOf = (type) => `quick_action_${type}`;

const shortcut = (type, appId) => `  <shortcut
    android:shortcutId="${type}"
    android:shortcutShortLabel="@string/${labelOf(type)}">
    <intent
      android:action="android.intent.action.VIEW"
      android:targetPackage="${appId}"
      android:targetClass="${appId}.MainActivity"
      android:data="quelto://quick-action/${type}" />
  </shortcut>`;

const withLabels = (config) =>
  withStringsXml(config, (strings) => {
    const items = types.map((type) => ({ $: { name: labelOf(type) }, _: quickActions[type] }));
    strings.modResults = AndroidConfig.Strings.setStringItem(items, strings.modResults);
    return strings;
  });

const withShortcuts = (config) =>
  withDangerousMod(config, [
    'android',
    ({ modRequest, android, ...rest }) => {
      const folder = join(modRequest.platformProjectRoot, 'app/src/main/res/xml');
      const shortcuts = types.map((type) => shortcut(type, android.package)).join('\n');
      mkdirSync(folder, { recursive: true });
      writeFileSync(
        join(folder, 'shortcuts.xml'),
        `<shortcuts xmlns:android="http://schemas.android.com/apk/res/android">\n${shortcuts}\n</shortcuts>\n`,
      );
      return { modRequest, android, ...rest };
    },
  ]);

const withReference = (config) =>
  withAndroidManifest(config, (manifest) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(manifest.modResults);
    const name = 'android.app.shortcuts';
    activity['meta-data'] = [
      ...(activity['meta-data'] ?? []).filter((each) => each.$['android:name'] !== name),
      { $: { 'android:name': name, 'android:resource': '@xml/shortcuts' } },
    ];
    return manifest;
  });

module.exports = (config) => withReference(withShortcuts(withLabels(config)));
