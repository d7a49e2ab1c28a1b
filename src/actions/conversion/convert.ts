import { alert } from '@/platform/alert';
import { OmsService } from '@/services/oms_service';
import { RestApiService } from '@/services/rest_api_service';
import type { EnginePosition } from '@/services/session_callbacks';
import type { AppStore } from '@/stores/app_store';
import { i18n } from '@/translations';
import { decimal } from '@/utils/decimal';
import { askNow } from '../ask_now';
import { onceConnected } from '../once_connected';
import { sendOnce } from '../send_once';
import { tell } from '../tell';
import type { ConversionPair } from './conversion_pair';
import { type Balances, hasMoved, type Quote } from './quote';

const NOT_SENT = { title: 'convert:not_sent_title', message: 'convert:not_sent' } as const;

let stage: 'free' | 'sending' | 'looked_up' = 'free';

/**
 * Takes a quote, once, and gives whether the dollars are known to be converted. If not, the person has read why.
 * Nothing else is converted meanwhile, nor while a lost reply is looked up.
 */
export async function convert(appStore: AppStore, pair: ConversionPair, quote: Quote): Promise<boolean> {
  if (stage === 'looked_up') alert('', i18n.t('convert:unsettled'));
  if (stage !== 'free') return false;
  stage = 'sending';
  try {
    return await send(appStore, pair, quote);
  } finally {
    stage = 'free';
  }
}

async function send(appStore: AppStore, pair: ConversionPair, quote: Quote): Promise<boolean> {
  const { accountId, accountPositions } = appStore.userStore;
  const { amount, reservationId } = quote;
  const before = balancesOf(accountPositions, pair);
  const request = { amount: decimal(amount).toNumber(), reservationId };
  const take = () => RestApiService.assetConverterApi.convertAssets(accountId, request);
  const outcome = await sendOnce(appStore, take, { notSent: NOT_SENT });
  if (outcome !== 'lost') return outcome === 'done';
  stage = 'looked_up';
  return followLost(appStore, pair, quote, before);
}

/** A conversion leaves no ticket by which it could be found: only the balances tell, and they can prove no failure. */
async function followLost(appStore: AppStore, pair: ConversionPair, quote: Quote, before: Balances) {
  const { userStore } = appStore;
  const { accountId } = userStore;
  await tell('convert:unknown_title', 'convert:unknown');
  const positions = await onceConnected(appStore, accountId, () =>
    askNow(appStore, 'GetAccountPositions', { OMSId: OmsService.id, accountId }),
  );
  if (!appStore.isActive(accountId)) return false;
  userStore.getAccountPosition(accountId);
  const isDone = !!positions && hasMoved(quote, before, balancesOf(positions, pair));
  if (isDone) await tell('convert:done_title', 'convert:done');
  else await tell('convert:unknown_title', positions ? 'convert:unmoved' : 'convert:unread');
  return isDone;
}

function balancesOf(positions: readonly EnginePosition[], { usd, cad }: ConversionPair): Balances {
  const amountOf = (productId: number) =>
    positions.find(({ ProductId }) => ProductId === productId)?.Amount ?? 0;
  return { usd: amountOf(usd.productId), cad: amountOf(cad.productId) };
}
