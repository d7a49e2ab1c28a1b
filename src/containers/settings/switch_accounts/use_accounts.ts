import { useCallback, useEffect, useState } from 'react';
import { fetchAccounts } from '@/actions/account/accounts';
import { WAIT_CANCELLED, withLoader } from '@/actions/requests/with_loader';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { animateLayout } from '@/platform/layout_animation';
import type { EngineAccount } from '@/services/engine_calls';
import { failureText } from '@/services/failure_text';
import { useStores } from '@/stores/context';
import type { AnyText } from '@/translations';

/** Loads the user's trading accounts. Blocks the screen until they have loaded. */
export function useAccounts() {
  const appStore = useStores();
  const { goBack } = useAppNavigation();
  const [accounts, setAccounts] = useState<EngineAccount[]>([]);
  const [problem, setProblem] = useState<AnyText>('');

  const load = useCallback(async () => {
    try {
      const loaded = await withLoader(appStore, () => fetchAccounts(appStore), {
        isInvisible: true,
        isCancellable: true,
      });
      animateLayout();
      setAccounts(loaded);
      setProblem('');
    } catch (failure) {
      if (failure === WAIT_CANCELLED) goBack();
      else setProblem(failureText(failure));
    }
  }, [appStore, goBack]);

  useEffect(() => void load(), [load]);
  return { accounts, problem, load };
}
