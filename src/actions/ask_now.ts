import { when } from 'mobx';
import type { EngineMethod } from '@/config/alphapoint_config';
import type { Asks, Gives } from '@/services/engine_calls';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';

/** A phone that comes out of a pocket has its new session by then. */
const DIAL_MS = 5000;

/**
 * For what somebody waits for, with the screen covered: without an engine session, and none on its way, it rejects, now
 * or when the session ends, where a plain request would wait for the next one.
 */
export async function askNow<Method extends EngineMethod>(
  { authStore }: AppStore,
  method: Method,
  payload: Asks<Method>,
): Promise<Gives<Method>> {
  const isUp = () => authStore.isSocketSessionConnected;
  if (!isUp() && WebSocketManager.connected) await when(isUp, { timeout: DIAL_MS }).catch(() => undefined);
  return new Promise((resolve, reject) => {
    let isWanted = true;
    const stopWaiting = when(
      () => !isUp(),
      () => {
        isWanted = false;
        reject({});
      },
    );
    if (isWanted) {
      WebSocketManager.request(method, payload, () => isWanted)
        .then(resolve, reject)
        .finally(stopWaiting);
    }
  });
}
