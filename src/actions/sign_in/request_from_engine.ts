import type { EngineMethod } from '@/config/alphapoint_config';
import type { ReplyOf, RequestOf } from '@/services/engine_calls';
import { type EngineFailure, WebSocketManager } from '@/services/web_socket_manager';

const TIMEOUT_MS = 30_000;

/**
 * Sends a request of the sign-in, and repeats the request if the connection is lost before the reply. This is often
 * necessary, because the connection of a phone that was in the background is usually dead. Rejects after 30 seconds,
 * because the request would otherwise wait for a connection forever. `isWanted` returns false after these 30 seconds,
 * or when the sign-in is cancelled or replaced by a newer one. A waiting request must then not be sent, because the
 * connection may already belong to another user's session.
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
        if (!failure.isLost || !isWanted()) throw failure;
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
