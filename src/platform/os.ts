import { Platform } from 'react-native';

/** The operating system. The rest of the app reads it only from here, because browsers can simulate both systems. */
export const platformOS = {
  isIOS: Platform.OS === 'ios',
  isAndroid: Platform.OS === 'android',
  version: Platform.Version,
};
