import { getAvailableBalance } from '@/services/trading/positions';
import { useStores } from '@/stores/context';

/** What can be spent of a currency, in whole cents; nothing until that is known. The component must be an observer. */
export function useAvailable(productId: number): string | undefined {
  const { accountPositions } = useStores().userStore;
  if (!accountPositions.length) return undefined;
  return getAvailableBalance(
    accountPositions.find(({ ProductId }) => ProductId === productId),
    2,
  );
}
