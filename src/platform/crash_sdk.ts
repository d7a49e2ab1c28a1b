/** What the app uses of the crash reporter; the rest stays out of the bundle. */
// biome-ignore assist/source/organizeImports: the bundler goes upwards, and drops 0.27 MB more when it comes to the second library first
export { captureMessage, init, setUser } from '@sentry/react-native';
export { SDK_VERSION } from '@sentry/react';
