const { readFileSync } = require('node:fs');
const http = require('node:http');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// What Metro's cached output depends on without Metro's notice: the environment variables that it inlines, and our own
// Babel plugin.
config.cacheVersion = JSON.stringify([
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .sort(),
  readFileSync(require.resolve('./scripts/inline-brand-marks.js'), 'utf8'),
]);

// The services write their data here on every change; the bundler must not watch it.
config.resolver.blockList = [...config.resolver.blockList, /(^|[\\/])\.data([\\/]|$)/];

// A container sees all processors of its host, but may lack the memory for a worker on each of them.
config.maxWorkers = Math.min(config.maxWorkers, 8);

// A module runs when it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// While the app is developed, the services run on a port of their own. The phone page, the map and the web site's pages
// must still share the app's origin, since the app talks to no other; so must the routes and images that those
// pages request.
const sameOriginPaths =
  /^\/(phone|map|site|chatbot|help-center|open-issue|rate-your-experience|contact-us|account|invoice|payout|main|admin|media)(\/|\?|$)/;
const services = process.env.EXPO_PUBLIC_SERVICES_URL;
if (services) {
  config.server.enhanceMiddleware = (metro) => (request, response, next) => {
    if (!sameOriginPaths.test(request.url)) return metro(request, response, next);
    const { method, headers } = request;
    const forwarded = http.request(new URL(request.url, services), { method, headers }, (answer) => {
      response.writeHead(answer.statusCode, answer.headers);
      answer.pipe(response);
    });
    forwarded.on('error', next);
    request.pipe(forwarded);
  };
}

// Metro bundles everything that a package's index exports. These imports, by the package that makes them, are never
// used by the app, so they are empty on the web. To use one of them, take it off the list.
const unusedOnWeb = {
  // The DOM tree and its utilities; the markup renderer uses only the parser's callbacks.
  htmlparser2: /^dom(handler|utils|elementtype)$/,
  // The legacy Hammer.js implementation and the ready-made components.
  'react-native-gesture-handler':
    /\/web_hammer\/|^\.\/components\/(touchables|Swipeable|DrawerLayout|Pressable|GestureButtons|GestureComponents|Text)$/,
  // Entering and exiting presets other than the fades.
  'react-native-reanimated': /^\.\/(Bounce|Flip|Lightspeed|Pinwheel|Roll|Rotate|Slide|Stretch|Zoom)(\.js)?$/,
};
// Reanimated calls its version check, which brings all of `semver`, only in development.
const developmentOnly = 'react-native-reanimated/scripts/validate-worklets-version';
const isUnusedOnWeb = (name, { originModulePath, dev }) =>
  (name === developmentOnly && !dev) ||
  Object.entries(unusedOnWeb).some(
    ([owner, imports]) => originModulePath.includes(owner) && imports.test(name),
  );
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' && isUnusedOnWeb(name, context)
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

module.exports = config;
