/*
 * Supplies fixed values in browsers, except for the system's name and version, which come from
 * `platformOS`.
 */
import { platformOS } from './os';

export type DeviceType = 'Handset' | 'Tablet' | 'Tv' | 'Desktop' | 'Unknown';

export const device = {
  type: 'Handset' as DeviceType,
  name: 'Browser',
  os: platformOS.isIOS ? 'ios' : 'android',
  osVersion: String(platformOS.version),
  appId: 'app.qova',
  appVersion: '1.0.0',
  // The id is the same in every browser.
  getId: async (): Promise<string> => 'browser',
};
