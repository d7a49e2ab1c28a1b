import { when } from 'mobx';
import type { EngineMethod } from '@/config/alphapoint_config';
import type { Asks, Gives } from '@/services/engine_calls';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';

/**
 * For what somebody waits for, with the screen covered: without an engine session it rejects, now or when the session
 * ends, where a plain request would wait for the next one.
 */
export function askNow<Method extends EngineMethod>(
  { authStore }: AppStore,
  method: Method,
  payload: Asks<Method>,
): Promise<Gives<Method>> {
  return new Promise((resolve, reject) => {
    let isWanted = true;
    const stopWaiting = when(
      () => !authStore.isSocketSessionConnected,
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
