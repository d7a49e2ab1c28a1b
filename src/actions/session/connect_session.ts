import dayjs from 'dayjs';
import { runInAction } from 'mobx';
import { QOVA_CONFIG } from '@/config/qova_config';
import { Logger } from '@/services/logger';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { loadExchangeRates } from './exchange_rates';
import { leaveEngine } from './sign_out';

const { omsId: OMSId } = QOVA_CONFIG.apConfig;

/** Opens the gateway and renews the engine session; after a cold start it is nobody's. */
export function connectSession(appStore: AppStore) {
  const { authStore } = appStore;
  WebSocketManager.initConnection(async () => {
    const { sessionToken } = authStore;
    try {
      const reply = await WebSocketManager.request('WebAuthenticateUser', { SessionToken: sessionToken });
      if (sessionToken && !authStore.sessionToken) return leaveEngine(); // signed out meanwhile
      runInAction(() => {
        authStore.setSessionTime(dayjs().format());
        authStore.setSessionToken(reply.SessionToken ?? '');
        authStore.setSocketSession(true);
      });
      void followAccount(appStore);
      await loadExchangeRates(appStore);
    } catch (error) {
      Logger.error('Error updateToken', error);
    }
  });
}

/** The engine forgets what a lost connection had asked it to report. */
async function followAccount({ authStore, userStore, isActive }: AppStore) {
  const { accountId, userData } = userStore;
  if (!authStore.isAuthorized) return;
  WebSocketManager.request('SubscribeAccountEvents', { OMSId, AccountId: accountId }).catch(
    () => undefined, // the gateway client has reported it
  );
  const user = await WebSocketManager.request('GetUserInfo', { OMSId, userId: userData?.userId }).catch(
    () => undefined,
  );
  if (user && isActive(accountId)) authStore.setIs2FARequired(user.Use2FA ?? false);
}
