import { platformOS } from './os';
import { type Permission, parsePermission } from './permission';
import { quietly } from './quietly';
import { storage } from './storage';

/**
 * Load the messaging and notification libraries only when they are needed. They are large and would delay the first
 * screen.
 */
const loadMessaging = () => import('@react-native-firebase/messaging');
const loadNotifications = () => import('expo-notifications');

/** Android notification channel for push messages that don't specify a channel. */
const CHANNEL = 'fcm_fallback_notification_channel';

/** Storage key that exists as long as the phone's push token must be deleted, even after a restart. */
const OUTDATED = 'outdated_push_token';

const isTokenOutdated = () => quietly(async () => (await storage.get(OUTDATED)) !== null, false);

/**
 * Settles when the latest deletion of a push token has ended. Registrations must wait for it, because it would also
 * delete a new token.
 */
let deletion = Promise.resolve();

/** Runs `work` after the latest deletion, and makes later calls wait for it. */
function afterDeletion(work: () => Promise<void>): Promise<void> {
  deletion = deletion.catch(() => undefined).then(work);
  return deletion;
}

/** Deletes the phone's push token. Rejects if that fails, for example because the phone is offline. */
async function deletePushToken() {
  await quietly(() => storage.set(OUTDATED, 'true'), undefined);
  const { deleteToken, getMessaging, unregisterDeviceForRemoteMessages } = await loadMessaging();
  const messaging = getMessaging();
  await deleteToken(messaging);
  await unregisterDeviceForRemoteMessages(messaging);
  await storage.remove(OUTDATED);
}

/** Methods for push notifications. They never reject. After an error, they return "unavailable", null or undefined. */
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

  /**
   * Registers the phone for push messages. If the previous push token couldn't be deleted, first tries that again.
   * Returns the push token, or null after an error.
   */
  register: (): Promise<string | null> =>
    quietly(async () => {
      const { getMessaging, getToken, registerDeviceForRemoteMessages } = await loadMessaging();
      const messaging = getMessaging();
      await afterDeletion(async () => {
        if (await isTokenOutdated()) await deletePushToken();
      });
      await registerDeviceForRemoteMessages(messaging);
      const token = await getToken(messaging);
      // During the registration, another user may have signed in. The previous user's token is then being deleted.
      return (await isTokenOutdated()) ? null : token;
    }, null),

  /**
   * Unregisters the phone from push messages, which invalidates its push token. If that fails, the next registration
   * tries again.
   */
  unregister: (): Promise<void> => quietly(() => afterDeletion(deletePushToken), undefined),

  /**
   * Calls `onMessage` for push messages that arrive while the app is open, and `onToken` for every new push token.
   * Returns a function that removes both listeners.
   */
  listen(onMessage: (message: object) => void, onToken: (token: string) => void): () => void {
    const releases = quietly(async () => {
      const sdk = await loadMessaging();
      const messaging = sdk.getMessaging();
      const reportToken = async (token: string) => {
        // iOS reports the current token at each start, even if it must be deleted.
        if (!(await isTokenOutdated())) onToken(token);
      };
      return [sdk.onMessage(messaging, onMessage), sdk.onTokenRefresh(messaging, reportToken)];
    }, []);
    return async () => {
      for (const release of await releases) release();
    };
  },

  /**
   * Creates the notification channel that Android requires for showing notifications. Returns the created channel, or
   * null.
   */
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
