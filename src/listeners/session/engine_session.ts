import dayjs from 'dayjs';
import { runInAction } from 'mobx';
import { QOVA_CONFIG } from '@/config/qova_config';
import { Logger } from '@/services/logger';
import { RestApiService } from '@/services/rest_api_service';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import type { EngineUser } from '@/stores/user_store';

const { omsId } = QOVA_CONFIG.apConfig;

/** Opens the gateway and renews the engine session; after a cold start it is nobody's. */
export function connectSession(appStore: AppStore) {
  const { authStore, utilsStore } = appStore;
  WebSocketManager.initConnection(async () => {
    try {
      const reply = await WebSocketManager.request<{ SessionToken?: string }>('WebAuthenticateUser', {
        SessionToken: authStore.sessionToken,
      });
      runInAction(() => {
        authStore.setSessionTime(dayjs().format());
        authStore.setSessionToken(reply.SessionToken ?? '');
        authStore.setSocketSession(true);
      });
      followAccount(appStore);
      await loadExchangeRates(appStore);
    } catch (error) {
      Logger.error('Error updateToken', error);
      // a gateway that gave no answer gets none of the next requests through either
      if (WebSocketManager.connected && !authStore.isSocketSessionConnected) WebSocketManager.reset();
    } finally {
      utilsStore.setIsLoaderVisible(false);
    }
  });
}

/** The engine forgets what a lost connection had asked it to report. */
async function followAccount({ authStore, userStore }: AppStore) {
  if (!authStore.isAuthorized) return;
  const { accountId, userData } = userStore;
  WebSocketManager.request('SubscribeAccountEvents', { OMSId: omsId, AccountId: accountId }).catch(
    () => undefined, // the gateway client has reported it
  );
  const user = await WebSocketManager.request<EngineUser>('GetUserInfo', {
    OMSId: omsId,
    userId: userData?.userId,
  }).catch(() => null);
  if (user && authStore.isAuthorized) authStore.setIs2FARequired(user.Use2FA ?? false);
}

export async function loadExchangeRates({ utilsStore }: AppStore) {
  const reply = await RestApiService.publicApi.publicGetFiatExchangeRates('CAD');
  if (reply) utilsStore.setExchangeRates(reply.data);
}

/** Signs out here at once; the engine's answer to "Logout" then closes the connection. */
export function signOut({ authStore }: AppStore) {
  runInAction(() => {
    authStore.setSessionTime(null);
    authStore.setSessionToken('');
    authStore.setIsAuthorized(false);
  });
  WebSocketManager.request('Logout').catch(() => undefined);
}
