import { QOVA_CONFIG } from '@/config/qova_config';
import { RestApiService } from '@/services/rest_api_service';
import { OrderType } from '@/services/trading/order_vocabulary';
import type { Quote } from '@/services/trading/quote';
import type { AppStore } from '@/stores/app_store';
import { decimal } from '@/utils/decimal';
import { askNow } from '../requests/ask_now';
import { underCover } from '../requests/under_cover';
import { tellFailure } from '../tell_failure';
import type { ConversionPair } from './conversion_pair';

/** A price that comes later has run out by then. */
const PATIENCE_MS = 15_000;

const [SELL, MAKER] = [1, 1];

/** An answer that is none. */
const WITHOUT_WORDS = { msg: '' };

/** Has a price reserved for an amount of US dollars, under the loader. Nothing when that fails: the person knows why. */
export async function requestQuote(
  appStore: AppStore,
  pair: ConversionPair,
  amount: string,
): Promise<Quote | undefined> {
  const { accountId } = appStore.userStore;
  try {
    const quote = await underCover(appStore, () => fetchQuote(appStore, pair, amount), { isReading: true });
    return appStore.isActive(accountId) ? quote : undefined;
  } catch (failure) {
    if (appStore.isActive(accountId)) tellFailure(failure, 'convert:no_quote');
    return undefined;
  }
}

async function fetchQuote(appStore: AppStore, pair: ConversionPair, amount: string): Promise<Quote> {
  const { configId, instrument, usd } = pair;
  const { accountId } = appStore.userStore;
  const { assetConverterApi } = RestApiService;
  const reply = await assetConverterApi.reservePrice(accountId, { configId }, { timeout: PATIENCE_MS });
  if (!reply || !decimal(reply.data.price).gt(0)) throw WITHOUT_WORDS;
  const { price, reservationId = '', fee } = reply.data;
  const at = Date.now();
  const { OrderFee } = await askNow(appStore, 'GetOrderFee', {
    OMSId: QOVA_CONFIG.apConfig.omsId,
    AccountId: accountId,
    InstrumentId: instrument.instrumentId,
    ProductId: usd.productId,
    Amount: decimal(amount).toFixed(),
    OrderType: OrderType.BlockTrade,
    MakerTaker: MAKER,
    Side: SELL,
    Price: price,
  });
  const cost = fee ?? OrderFee;
  if (cost === undefined) throw WITHOUT_WORDS;
  return { amount, price, fee: cost, reservationId, receivedAt: at };
}
