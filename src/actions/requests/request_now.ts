import { when } from 'mobx';
import type { EngineMethod } from '@/config/alphapoint_config';
import type { ReplyOf, RequestOf } from '@/services/engine_calls';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';

/** Time in ms to wait for a new engine session. An app that returns to the foreground usually has one by then. */
const RECONNECT_MS = 5000;

/**
 * Sends an engine request for which a user is waiting. Rejects if there is no engine session, while
 * `WebSocketManager.request` would wait for the next one.
 */
export async function requestNow<Method extends EngineMethod>(
  { authStore }: AppStore,
  method: Method,
  payload: RequestOf<Method>,
): Promise<ReplyOf<Method>> {
  const isConnected = () => authStore.isSocketSessionConnected;
  if (!isConnected() && WebSocketManager.connected)
    await when(isConnected, { timeout: RECONNECT_MS }).catch(() => undefined);
  const mayWait = () => false;
  return WebSocketManager.request(method, payload, mayWait);
}
