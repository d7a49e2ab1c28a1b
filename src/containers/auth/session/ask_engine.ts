import type { EngineMethod } from '@/config/alphapoint_config';
import { WebSocketManager } from '@/services/web_socket_manager';

const PATIENCE_MS = 30_000;

/**
 * Rejects when nothing has come for a while: requests to the engine wait for a connection as long as it takes.
 * `isWanted` keeps what has not gone out by then from being sent at all.
 */
export const withPatience = <Answer>(ask: (isWanted: () => boolean) => Promise<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    let isWanted = true;
    const timer = setTimeout(() => {
      isWanted = false;
      reject(new Error('No answer came'));
    }, PATIENCE_MS);
    ask(() => isWanted)
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });

/** One step of a sign-in. */
export const askEngine = <Reply>(method: EngineMethod, payload: object) =>
  withPatience((isWanted) => WebSocketManager.request<Reply>(method, payload, isWanted));
