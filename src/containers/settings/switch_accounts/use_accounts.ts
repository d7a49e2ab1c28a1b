import { useCallback, useEffect, useState } from 'react';
import { readAccounts } from '@/actions/account/accounts';
import { animateLayout } from '@/platform/layout_animation';
import type { EngineAccount } from '@/services/engine_calls';
import { failureText } from '@/services/failure_text';
import { useStores } from '@/stores/context';
import type { AnyText } from '@/translations';

/** The person's accounts, whichever of them is in front. The app takes no touch while they are read. */
export function useAccounts() {
  const appStore = useStores();
  const [accounts, setAccounts] = useState<EngineAccount[]>([]);
  const [problem, setProblem] = useState<AnyText>('');

  const load = useCallback(async () => {
    const { utilsStore } = appStore;
    utilsStore.setIsAppBlocked(true);
    try {
      const known = await readAccounts(appStore);
      animateLayout();
      setAccounts(known);
      setProblem('');
    } catch (failure) {
      setProblem(failureText(failure));
    } finally {
      utilsStore.setIsAppBlocked(false);
    }
  }, [appStore]);

  useEffect(() => void load(), [load]);
  return { accounts, problem, load };
}
