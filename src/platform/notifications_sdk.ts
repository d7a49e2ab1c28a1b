/** Exports only the parts of the notifications library that the app uses, so that the bundler drops the rest. */
export {
  AndroidImportance,
  getPermissionsAsync,
  IosAuthorizationStatus,
  requestPermissionsAsync,
  setNotificationChannelAsync,
} from 'expo-notifications';
