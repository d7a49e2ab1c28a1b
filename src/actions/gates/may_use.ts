import { alert } from '@/platform/alert';
import type { AppStore } from '@/stores/app_store';
import { AppScope } from '@/stores/scopes';
import { i18n } from '@/translations';

/** Messages for users who lack a permission. */
const DENIED = {
  [AppScope.Deposit]: 'wallet:deposit_denied',
  [AppScope.CryptoWithdraw]: 'wallet:withdraw_denied',
  [AppScope.FiatWithdraw]: 'wallet:withdraw_denied',
  [AppScope.TransferFunds]: 'gifts:denied',
  [AppScope.StakingStakeIn]: 'staking:request.denied',
  [AppScope.RecurringPurchasesCreate]: 'recurring_purchase:denied',
  [AppScope.RecurringPurchasesEdit]: 'recurring_purchase:denied',
} as const;

export const showDenied = (scope: keyof typeof DENIED) => alert('', i18n.t(DENIED[scope]));

/** Returns false and shows the reason if the user lacks the permission for a feature. */
export function mayUse({ userStore }: AppStore, scope: keyof typeof DENIED): boolean {
  const isAllowed = userStore.validateScope(scope);
  if (!isAllowed) showDenied(scope);
  return isAllowed;
}
