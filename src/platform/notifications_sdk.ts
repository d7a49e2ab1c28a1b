/** Exports only the parts of the notifications library that the app uses, so that the bundler omits all other parts. */
export {
  AndroidImportance,
  getPermissionsAsync,
  IosAuthorizationStatus,
  requestPermissionsAsync,
  setNotificationChannelAsync,
} from 'expo-notifications';
