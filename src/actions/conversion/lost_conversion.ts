import { QOVA_CONFIG } from '@/config/qova_config';
import type { EnginePosition } from '@/services/trading/engine_position';
import { type DollarBalances, matchesQuote } from '@/services/trading/quote';
import type { AppStore } from '@/stores/app_store';
import type { LostConversion } from '@/stores/lost_replies';
import { decimal } from '@/utils/decimal';
import { lookUpLostReply } from '../requests/lost_reply';
import { requestNow } from '../requests/request_now';
import { showDialog } from '../show_dialog';

/**
 * Looks up a conversion whose reply was lost, and shows the outcome. The exchange keeps no record of conversions, so
 * the app compares the account's balances before and after. Returns true if the balances prove that the conversion has
 * succeeded. Unchanged balances don't prove a failure, because the conversion may still go through.
 */
export async function lookUpLostConversion(
  appStore: AppStore,
  lost: LostConversion,
  isResumed = false,
): Promise<boolean> {
  const { accountId } = lost;
  const lookup = {
    unknownOutcome: { title: 'convert:unknown_title', message: 'convert:unknown' } as const,
    fetchRecords: () =>
      requestNow(appStore, 'GetAccountPositions', { OMSId: QOVA_CONFIG.apConfig.omsId, accountId }),
    showOutcome: async (positions?: EnginePosition[]) => {
      appStore.userStore.getAccountPosition(accountId);
      const after = positions && getDollarBalances(positions, lost.pair);
      const isDone = !!after && matchesQuote(lost.quote, lost.before, after);
      if (isDone) await showDialog('convert:done_title', 'convert:done');
      else await showDialog('convert:unknown_title', describeUnknownOutcome(lost.before, after));
      return isDone;
    },
  };
  return (await lookUpLostReply(appStore, lost, lookup, isResumed)) ?? false;
}

function describeUnknownOutcome(before: DollarBalances, after?: DollarBalances) {
  if (!after) return 'convert:unread';
  // A changed balance doesn't prove the conversion, because an order or a deposit may have changed it.
  return decimal(after.usd).eq(before.usd) ? 'convert:unmoved' : 'convert:unclear';
}

/**
 * Returns the account's balances of both currencies. An unknown balance is "NaN". Comparisons with it are always false,
 * so an unknown balance never suggests that the conversion has succeeded.
 */
export function getDollarBalances(
  positions: readonly EnginePosition[],
  pair: LostConversion['pair'],
): DollarBalances {
  const amountOf = (productId: number) => {
    const position = positions.find(({ ProductId }) => ProductId === productId);
    return decimal(position ? position.Amount : 0).toFixed();
  };
  return { usd: amountOf(pair.usd), cad: amountOf(pair.cad) };
}
