import { reaction } from 'mobx';
import { MAIN_CONFIG } from '@/config/main_config';
import { getAppState, onAppState } from '@/platform/app_state';
import { onNetwork } from '@/platform/network';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { connectSession } from './connect_session';

/** Time in ms after which a user who has left the app is signed out. */
const SESSION_MS = MAIN_CONFIG.SESSION_TIME * 60_000;
/**
 * How long the app can be in the background, in ms, before it must replace its connection. After this time, the
 * connection is usually dead, but the phone doesn't report that.
 */
const CONNECTION_LIFETIME_MS = 60_000;
/** Time in ms between attempts to connect. */
const RETRY_MS = 5000;

/**
 * Keeps the engine session alive while the app is in use. Signs the user out after a long time in the background.
 * Returns a function that ends this.
 */
export function keepSession(appStore: AppStore): () => void {
  const { authStore } = appStore;
  let hasNetwork = false;
  /** Time at which the app left the foreground. Undefined while the app is in use. */
  let leftAt: number | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const check = () => {
    clearTimeout(timer);
    if (getAppState() !== 'active') {
      leftAt ??= Date.now();
      return;
    }
    timer = setTimeout(check, RETRY_MS);
    const awayMs = leftAt === undefined ? 0 : Date.now() - leftAt;
    leftAt = undefined;

    const { connected, isMovingMoney } = WebSocketManager;
    if (awayMs >= SESSION_MS) appStore.signOut();
    else if (awayMs > CONNECTION_LIFETIME_MS && connected && !isMovingMoney) WebSocketManager.reset();
    if (hasNetwork && !WebSocketManager.connected) connectSession(appStore);
  };

  const stopAppState = onAppState(check);
  const stopNetwork = onNetwork(({ isConnected }) => {
    hasNetwork = isConnected;
    check();
  });
  // Signing out closes the connection, even if it has no session yet. The delay lets the engine client finish closing
  // the old connection, and inform the visible screen, before the next one opens.
  const stopSession = reaction(
    () => [authStore.isSocketSessionConnected, authStore.sessionToken, authStore.isAuthorized],
    check,
    { delay: 1 },
  );
  return () => {
    clearTimeout(timer);
    stopAppState();
    stopNetwork();
    stopSession();
  };
}
