import { platformOS } from '@/platform/os';
import { push } from '@/platform/push';
import { Logger } from '@/services/logger';
import { type AuthStore, isSameName } from '@/stores/auth_store';
import { within } from '@/utils/within';

const TIMEOUT_MS = 3000;

/** Registers the phone for push messages and stores its token. Never rejects. */
export async function registerForPush(authStore: AuthStore) {
  const permission = await push.requestPermission();
  if (platformOS.isIOS && permission !== 'granted') return;
  const token = await push.register();
  if (!token) return;
  authStore.setPushToken(token);
  void push.createChannel().then(Logger.log);
}

/**
 * Returns the phone's push token for the user who signs in. If another user's sign-in has sent the token to the back
 * end, requests a new one. Otherwise, this user would receive the other user's messages. Returns "" if no token arrives
 * in time.
 */
export async function getPushToken(authStore: AuthStore, userName: string): Promise<string> {
  const { pushTokenUser } = authStore;
  if (pushTokenUser && !isSameName(pushTokenUser, userName)) {
    authStore.setPushToken('');
    void push.unregister();
  }
  if (!authStore.pushToken) await within(TIMEOUT_MS, registerForPush(authStore));
  return authStore.pushToken;
}
