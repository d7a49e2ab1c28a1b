import { QOVA_CONFIG } from '@/config/qova_config';
import { WebSocketManager } from '@/services/web_socket_manager';
import { withRetries } from '../retry';

const { omsId: OMSId } = QOVA_CONFIG.apConfig;

/** Subscribes to events about the account's orders and balances. The subscription ends with the engine session. */
export const subscribeToAccountEvents = withRetries({
  request: (_, AccountId) => WebSocketManager.request('SubscribeAccountEvents', { OMSId, AccountId }),
  lifetime: 'engineSession',
});
