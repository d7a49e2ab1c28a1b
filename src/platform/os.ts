import { Platform } from 'react-native';

/** The running platform. Nothing else asks for the operating system. */
export const platformOS = {
  isIOS: Platform.OS === 'ios',
  isAndroid: Platform.OS === 'android',
  version: Platform.Version,
};
