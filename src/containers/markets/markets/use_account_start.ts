import { useEffect, useState } from 'react';
import { useAppState } from '@/listeners/use_app_state';
import { platformOS } from '@/platform/os';
import { useStores } from '@/stores/context';
import { loadAccount, loadRecurringInstruments, loadVerificationLevel } from './account_start';

/** The list comes after that long, whatever has been answered by then. */
const LIST_DELAY = 400;
/** An iPhone that changed the account stays covered for a while. */
const BLOCKER_MS = 3500;

/** Fetches what the whole app needs of the active account. True once the market list may be shown. */
export function useAccountStart(): boolean {
  const appStore = useStores();
  const { authStore, stakingStore, tradingStore, userStore, utilsStore } = appStore;
  const { accountId } = userStore;
  const { isSocketSessionConnected } = authStore;
  const isActive = useAppState() === 'active';
  const [isListShown, setIsListShown] = useState(false);

  // Asked in each engine session: nobody tells later what has changed while there was none.
  useEffect(() => {
    if (!isSocketSessionConnected) return;
    loadVerificationLevel(appStore, accountId);
    userStore.getAccountPosition(accountId);
  }, [appStore, userStore, accountId, isSocketSessionConnected]);

  // What one account holds and may do must not pass for the next one's.
  useEffect(
    () => () => {
      if (userStore.accountId === accountId) return;
      userStore.forgetAccount();
      tradingStore.forgetAccount();
      stakingStore.forgetAccount();
    },
    [userStore, tradingStore, stakingStore, accountId],
  );

  useEffect(() => {
    if (isActive) stakingStore.updateStakingData(accountId).catch(() => undefined); // the last data stays
  }, [stakingStore, accountId, isActive]);

  useEffect(() => {
    loadAccount(appStore, accountId);
  }, [appStore, accountId]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each account waits anew
  useEffect(() => {
    const list = setTimeout(() => {
      utilsStore.setIsLoaderVisible(false);
      setIsListShown(true);
    }, LIST_DELAY);
    return () => clearTimeout(list);
  }, [utilsStore, accountId]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each account has its own cover
  useEffect(() => {
    if (!platformOS.isIOS || !utilsStore.isAppBlocked) return; // a later blocker is lifted by whoever needs it
    const blocker = setTimeout(() => utilsStore.setIsAppBlocked(false), BLOCKER_MS);
    return () => clearTimeout(blocker);
  }, [utilsStore, accountId]);

  useEffect(() => {
    loadRecurringInstruments(appStore);
  }, [appStore]);

  return isListShown;
}
