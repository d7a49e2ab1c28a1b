import { RestApiService } from '@/services/rest_api_service';
import type { Quote } from '@/services/trading/quote';
import type { AppStore } from '@/stores/app_store';
import type { LostConversion } from '@/stores/lost_replies';
import { decimal } from '@/utils/decimal';
import { mustWaitForOutcome, sendRecorded } from '../requests/lost_reply';
import type { MoneyResult } from '../requests/money_result';
import { oneAtATime } from '../requests/one_at_a_time';
import { sendOnce } from '../requests/send_once';
import type { ConversionPair } from './conversion_pair';
import { getDollarBalances, lookUpLostConversion } from './lost_conversion';

const NOT_SENT = { title: 'convert:not_sent_title', message: 'convert:not_sent' } as const;

/**
 * Converts US dollars at a quoted price. Returns true if the conversion is known to have succeeded. Otherwise, shows
 * what happened and returns false. Refuses to convert while the app is looking up the outcome of an earlier conversion.
 */
export async function convert(appStore: AppStore, pair: ConversionPair, quote: Quote): Promise<boolean> {
  if (mustWaitForOutcome(appStore, 'conversion', 'convert:unsettled')) return false;
  const { accountId } = appStore.userStore;
  const result = await oneAtATime(`conversion of ${accountId}`, () => send(appStore, pair, quote));
  return result?.kind === 'lost' ? lookUpLostConversion(appStore, result.lost) : result?.kind === 'done';
}

function send(
  appStore: AppStore,
  { usd, cad }: ConversionPair,
  quote: Quote,
): Promise<MoneyResult<LostConversion>> {
  const { accountId, accountPositions } = appStore.userStore;
  const { amount, reservationId } = quote;
  const pair = { usd: usd.productId, cad: cad.productId };
  const before = getDollarBalances(accountPositions, pair);
  const lost: LostConversion = { kind: 'conversion', accountId, at: Date.now(), quote, pair, before };
  const request = { amount: decimal(amount).toNumber(), reservationId };
  const accept = () => RestApiService.assetConverterApi.convertAssets(accountId, request);
  return sendRecorded(appStore, lost, () => sendOnce(appStore, accept, { notSent: NOT_SENT, lost }));
}
