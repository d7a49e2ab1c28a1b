const { spawnSync } = require('node:child_process');
const { getConfig } = require('expo/config');
const { getSentryExpoConfig } = require('@sentry/react-native/metro');

// `app.config.ts` collects the build settings. Expo inserts only variables with this prefix into the code.
const { extra } = getConfig(__dirname, { skipSDKVersionRequirement: true }).exp;
for (const [name, value] of Object.entries(extra)) process.env[`EXPO_PUBLIC_${name}`] = value ?? '';

// Customer builds must not contain placeholders. Test bundles use an exchange that doesn't exist.
const isRelease = process.env.NODE_ENV === 'production' && extra.APP_ENV !== 'stage';
if (isRelease && extra.API_URL !== 'http://exchange.invalid/') {
  const check = [require.resolve('tsx/cli'), 'scripts/placeholders.ts'];
  const { status } = spawnSync(process.execPath, check, { cwd: __dirname, stdio: 'inherit' });
  if (status !== 0) process.exit(1);
}

// Remove unused code from production bundles. Set TREE_SHAKING=off if a library can't handle it.
if (process.env.TREE_SHAKING !== 'off') {
  process.env.EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH ??= '1';
  process.env.EXPO_UNSTABLE_TREE_SHAKING ??= '1';
}

// Expo's configuration with ids that link crash reports to source maps. Screen recording is off.
const config = getSentryExpoConfig(__dirname, { includeWebReplay: false });
config.cacheVersion = JSON.stringify(extra); // otherwise a changed setting would take effect only in changed files

// Evaluate each module when it is first used. The first screen needs little more than half of them.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// With tree shaking, Expo evaluates every module that leads to a library with side effects immediately, which is most
// of the app. This removes that exception.
const worker = require('@expo/metro-config/build/transform-worker/metro-transform-worker');
const { applyImportSupport } = worker;
worker.applyImportSupport = (ast, how) =>
  applyImportSupport(ast, { ...how, options: { ...how.options, nonInlinedRequires: [] } });

const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  // The gesture library loads Reanimated with `require`, which would keep all of it in the bundle.
  const isAskedLate =
    name === 'react-native-reanimated' && context.originModulePath.includes('reanimatedWrapper');
  const asked = isAskedLate ? require.resolve('./src/platform/gesture_animations.ts') : name;
  return resolveRequest(context, asked, platform);
};
module.exports = config;
