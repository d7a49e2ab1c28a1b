import { useRef } from 'react';
import { useHasLasted } from '@/listeners/use_has_lasted';
import type { Level1Map } from '@/services/trading/level1';
import type { UnitPrices } from '@/services/trading/portfolio';
import { useStores } from '@/stores/context';
import { getBalance } from './get_balance';

/** Stakes are mostly read by then. */
const PATIENCE_MS = 1000;

/**
 * What the account is worth. While coins move between wallet and stake, the last total stays for a moment, and then
 * there is none until both are known.
 */
export function useTotal(summary: Level1Map, prices: UnitPrices): string | undefined {
  const { stakingStore, userStore, utilsStore } = useStores();
  const { accountId, accountPositions } = userStore;
  const staked = stakingStore.isConsistent ? stakingStore.stakingWalletsData.amount : undefined;
  const total = getBalance(accountPositions, summary, prices, utilsStore.exchangeRates, staked);

  const last = useRef<{ accountId: number; total: string }>(undefined);
  if (total !== undefined) last.current = { accountId, total };
  const isMoving = total === undefined;
  const isOver = useHasLasted(isMoving, PATIENCE_MS);

  if (!isMoving || isOver || last.current?.accountId !== accountId) return total;
  return last.current.total;
}
