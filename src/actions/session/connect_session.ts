import { QOVA_CONFIG } from '@/config/qova_config';
import { isSessionDenied } from '@/services/engine_request';
import { Logger } from '@/services/logger';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { loadExchangeRates } from './exchange_rates';

const { omsId: OMSId } = QOVA_CONFIG.apConfig;

/**
 * Opens the connection to the engine and renews its session. Without a stored session token, the new session has no
 * user.
 */
export const connectSession = (appStore: AppStore) =>
  WebSocketManager.initConnection(() => {
    const isSameConnection = WebSocketManager.trackConnection();
    renewSession(appStore).catch((error) => {
      Logger.error('Error updateToken', error);
      // Close the connection, because it has no session. The app then opens a new one.
      if (isSameConnection()) WebSocketManager.reset();
    });
  });

async function renewSession(appStore: AppStore) {
  const { authStore } = appStore;
  const { sessionToken } = authStore;
  const reply = await WebSocketManager.request('WebAuthenticateUser', { SessionToken: sessionToken });
  if (authStore.sessionToken === sessionToken) {
    if (isSessionDenied(sessionToken, reply)) return appStore.signOut(true);
    authStore.setSessionToken(reply.SessionToken ?? sessionToken);
  }
  void loadIs2FARequired(appStore);
  void loadExchangeRates(appStore);
}

/** Finds out whether the user needs two-factor codes. If the request fails, `is2FARequired` keeps its value. */
async function loadIs2FARequired({ authStore, userStore, isActive }: AppStore) {
  const { accountId, userData } = userStore;
  if (!authStore.isAuthorized) return;
  const user = await WebSocketManager.request('GetUserInfo', { OMSId, userId: userData?.userId }).catch(
    () => undefined,
  );
  if (user && isActive(accountId)) authStore.setIs2FARequired(user.Use2FA ?? false);
}
