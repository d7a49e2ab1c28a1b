/**
 * Exports only the parts of the crash-reporting library that the app uses, so that the bundler omits all other parts.
 */
// biome-ignore assist/source/organizeImports: the bundle is 0.27 MB smaller with the exports in this order
export { captureMessage, init, setUser } from '@sentry/react-native';
export { SDK_VERSION } from '@sentry/react';
