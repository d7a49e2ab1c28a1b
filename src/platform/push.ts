import { platformOS } from './os';
import { type Permission, parsePermission } from './permission';
import { quietly } from './quietly';

// Both libraries are large. Importing them late lets the first screen appear sooner.
const loadMessaging = () => import('@react-native-firebase/messaging');
const loadNotifications = () => import('./notifications_sdk');

/** Android channel for messages that don't specify one. */
const CHANNEL = 'fcm_fallback_notification_channel';

/**
 * Pending deletion of the old push token. Registration waits for it, because the deletion would also remove a token
 * that was requested earlier.
 */
let deletion = Promise.resolve();

/** Push notifications. No method rejects: on errors they return "unavailable", null or undefined. */
export const push = {
  getPermission: (): Promise<Permission> =>
    quietly(async () => {
      const { getPermissionsAsync, IosAuthorizationStatus } = await loadNotifications();
      const answer = await getPermissionsAsync();
      const isQuiet = answer.ios?.status === IosAuthorizationStatus.PROVISIONAL;
      return isQuiet ? 'granted' : parsePermission(answer);
    }, 'unavailable'),

  /** Shows the system's permission prompt, unless the user has already answered it. */
  requestPermission: (): Promise<Permission> =>
    quietly(async () => {
      const { requestPermissionsAsync } = await loadNotifications();
      await requestPermissionsAsync({ ios: { allowAlert: true, allowBadge: true, allowSound: true } });
      return push.getPermission();
    }, 'unavailable'),

  /** Registers the phone for push messages. Returns its token, or null. */
  register: (): Promise<string | null> =>
    quietly(async () => {
      const { getMessaging, getToken, registerDeviceForRemoteMessages } = await loadMessaging();
      const messaging = getMessaging();
      await deletion;
      await registerDeviceForRemoteMessages(messaging);
      return getToken(messaging);
    }, null),

  /** Unregisters the phone. The old token becomes invalid. */
  unregister(): Promise<void> {
    deletion = quietly(async () => {
      const { deleteToken, getMessaging, unregisterDeviceForRemoteMessages } = await loadMessaging();
      const messaging = getMessaging();
      await deleteToken(messaging);
      await unregisterDeviceForRemoteMessages(messaging);
    }, undefined);
    return deletion;
  },

  /**
   * Calls `onMessage` for messages that arrive while the app is open, and `onToken` for every new token. Returns a
   * function that removes both listeners.
   */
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

  /** Creates the channel without which Android shows no notifications. Returns the channel as the system created it. */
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
