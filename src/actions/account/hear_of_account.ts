import { QOVA_CONFIG } from '@/config/qova_config';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { untilRead } from '../until_read';

/**
 * Has the engine tell of the account's orders and balances. It never tells later what happened before, and forgets with a
 * lost connection that it was asked.
 */
export const hearOfAccount = (appStore: AppStore, accountId: number) =>
  untilRead(appStore, accountId, () =>
    WebSocketManager.request('SubscribeAccountEvents', {
      OMSId: QOVA_CONFIG.apConfig.omsId,
      AccountId: accountId,
    }),
  );
