const { spawnSync } = require('node:child_process');
const { getConfig } = require('expo/config');
const { getSentryExpoConfig } = require('@sentry/react-native/metro');

// `app.config.ts` gathers the build settings; the bundler puts values into code only under this prefix.
const { extra } = getConfig(__dirname, { skipSDKVersionRequirement: true }).exp;
for (const [name, value] of Object.entries(extra)) process.env[`EXPO_PUBLIC_${name}`] = value ?? '';

// What customers get holds no placeholder. The tests' own bundles name an exchange that can't exist.
const isRelease = process.env.NODE_ENV === 'production' && extra.APP_ENV !== 'stage';
if (isRelease && extra.API_URL !== 'http://exchange.invalid/') {
  const check = [require.resolve('tsx/cli'), 'scripts/placeholders.ts'];
  const { status } = spawnSync(process.execPath, check, { cwd: __dirname, stdio: 'inherit' });
  if (status !== 0) process.exit(1);
}

// Production bundles leave out what nothing uses; TREE_SHAKING=off brings it back, should a library not bear that.
if (process.env.TREE_SHAKING !== 'off') {
  process.env.EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH ??= '1';
  process.env.EXPO_UNSTABLE_TREE_SHAKING ??= '1';
}

// Expo's own settings, plus the ids that tie crash reports to source maps. Nothing records the screen.
const config = getSentryExpoConfig(__dirname, { includeWebReplay: false });
config.cacheVersion = JSON.stringify(extra); // or a changed setting would wait for a changed file

// A module runs when something of it is first used: the first screen needs little more than half of them.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// When Expo shakes a bundle, it makes an exception of all that leads to a library with side effects: most of the app.
const worker = require('@expo/metro-config/build/transform-worker/metro-transform-worker');
const { applyImportSupport } = worker;
worker.applyImportSupport = (ast, how) =>
  applyImportSupport(ast, { ...how, options: { ...how.options, nonInlinedRequires: [] } });

const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  // The gesture library asks for Reanimated while it runs, which would keep all of that in the bundle.
  const isAskedLate =
    name === 'react-native-reanimated' && context.originModulePath.includes('reanimatedWrapper');
  const asked = isAskedLate ? require.resolve('./src/platform/gesture_animations.ts') : name;
  return resolveRequest(context, asked, platform);
};
module.exports = config;
