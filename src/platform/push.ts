import { platformOS } from './os';
import { type Permission, readPermission } from './permission';
import { quietly } from './quietly';

// Both are large, and nothing needs them before the first screen stands.
const loadMessaging = () => import('@react-native-firebase/messaging');
const loadNotifications = () => import('./notifications_sdk');

/** The channel to which the push service sends what names no channel of its own. */
const CHANNEL = 'fcm_fallback_notification_channel';

/** The deletion of the old token. A new one that was requested earlier would be deleted, too. */
let deletion = Promise.resolve();

/** Push notifications. No call rejects: what cannot be had is "unavailable", null or nothing. */
export const push = {
  getPermission: (): Promise<Permission> =>
    quietly(async () => {
      const { getPermissionsAsync, IosAuthorizationStatus } = await loadNotifications();
      const answer = await getPermissionsAsync();
      const isQuiet = answer.ios?.status === IosAuthorizationStatus.PROVISIONAL;
      return isQuiet ? 'granted' : readPermission(answer);
    }, 'unavailable'),

  /** Shows the system's question where it may still be asked. */
  requestPermission: (): Promise<Permission> =>
    quietly(async () => {
      const { requestPermissionsAsync } = await loadNotifications();
      await requestPermissionsAsync({ ios: { allowAlert: true, allowBadge: true, allowSound: true } });
      return push.getPermission();
    }, 'unavailable'),

  /** Registers the phone and gives its token. */
  register: (): Promise<string | null> =>
    quietly(async () => {
      const { getMessaging, getToken, registerDeviceForRemoteMessages } = await loadMessaging();
      const messaging = getMessaging();
      await deletion;
      await registerDeviceForRemoteMessages(messaging);
      return getToken(messaging);
    }, null),

  /** Ends the registration; the old token is worth nothing afterwards. */
  unregister(): Promise<void> {
    deletion = quietly(async () => {
      const { deleteToken, getMessaging, unregisterDeviceForRemoteMessages } = await loadMessaging();
      const messaging = getMessaging();
      await deleteToken(messaging);
      await unregisterDeviceForRemoteMessages(messaging);
    }, undefined);
    return deletion;
  },

  /** Reports what arrives while the app is open, and every new token. Returns its release. */
  listen(onMessage: (message: object) => void, onToken: (token: string) => void): () => void {
    const releases = quietly(async () => {
      const sdk = await loadMessaging();
      const messaging = sdk.getMessaging();
      return [sdk.onMessage(messaging, onMessage), sdk.onTokenRefresh(messaging, onToken)];
    }, []);
    return async () => {
      for (const release of await releases) release();
    };
  },

  /** Android shows nothing without a channel. Gives the channel as the system made it. */
  createChannel: (): Promise<object | null> =>
    quietly(async () => {
      if (!platformOS.isAndroid) return null;
      const { AndroidImportance, setNotificationChannelAsync } = await loadNotifications();
      return setNotificationChannelAsync(CHANNEL, {
        name: 'FCM Channel',
        description: 'A channel to categorise your notifications',
        importance: AndroidImportance.HIGH,
        sound: 'default',
        enableVibrate: true,
      });
    }, null),
};
