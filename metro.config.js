const { spawnSync } = require('node:child_process');
const { getConfig } = require('expo/config');
const { getSentryExpoConfig } = require('@sentry/react-native/metro');

/**
 * Passes the build settings from `app.config.ts` to the app's code. Expo inserts only variables with the prefix
 * "EXPO_PUBLIC_".
 */
const { extra } = getConfig(__dirname, { skipSDKVersionRequirement: true }).exp;
for (const [name, value] of Object.entries(extra)) process.env[`EXPO_PUBLIC_${name}`] = value ?? '';

/** True until a build for customers has been checked. Builds for tests are recognised by their `API_URL`. */
let needsCheck = extra.APP_ENV !== 'stage' && extra.API_URL !== 'http://exchange.invalid/';

/** Stops the build if it isn't ready for customers. */
function checkRelease() {
  needsCheck = false;
  const check = [require.resolve('tsx/cli'), 'scripts/release_check.ts'];
  const { status } = spawnSync(process.execPath, check, { cwd: __dirname, stdio: 'inherit' });
  if (status !== 0) process.exit(1);
}

/**
 * Expo's configuration, extended with ids that connect crash reports with source maps. `includeWebReplay: false` leaves
 * the crash reporter's screen recorder out of the bundles.
 */
const config = getSentryExpoConfig(__dirname, { includeWebReplay: false });
config.cacheVersion = JSON.stringify(extra); // Recompiles all modules after a build setting has changed.

/** Metro calls this function before it creates a bundle. `dev` is false for production bundles. */
config.transformer.getTransformOptions = async (_entryPoints, { dev }) => {
  if (needsCheck && !dev) checkRelease();
  // Runs each module only when it is first used. The first screen needs little more than half of all modules.
  return { transform: { experimentalImportSupport: true, inlineRequires: true } };
};

module.exports = config;
