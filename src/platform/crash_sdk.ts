/** What the app uses of the crash reporter; the rest stays out of the bundle. */
export { captureMessage, init, setUser } from '@sentry/react-native';
