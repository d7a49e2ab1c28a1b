import { useEffect, useState } from 'react';
import { loadAccount, loadRecurringInstruments, loadVerificationLevel } from '@/actions/account/load_account';
import { followStakes } from '@/actions/staking/follow_stakes';
import { useAppState } from '@/listeners/use_app_state';
import { platformOS } from '@/platform/os';
import { useStores } from '@/stores/context';

/** The list comes after that long, whatever has been answered by then. */
const LIST_DELAY = 400;
/** An iPhone that changed the account stays covered for a while. */
const BLOCKER_MS = 3500;

/** Fetches what the whole app needs of the active account. True once the market list may be shown. */
export function useAccountStart(): boolean {
  useAccountData();
  return useUncovering();
}

function useAccountData() {
  const appStore = useStores();
  const { accountId, userData } = appStore.userStore;
  const { isSocketSessionConnected } = appStore.authStore;
  const ticketStatus = userData?.verificationTicket?.status;
  const isActive = useAppState() === 'active';

  useEffect(() => {
    void loadRecurringInstruments(appStore);
    return followStakes(appStore);
  }, [appStore]);

  useEffect(() => {
    void loadAccount(appStore, accountId);
  }, [appStore, accountId]);

  // Asked in each engine session, and when the documents of a verification are through: nobody tells it by itself.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the level follows the ticket
  useEffect(() => {
    if (isSocketSessionConnected) void loadVerificationLevel(appStore, accountId);
  }, [appStore, accountId, isSocketSessionConnected, ticketStatus]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what a lost network has kept away comes with the next session
  useEffect(() => {
    if (isActive) appStore.stakingStore.updateStakingData(accountId).catch(() => undefined); // the last data stays
  }, [appStore, accountId, isActive, isSocketSessionConnected]);
}

/** Shows the list, and takes away what covers the app since a sign-in or a change of the account. */
function useUncovering(): boolean {
  const { userStore, utilsStore } = useStores();
  const { accountId } = userStore;
  const [isListShown, setIsListShown] = useState(false);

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

  return isListShown;
}
