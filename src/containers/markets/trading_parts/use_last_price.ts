import { useStores } from '@/stores/context';

/** Returns the current price of a market. Returns undefined if it is unknown. */
export function useLastPrice(instrumentId: number): number | undefined {
  const { marketsMobile } = useStores().marketStore;
  return marketsMobile.find((row) => row.instrumentId === instrumentId)?.price || undefined;
}
