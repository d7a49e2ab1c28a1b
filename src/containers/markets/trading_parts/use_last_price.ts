import { isTrailing, type OrderType } from '@/services/trading/order_vocabulary';
import { useStores } from '@/stores/context';

/**
 * Returns the market's current price for trailing orders, which follow this price. Returns undefined for all other
 * order types, so that their forms don't render at each price change.
 */
export function useLastPrice(instrumentId: number, orderType: OrderType): number | undefined {
  const { marketStore } = useStores();
  if (!isTrailing(orderType)) return undefined;
  return marketStore.marketsMobile.find((row) => row.instrumentId === instrumentId)?.price;
}
