import { alert } from '@/platform/alert';
import { getNetwork } from '@/platform/network';
import { isReplyLost } from '@/services/failure_text';
import { OmsService } from '@/services/oms_service';
import { RestApiService } from '@/services/rest_api_service';
import type { EnginePosition } from '@/services/session_callbacks';
import type { AppStore } from '@/stores/app_store';
import { type EN_TEXTS, i18n } from '@/translations';
import { decimal } from '@/utils/decimal';
import { askNow } from '../funds/ask_now';
import { onceConnected } from '../funds/once_connected';
import { tellFailure } from '../tell_failure';
import type { ConversionPair } from './conversion_pair';
import { type Balances, hasMoved, type Quote } from './quote';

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
  const { accountId } = appStore.userStore;
  const before = balancesOf(appStore.userStore.accountPositions, pair);
  const outcome = await ask(appStore, quote);
  if (outcome !== 'lost' || !appStore.isActive(accountId)) return outcome === 'taken';
  stage = 'looked_up';
  return followLost(appStore, pair, quote, before);
}

/** Under the loader, until the reply. */
async function ask(appStore: AppStore, quote: Quote): Promise<'taken' | 'refused' | 'lost'> {
  const { userStore, utilsStore } = appStore;
  const { accountId } = userStore;
  const { amount, reservationId } = quote;
  utilsStore.setIsLoaderVisible(true);
  try {
    if (!(await getNetwork()).isConnected) {
      void tell('not_sent_title', 'not_sent');
      return 'refused';
    }
    const request = { amount: decimal(amount).toNumber(), reservationId };
    await RestApiService.assetConverterApi.convertAssets(accountId, request);
    return 'taken';
  } catch (failure) {
    if (isReplyLost(failure)) return 'lost';
    if (appStore.isActive(accountId)) tellFailure(failure);
    return 'refused';
  } finally {
    utilsStore.setIsLoaderVisible(false);
  }
}

/** A conversion leaves no ticket by which it could be found: only the balances tell, and they can prove no failure. */
async function followLost(appStore: AppStore, pair: ConversionPair, quote: Quote, before: Balances) {
  const { userStore } = appStore;
  const { accountId } = userStore;
  await tell('unknown_title', 'unknown');
  const positions = await onceConnected(appStore, accountId, () =>
    askNow(appStore, 'GetAccountPositions', { OMSId: OmsService.id, accountId }),
  );
  if (!appStore.isActive(accountId)) return false;
  userStore.getAccountPosition(accountId);
  const isDone = !!positions && hasMoved(quote, before, balancesOf(positions, pair));
  if (isDone) await tell('done_title', 'done');
  else await tell('unknown_title', positions ? 'unmoved' : 'unread');
  return isDone;
}

function balancesOf(positions: readonly EnginePosition[], { usd, cad }: ConversionPair): Balances {
  const amountOf = (productId: number) =>
    positions.find(({ ProductId }) => ProductId === productId)?.Amount ?? 0;
  return { usd: amountOf(usd.productId), cad: amountOf(cad.productId) };
}

type Words = keyof typeof EN_TEXTS.convert;

const tell = (title: Words, message: Words) =>
  new Promise<void>((done) => {
    alert(i18n.t(`convert:${title}`), i18n.t(`convert:${message}`), [
      { text: i18n.t('common:ok'), onPress: done },
    ]);
  });
