const { getConfig } = require('expo/config');
const { getSentryExpoConfig } = require('@sentry/react-native/metro');

// `app.config.ts` gathers the build settings; the bundler puts values into code only under this prefix.
const { extra } = getConfig(__dirname, { skipSDKVersionRequirement: true }).exp;
for (const [name, value] of Object.entries(extra)) process.env[`EXPO_PUBLIC_${name}`] = value ?? '';

// Production bundles leave out what nothing uses; TREE_SHAKING=off brings it back, should a library not bear that.
if (process.env.TREE_SHAKING !== 'off') {
  process.env.EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH ??= '1';
  process.env.EXPO_UNSTABLE_TREE_SHAKING ??= '1';
}

// Expo's own settings, plus the ids that tie crash reports to source maps. Nothing records the screen.
const config = getSentryExpoConfig(__dirname, { includeWebReplay: false });
config.cacheVersion = JSON.stringify(extra); // or a changed setting would wait for a changed file

// In a browser a module runs when something of it is first used: the first screen needs little more than half of them.
// Phones get bytecode, which this would make half a megabyte larger.
config.transformer.getTransformOptions = async (_entries, { platform }) => ({
  transform: { experimentalImportSupport: true, inlineRequires: platform === 'web' },
});

const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  // The gesture library asks for Reanimated while it runs, which would keep all of that in the bundle.
  const isAskedLate =
    name === 'react-native-reanimated' && context.originModulePath.includes('reanimatedWrapper');
  const asked = isAskedLate ? require.resolve('./src/platform/gesture_animations.ts') : name;
  return resolveRequest(context, asked, platform);
};
module.exports = config;
