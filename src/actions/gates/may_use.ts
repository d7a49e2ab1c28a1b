import { alert } from '@/platform/alert';
import type { AppStore } from '@/stores/app_store';
import { AppScope } from '@/stores/scopes';
import { i18n } from '@/translations';

/** What people read who may not do it. */
const DENIED = {
  [AppScope.Deposit]: 'wallet:deposit_denied',
  [AppScope.CryptoWithdraw]: 'wallet:withdraw_denied',
  [AppScope.FiatWithdraw]: 'wallet:withdraw_denied',
  [AppScope.TransferFunds]: 'gifts:denied',
  [AppScope.StakingStakeIn]: 'staking:request.denied',
  [AppScope.RecurringPurchasesCreate]: 'recurring_purchase:denied',
  [AppScope.RecurringPurchasesEdit]: 'recurring_purchase:denied',
} as const;

export const tellDenied = (scope: keyof typeof DENIED) => alert('', i18n.t(DENIED[scope]));

/** False, and told, when the person may not do what the scope names, as things stand now. */
export function mayUse({ userStore }: AppStore, scope: keyof typeof DENIED): boolean {
  const isAllowed = userStore.validateScope(scope);
  if (!isAllowed) tellDenied(scope);
  return isAllowed;
}
