import { QOVA_CONFIG } from '@/config/qova_config';
import type { EnginePosition } from '@/services/trading/engine_position';
import { type Balances, matchesQuote } from '@/services/trading/quote';
import type { AppStore } from '@/stores/app_store';
import type { LostConversion } from '@/stores/lost_replies';
import { askNow } from '../requests/ask_now';
import { followLost } from '../requests/lost_reply';
import { tell } from '../tell';

/**
 * Tells what became of a conversion whose reply got lost, and gives whether it is known to be done. It leaves no ticket by
 * which it could be found: only the balances tell, and they can prove no failure.
 */
export async function followLostConversion(
  appStore: AppStore,
  lost: LostConversion,
  isLater = false,
): Promise<boolean> {
  const { accountId } = lost;
  const lookUp = {
    unknown: { title: 'convert:unknown_title', message: 'convert:unknown' } as const,
    read: () => askNow(appStore, 'GetAccountPositions', { OMSId: QOVA_CONFIG.apConfig.omsId, accountId }),
    conclude: async (positions?: EnginePosition[]) => {
      appStore.userStore.getAccountPosition(accountId);
      const isDone = !!positions && matchesQuote(lost.quote, lost.before, balancesOf(positions, lost.pair));
      if (isDone) await tell('convert:done_title', 'convert:done');
      else await tell('convert:unknown_title', positions ? 'convert:unmoved' : 'convert:unread');
      return isDone;
    },
  };
  return (await followLost(appStore, lost, lookUp, isLater)) ?? false;
}

/** What an account has of both currencies; an amount that is unknown proves nothing. */
export function balancesOf(positions: readonly EnginePosition[], pair: LostConversion['pair']): Balances {
  const amountOf = (productId: number) => {
    const position = positions.find(({ ProductId }) => ProductId === productId);
    return position ? (position.Amount ?? Number.NaN) : 0;
  };
  return { usd: amountOf(pair.usd), cad: amountOf(pair.cad) };
}
