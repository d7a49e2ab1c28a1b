import type { EngineMethod } from '@/config/alphapoint_config';
import type { ReplyOf, RequestOf } from '@/services/engine_calls';
import { type EngineFailure, WebSocketManager } from '@/services/web_socket_manager';

const TIMEOUT_MS = 30_000;

/**
 * Sends a sign-in request, and repeats it if the connection is lost before the reply. Rejects after 30 seconds. Stops
 * repeating the request when `isLatest` returns false, because the connection may then belong to another user.
 */
export const requestWithRetry = <Answer>(
  isLatest: () => boolean,
  send: (isWanted: () => boolean) => Promise<Answer>,
) =>
  new Promise<Answer>((resolve, reject) => {
    let isWaiting = true;
    const isWanted = () => isWaiting && isLatest();
    const timer = setTimeout(() => {
      isWaiting = false;
      reject(new Error('The engine did not reply in time'));
    }, TIMEOUT_MS);
    const tryAgain = (): Promise<Answer> =>
      send(isWanted).catch((failure: EngineFailure) => {
        if (!failure.isUnanswered || !isWanted()) throw failure;
        return tryAgain();
      });
    tryAgain()
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });

export const requestFromEngine = <Method extends EngineMethod>(
  method: Method,
  payload: RequestOf<Method>,
  isLatest: () => boolean,
): Promise<ReplyOf<Method>> =>
  requestWithRetry(isLatest, (isWanted) => WebSocketManager.request(method, payload, isWanted));
