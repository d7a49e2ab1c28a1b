import type { EngineMethod } from '@/config/alphapoint_config';
import type { Asks, Gives } from '@/services/engine_calls';
import { type EngineFailure, WebSocketManager } from '@/services/web_socket_manager';

const PATIENCE_MS = 30_000;

/**
 * One step of a sign-in. Rejects when nothing has come for a while: requests to the engine wait for a connection as
 * long as it takes, and `isWanted` keeps what has not gone out by then from being sent at all. What a dead line took
 * along is asked again on the next one, since a phone that comes out of a pocket finds its old line dead.
 */
export const withPatience = <Answer>(ask: (isWanted: () => boolean) => Promise<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    let isWanted = true;
    const timer = setTimeout(() => {
      isWanted = false;
      reject(new Error('No answer came'));
    }, PATIENCE_MS);
    const tryAgain = (): Promise<Answer> =>
      ask(() => isWanted).catch((failure: EngineFailure) => {
        if (!failure.isLost || !isWanted) throw failure;
        return tryAgain();
      });
    tryAgain()
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });

export const askEngine = <Method extends EngineMethod>(
  method: Method,
  payload: Asks<Method>,
): Promise<Gives<Method>> => withPatience((isWanted) => WebSocketManager.request(method, payload, isWanted));
