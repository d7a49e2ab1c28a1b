import { getSpendable } from '@/services/trading/positions';
import { useStores } from '@/stores/context';

/**
 * Returns the available balance of a currency, rounded down to cents. Undefined until loaded. The calling component
 * must be an observer.
 */
export const useAvailable = (productId: number): string | undefined =>
  getSpendable(useStores().userStore.accountPositions, productId, 2);
