import { isTrailing, type OrderType } from '@/services/trading/order_vocabulary';
import { useStores } from '@/stores/context';

/**
 * Returns the market's current price for trailing orders, whose stop price follows it. Returns undefined for all
 * other order types, so that a price change doesn't re-render their forms.
 */
export function useLastPrice(instrumentId: number, orderType: OrderType): number | undefined {
  const { marketStore } = useStores();
  if (!isTrailing(orderType)) return undefined;
  return marketStore.marketsMobile.find((row) => row.instrumentId === instrumentId)?.price;
}
