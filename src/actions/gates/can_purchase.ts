import type { AppStore } from '@/stores/app_store';
import { AppScope } from '@/stores/scopes';
import { mayUse } from './may_use';
import { canTrade } from './trading_problem';

const { RecurringPurchasesCreate, RecurringPurchasesEdit } = AppScope;

/** False, and told, when the person may not have purchases repeat, new or stored ones. Anybody can end theirs. */
export const canPurchase = (appStore: AppStore, isStored: boolean): boolean =>
  canTrade(appStore) && mayUse(appStore, isStored ? RecurringPurchasesEdit : RecurringPurchasesCreate);
