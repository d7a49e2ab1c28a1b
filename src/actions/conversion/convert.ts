import { isReplyLost } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import type { Quote } from '@/services/trading/quote';
import type { AppStore } from '@/stores/app_store';
import type { LostConversion } from '@/stores/lost_replies';
import { decimal } from '@/utils/decimal';
import { mustWait } from '../lost_reply';
import { oneAtATime } from '../one_at_a_time';
import { sendOnce } from '../send_once';
import type { ConversionPair } from './conversion_pair';
import { balancesOf, followLostConversion } from './lost_conversion';

const NOT_SENT = { title: 'convert:not_sent_title', message: 'convert:not_sent' } as const;

/**
 * Takes a quote, once, and gives whether the dollars are known to be converted. If not, the person has read why.
 * Nothing else is converted meanwhile, nor while a lost reply is looked up.
 */
export async function convert(appStore: AppStore, pair: ConversionPair, quote: Quote): Promise<boolean> {
  if (mustWait(appStore, 'conversion', 'convert:unsettled')) return false;
  const { accountId } = appStore.userStore;
  const sent = await oneAtATime(`conversion of ${accountId}`, () => send(appStore, pair, quote));
  return typeof sent === 'object' ? followLostConversion(appStore, sent) : (sent ?? false);
}

async function send(
  appStore: AppStore,
  { usd, cad }: ConversionPair,
  quote: Quote,
): Promise<boolean | LostConversion> {
  const { accountId, accountPositions } = appStore.userStore;
  const { amount, reservationId } = quote;
  const pair = { usd: usd.productId, cad: cad.productId };
  const before = balancesOf(accountPositions, pair);
  const request = { amount: decimal(amount).toNumber(), reservationId };
  let mayBeDone = false;
  const take = async () => {
    mayBeDone = true;
    try {
      await RestApiService.assetConverterApi.convertAssets(accountId, request);
    } catch (failure) {
      mayBeDone = isReplyLost(failure);
      throw failure;
    }
  };
  const at = Date.now();
  const outcome = await sendOnce(appStore, take, { notSent: NOT_SENT });
  // an answer that came when the person had gone is as good as lost: they hear of it when they are back
  const isUnheard = outcome !== 'done' && mayBeDone;
  return isUnheard ? { kind: 'conversion', accountId, at, quote, pair, before } : outcome === 'done';
}
