import { useEffect, useMemo, useRef, useState } from 'react';
import { failureText } from '@/services/failure_text';
import { useStores } from '@/stores/context';
import { LatestReply } from '@/stores/latest_reply';
import type { AnyText } from '@/translations';

type Known<Data> = {
  /** Nothing until the first reply. When a later request fails, what was known stays. */
  data?: Data;
  /** Why the latest request failed, in words. */
  problem?: AnyText;
  isLoading: boolean;
};

const NOTHING = { isLoading: true };

/**
 * What a screen reads of the active account: at once, when the account or `ask` changes, and on `reload`, which never
 * rejects. Late replies are dropped. Define `ask` outside of the component, or with `useCallback`; the component must
 * be an observer.
 */
export function useReading<Data>(ask: (accountId: number) => Promise<Data>) {
  const appStore = useStores();
  const { accountId } = appStore.userStore;
  const [{ subject, ...known }, setState] = useState<Known<Data> & { subject?: object }>(NOTHING);
  /** What is read now: nothing known of one account, or of one question, passes for another's. */
  const current = useRef<object>(undefined);

  const reading = useMemo(() => {
    const subject = {};
    const replies = new LatestReply();
    let latest: object;
    const change = (news: Partial<Known<Data>>) => {
      if (current.current !== subject) return;
      setState((state) => ({ ...(state.subject === subject && state), isLoading: false, ...news, subject }));
    };
    return {
      subject,
      /** Gives what it has read. */
      reload: async (): Promise<Data | undefined> => {
        if (!appStore.isActive(accountId)) return undefined;
        const request = {};
        latest = request;
        const acceptReply = replies.ask();
        change({ isLoading: true });
        try {
          const data = await ask(accountId);
          if (appStore.isActive(accountId) && acceptReply()) change({ data, problem: undefined });
          return data;
        } catch (failure) {
          if (request === latest) change({ problem: failureText(failure) });
          return undefined;
        }
      },
      /** For what the screen knows by itself, such as a list without the row that was deleted. */
      setData: (data: Data) => {
        replies.forget();
        change({ data });
      },
    };
  }, [appStore, accountId, ask]);

  useEffect(() => {
    current.current = reading.subject;
    void reading.reload();
    return () => {
      current.current = undefined;
    };
  }, [reading]);

  const { reload, setData } = reading;
  const shown: Known<Data> = subject === reading.subject ? known : NOTHING;
  return { ...shown, reload, setData };
}
