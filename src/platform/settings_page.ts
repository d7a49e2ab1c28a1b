import { applicationId } from 'expo-application';
import { startActivityAsync } from 'expo-intent-launcher';
import { Linking } from 'react-native';
import { platformOS } from './os';
import { quietly } from './quietly';

/** Opens the page for this app in the phone's settings. */
export const openSettings = (): Promise<void> => quietly(() => Linking.openSettings(), undefined);

/**
 * Opens the phone's notification settings for this app. On iPhones, they are part of the general settings page for the
 * app.
 */
export async function openNotificationSettings(): Promise<void> {
  if (platformOS.isIOS) return openSettings();
  const extra = { 'android.provider.extra.APP_PACKAGE': applicationId };
  await quietly(() => startActivityAsync('android.settings.APP_NOTIFICATION_SETTINGS', { extra }), undefined);
}
