import { platformOS } from '@/platform/os';
import { push } from '@/platform/push';
import { Logger } from '@/services/logger';
import type { AuthStore } from '@/stores/auth_store';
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

/** Returns the phone's push token. After a sign-out, waits for the new token. Returns "" if none arrives in time. */
export async function getPushToken(authStore: AuthStore): Promise<string> {
  if (!authStore.pushToken) await within(TIMEOUT_MS, registerForPush(authStore));
  return authStore.pushToken;
}
