import type { EngineMethod } from '@/config/alphapoint_config';
import type { Asks, Gives } from '@/services/engine_calls';
import { type EngineFailure, WebSocketManager } from '@/services/web_socket_manager';

const PATIENCE_MS = 30_000;

/**
 * One step of a sign-in. Rejects when nothing has come for a while: requests to the engine wait for a connection as
 * long as it takes, and `isWanted` keeps what has not gone out by then from being sent at all. What a dead line took
 * along is asked again on the next one, since a phone that comes out of a pocket finds its old line dead. Neither happens
 * for a sign-in that `isLatest` denies: the line would be its person's, whoever has signed in since.
 */
export const withPatience = <Answer>(
  isLatest: () => boolean,
  ask: (isWanted: () => boolean) => Promise<Answer>,
) =>
  new Promise<Answer>((resolve, reject) => {
    let isWaiting = true;
    const isWanted = () => isWaiting && isLatest();
    const timer = setTimeout(() => {
      isWaiting = false;
      reject(new Error('No answer came'));
    }, PATIENCE_MS);
    const tryAgain = (): Promise<Answer> =>
      ask(isWanted).catch((failure: EngineFailure) => {
        if (!failure.isLost || !isWanted()) throw failure;
        return tryAgain();
      });
    tryAgain()
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });

export const askEngine = <Method extends EngineMethod>(
  method: Method,
  payload: Asks<Method>,
  isLatest: () => boolean,
): Promise<Gives<Method>> =>
  withPatience(isLatest, (isWanted) => WebSocketManager.request(method, payload, isWanted));
