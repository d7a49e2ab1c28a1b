import { useEffect, useMemo, useRef, useState } from 'react';
import { scheduleRetry } from '@/actions/retry';
import { failureText } from '@/services/failure_text';
import { useStores } from '@/stores/context';
import { LatestReply } from '@/stores/latest_reply';
import type { AnyText } from '@/translations';

type Known<Data> = {
  /** Undefined until loaded. Kept when a later request fails. */
  data?: Data;
  /** Why the latest request failed. */
  problem?: AnyText;
  /** False during automatic retries, so that "Try again" stays in place. */
  isLoading: boolean;
  /** Failed requests since the latest success. */
  failures?: number;
};

const NOTHING = { isLoading: true };

/**
 * Loads data of the active account for a screen: at once, when the account or `fetch` changes, and on `reload`, which
 * never rejects. After a failure it retries until it succeeds or the screen closes. Late replies are ignored.
 *
 * Define `fetch` outside of the component, or with `useCallback`. The component must be an observer.
 */
export function useAccountData<Data>(fetch: (accountId: number) => Promise<Data>) {
  const appStore = useStores();
  const { accountId } = appStore.userStore;
  const [{ subject, ...known }, setState] = useState<Known<Data> & { subject?: object }>(NOTHING);
  /** Identifies the account and `fetch` that the screen now shows, so that it never shows data of others. */
  const current = useRef<object>(undefined);

  const reading = useMemo(() => {
    const subject = {};
    const replies = new LatestReply();
    let latest: object;
    let failures = 0;
    const change = (news: Partial<Known<Data>>) => {
      if (current.current !== subject) return;
      setState((state) => ({ ...(state.subject === subject && state), isLoading: false, ...news, subject }));
    };
    const load = async (): Promise<Data | undefined> => {
      if (!appStore.isActive(accountId)) return undefined;
      const request = {};
      latest = request;
      const acceptReply = replies.startRequest();
      try {
        const data = await fetch(accountId);
        if (appStore.isActive(accountId) && acceptReply()) {
          failures = 0;
          change({ data, problem: undefined, failures });
        }
        return data;
      } catch (failure) {
        if (request === latest) {
          failures += 1;
          change({ problem: failureText(failure), failures });
        }
        return undefined;
      }
    };
    return {
      subject,
      retry: load,
      /** Returns the data, or undefined if the request fails. */
      reload: () => {
        if (appStore.isActive(accountId)) change({ isLoading: true });
        return load();
      },
      /** Replaces the data with what the screen already knows, such as a list without the deleted row. */
      setData: (data: Data) => {
        replies.ignorePending();
        change({ data });
      },
    };
  }, [appStore, accountId, fetch]);

  useEffect(() => {
    current.current = reading.subject;
    void reading.reload();
    return () => {
      current.current = undefined;
    };
  }, [reading]);

  const { reload, retry, setData } = reading;
  const { failures = 0, ...shown }: Known<Data> = subject === reading.subject ? known : NOTHING;
  const isRetryDue = failures > 0 && !shown.isLoading;
  useEffect(() => {
    if (isRetryDue) return scheduleRetry(appStore, failures, retry);
  }, [appStore, isRetryDue, failures, retry]);

  return { ...shown, reload, setData };
}
