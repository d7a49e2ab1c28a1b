import { useEffect, useMemo, useRef, useState } from 'react';
import { shownData } from '@/actions/requests/account_data';
import { scheduleRetry } from '@/actions/retry';
import { failureText } from '@/services/failure_text';
import { useStores } from '@/stores/context';
import { LatestReply } from '@/stores/latest_reply';
import type { AnyText } from '@/translations';

type LoadState<Data> = {
  /** Data of the active account. Undefined until loaded. If a later request fails, the loaded data is kept. */
  data?: Data;
  /** Reason why the latest request failed. */
  problem?: AnyText;
  /**
   * True while data is being loaded, except during automatic retries. The "Try again" button therefore stays visible
   * during these retries.
   */
  isLoading: boolean;
  /** Number of failed requests since the latest successful one. */
  failures?: number;
};

const INITIAL = { isLoading: true };

/**
 * Loads data of the active account for a screen, and loads it again when the account or an argument changes or the
 * screen calls `reload`. Retries after failures. `fetch` and its arguments identify the data, so define `fetch` outside
 * of the component. Otherwise, each render would load the data again. The component must be an observer.
 */
export function useAccountData<Data, Arguments extends readonly unknown[]>(
  fetch: (accountId: number, ...args: Arguments) => Promise<Data>,
  ...args: Arguments
) {
  const appStore = useStores();
  const { accountId } = appStore.userStore;
  const [{ subject, ...state }, setState] = useState<LoadState<Data> & { subject?: object }>(INITIAL);
  /**
   * Identifies the active account, and the `fetch` function and arguments that the screen uses. Data is ignored if it
   * was requested for another account, with another function or with other arguments.
   */
  const current = useRef<object>(undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: `args` is a new array in each render, unlike its elements
  const controls = useMemo(() => {
    const subject = {};
    const replies = new LatestReply();
    let latest: object;
    let latestData: Data | undefined;
    let failures = 0;
    const update = (changes: Partial<LoadState<Data>>) => {
      if (current.current !== subject) return;
      latestData = changes.data ?? latestData;
      setState((last) => {
        const isSameSubject = last.subject === subject;
        // The screen already shows that it is loading, so it doesn't need to render again.
        if (!isSameSubject && changes.isLoading) return last;
        return { ...(isSameSubject && last), isLoading: false, ...changes, subject };
      });
    };
    const load = async (): Promise<Data | undefined> => {
      if (!appStore.isActive(accountId)) return undefined;
      const request = {};
      latest = request;
      const acceptReply = replies.startRequest();
      try {
        const data = await fetch(accountId, ...args);
        if (appStore.isActive(accountId) && acceptReply()) {
          failures = 0;
          update({ data, problem: undefined, failures });
        }
        return data;
      } catch (failure) {
        if (request === latest) {
          failures += 1;
          update({ problem: failureText(failure), failures });
        }
        return undefined;
      }
    };
    return {
      subject,
      fetch,
      getData: () => latestData,
      retry: load,
      /** Loads the data of the account again. Returns this data, or undefined if the request fails. */
      reload: () => {
        if (appStore.isActive(accountId)) update({ isLoading: true });
        return load();
      },
      /**
       * Replaces the data without a request. Use this if the screen already knows the new data, for example after it
       * has deleted a row.
       */
      setData: (data: Data) => {
        replies.ignorePending();
        update({ data });
      },
    };
  }, [appStore, accountId, fetch, ...args]);

  useEffect(() => {
    current.current = controls.subject;
    void controls.reload();
    shownData.add(controls);
    return () => {
      current.current = undefined;
      shownData.delete(controls);
    };
  }, [controls]);

  const { reload, retry, setData } = controls;
  const { failures = 0, ...shown }: LoadState<Data> = subject === controls.subject ? state : INITIAL;
  const isRetryDue = failures > 0 && !shown.isLoading;
  useEffect(() => {
    if (isRetryDue) return scheduleRetry(appStore, failures, retry);
  }, [appStore, isRetryDue, failures, retry]);

  return { ...shown, reload, setData };
}
