import { reaction, when } from 'mobx';
import { retryDelay, startRetryTimer } from '@/platform/retry_timer';
import { failureText } from '@/services/failure_text';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { LatestReply } from '@/stores/latest_reply';
import type { AnyText } from '@/translations';
import { createSessionCheck } from './create_session_check';

/**
 * Calls `retry` once after a delay. The delay is 2 seconds after the first failure, and doubles with each further one,
 * up to 60 seconds. Calls `retry` earlier if the app returns to the foreground, or if the network or the engine session
 * comes back. Returns a function that cancels the retry.
 */
export function scheduleRetry({ authStore }: AppStore, failures: number, retry: () => void): () => void {
  const run = () => {
    cancel();
    retry();
  };
  const cancelTimer = startRetryTimer(retryDelay(failures), run);
  const stopSession = reaction(
    () => authStore.isSocketSessionConnected,
    (isConnected) => isConnected && run(),
  );
  const cancel = () => {
    cancelTimer();
    stopSession();
  };
  return cancel;
}

/**
 * Conditions for retrying a request. Each function is called once, before the first attempt. It returns a check that is
 * called before each retry. Retries stop when this check returns false.
 */
const LIFETIMES = {
  /** Retries the request whether or not a user is signed in. Use this for data that doesn't belong to a user. */
  app: () => () => true,
  /** Retries the request until the user signs out or switches to a different account. */
  account: (appStore: AppStore) => {
    const { accountId } = appStore.userStore;
    const isSameSession = createSessionCheck(appStore);
    return () => isSameSession() && appStore.isActive(accountId);
  },
  /**
   * Retries the request until the engine session ends. Use this for data that the app requests again in each new
   * session.
   */
  engineSession: (appStore: AppStore) => {
    const isAccountActive = LIFETIMES.account(appStore);
    const isSameConnection = WebSocketManager.trackConnection();
    return () => isAccountActive() && appStore.authStore.isSocketSessionConnected && isSameConnection();
  },
};

type Options<Data> = {
  request: (appStore: AppStore, accountId: number) => Promise<Data>;
  /** Writes the response to a store. Not called if the response is outdated or no longer needed. */
  apply?: (appStore: AppStore, data: Data) => void;
  lifetime?: keyof typeof LIFETIMES;
  /**
   * Receives the reason for each failure, for screens that show it with a "Try again" button. Receives an empty string
   * when a new request begins, but not before automatic retries.
   */
  setProblem?: (appStore: AppStore, problem: AnyText) => void;
};

/**
 * Returns a function that sends a request for the active account until it succeeds. The returned promise never rejects.
 * A new call replaces the previous one, and both promises resolve together.
 */
export function withRetries<Data>({ request, apply, lifetime = 'account', setProblem }: Options<Data>) {
  const replies = new LatestReply();
  let latest: Promise<void> | undefined;
  let stopWaiting = () => {};

  return (appStore: AppStore): Promise<void> => {
    const isWanted = LIFETIMES[lifetime](appStore);
    const { accountId } = appStore.userStore;

    const attempt = async (): Promise<boolean> => {
      const acceptReply = replies.startRequest();
      const reply = await request(appStore, accountId).then(
        (data) => ({ data }),
        (failure) => {
          // The REST and engine clients have already logged the failure.
          if (isWanted()) setProblem?.(appStore, failureText(failure));
        },
      );
      if (reply && isWanted() && acceptReply()) apply?.(appStore, reply.data);
      return Boolean(reply);
    };
    const wait = (failures: number) =>
      new Promise<void>((resolve) => {
        stopWaiting = () => {
          cancelRetry();
          stopWatching();
          resolve();
        };
        const cancelRetry = scheduleRetry(appStore, failures, stopWaiting);
        const stopWatching = when(() => !isWanted(), stopWaiting);
      });
    const run = async (): Promise<void> => {
      if (!isWanted()) return;
      setProblem?.(appStore, '');
      for (let failures = 1; !(await attempt()) && isWanted(); failures += 1) {
        if (call === latest) await wait(failures);
        if (call !== latest) return latest;
        if (!isWanted()) return;
      }
    };

    stopWaiting();
    const call = run();
    latest = call;
    return call;
  };
}
