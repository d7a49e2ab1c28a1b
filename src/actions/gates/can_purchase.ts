import type { AppStore } from '@/stores/app_store';
import { AppScope } from '@/stores/scopes';
import { mayUse } from './may_use';
import { canTrade } from './trading_problem';

const { RecurringPurchasesCreate, RecurringPurchasesEdit } = AppScope;

/**
 * Returns false and shows the reason if the user may not create recurring purchases, or edit them if `isStored` is
 * true. Pausing, resuming and deleting them requires neither permission.
 */
export const canPurchase = (appStore: AppStore, isStored: boolean): boolean =>
  canTrade(appStore) && mayUse(appStore, isStored ? RecurringPurchasesEdit : RecurringPurchasesCreate);
