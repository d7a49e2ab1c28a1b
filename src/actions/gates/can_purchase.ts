import type { AppStore } from '@/stores/app_store';
import { AppScope } from '@/stores/scopes';
import { mayUse } from './may_use';
import { canTrade } from './trading_problem';

const { RecurringPurchasesCreate, RecurringPurchasesEdit } = AppScope;

/**
 * Returns false and shows the reason if the user may not create a recurring purchase, or edit an existing one
 * (`isStored`). Users can pause, resume and delete recurring purchases without these permissions.
 */
export const canPurchase = (appStore: AppStore, isStored: boolean): boolean =>
  canTrade(appStore) && mayUse(appStore, isStored ? RecurringPurchasesEdit : RecurringPurchasesCreate);
