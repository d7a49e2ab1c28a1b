/*
 * Describes the phone and the installed app. The fields are read once, when the module loads,
 * while `getId` asks the system on each call. Missing values become an empty string, or "Unknown"
 * for the type.
 */
import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { platformOS } from './os';

export type DeviceType = 'Handset' | 'Tablet' | 'Tv' | 'Desktop' | 'Unknown';

/**
 * The `Record` type makes the compiler reject this table if it lacks one of Expo's device types.
 */
const TYPES: Record<Device.DeviceType, DeviceType> = {
  [Device.DeviceType.UNKNOWN]: 'Unknown',
  [Device.DeviceType.PHONE]: 'Handset',
  [Device.DeviceType.TABLET]: 'Tablet',
  [Device.DeviceType.DESKTOP]: 'Desktop',
  [Device.DeviceType.TV]: 'Tv',
};

export const device = {
  type: TYPES[Device.deviceType ?? Device.DeviceType.UNKNOWN],
  name: Device.deviceName ?? Device.modelName ?? '',
  os: platformOS.isIOS ? 'ios' : 'android',
  osVersion: String(platformOS.version ?? ''),
  appId: Application.applicationId ?? '',
  appVersion: Application.nativeApplicationVersion ?? '',

  /** Returns an id of this phone that stays the same when the app restarts. */
  getId: async (): Promise<string> =>
    platformOS.isIOS ? ((await Application.getIosIdForVendorAsync()) ?? '') : Application.getAndroidId(),
};
