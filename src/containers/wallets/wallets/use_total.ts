import { useRef } from 'react';
import { useHasLasted } from '@/listeners/use_has_lasted';
import type { Level1Map } from '@/services/trading/level1';
import type { UnitPrices } from '@/services/trading/portfolio';
import { useStores } from '@/stores/context';
import { getBalance } from './get_balance';

/**
 * How long the previous total stays visible while the new total is unknown, in ms. The new total includes the stakes,
 * which usually load within this time.
 */
const KEEP_TOTAL_MS = 1000;

/**
 * Returns the value of the whole account in CAD. If the value becomes unknown, for example after staking, keeps the
 * previous one for a moment.
 */
export function useTotal(summary: Level1Map, prices: UnitPrices): string | undefined {
  const { stakingStore, userStore, utilsStore } = useStores();
  const { accountId, accountPositions } = userStore;
  const { stakedValue } = stakingStore;
  const total = getBalance(accountPositions, summary, prices, utilsStore.exchangeRates, stakedValue);

  const last = useRef<{ accountId: number; total: string }>(undefined);
  if (total !== undefined) last.current = { accountId, total };
  const isUnknown = total === undefined;
  const hasTimedOut = useHasLasted(isUnknown, KEEP_TOTAL_MS);

  if (!isUnknown || hasTimedOut || last.current?.accountId !== accountId) return total;
  return last.current.total;
}
