import { getSpendable } from '@/services/trading/positions';
import { useStores } from '@/stores/context';

/** What can be spent of a currency, in whole cents; nothing until that is known. The component must be an observer. */
export const useAvailable = (productId: number): string | undefined =>
  getSpendable(useStores().userStore.accountPositions, productId, 2);
