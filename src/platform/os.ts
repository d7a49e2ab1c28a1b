import { Platform } from 'react-native';

/**
 * The operating system of the phone. Use this object instead of React Native's `Platform`, because browsers can
 * simulate both iOS and Android.
 */
export const platformOS = {
  isIOS: Platform.OS === 'ios',
  isAndroid: Platform.OS === 'android',
  version: Platform.Version,
};
