/*
 * Gets a price for a conversion in two steps: it reserves the price over REST, then asks the
 * engine for the fee at that price, and joins both into one quote. A failure in either step
 * reaches the outer function, which turns it into an alert and undefined. The account is noted at
 * the start and checked at the end, so neither a quote nor an alert reaches another user.
 */
import { QOVA_CONFIG } from '@/config/qova_config';
import { RestApiService } from '@/services/rest_api_service';
import { OrderType } from '@/services/trading/order_vocabulary';
import type { Quote } from '@/services/trading/quote';
import type { AppStore } from '@/stores/app_store';
import { decimal } from '@/utils/decimal';
import { alertFailure } from '../alert_failure';
import { requestNow } from '../requests/request_now';
import { withLoader } from '../requests/with_loader';
import type { ConversionPair } from './conversion_pair';

/** Time in ms to wait for the price of a conversion. A price that arrives later has already expired. */
const TIMEOUT_MS = 15_000;

const [SELL, MAKER] = [1, 1];

/**
 * Shows a loader, and reserves a price for converting an amount of US dollars. If that fails, shows the reason and
 * returns undefined.
 */
export async function requestQuote(
  appStore: AppStore,
  pair: ConversionPair,
  amount: string,
): Promise<Quote | undefined> {
  const { accountId } = appStore.userStore;
  try {
    const quote = await withLoader(appStore, () => fetchQuote(appStore, pair, amount), {
      isCancellable: true,
    });
    // The user may have signed out or switched accounts during the requests. The quote belongs to
    // the earlier account, so it is dropped without a message.
    return appStore.isActive(accountId) ? quote : undefined;
  } catch (failure) {
    if (appStore.isActive(accountId)) alertFailure(failure, 'convert:no_quote');
    return undefined;
  }
}

async function fetchQuote(appStore: AppStore, pair: ConversionPair, amount: string): Promise<Quote> {
  const { configId, instrument, usd } = pair;
  const { accountId } = appStore.userStore;
  const { assetConverterApi } = RestApiService;
  const reply = await assetConverterApi.reservePrice(accountId, { configId }, { timeout: TIMEOUT_MS });
  if (!reply || !decimal(reply.data.price).gt(0)) throw new TypeError('The response has no price');
  const { price, reservationId = '', fee } = reply.data;
  // Taken before the fee is requested, so that waiting for the fee counts towards the age of the
  // price. If the fee takes 2 seconds, the quote is already 2 seconds old when it is returned.
  const at = Date.now();
  const { OrderFee } = await requestNow(appStore, 'GetOrderFee', {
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
  // A fee in the price reply takes precedence, even if it is 0, which `||` would skip.
  const cost = fee ?? OrderFee;
  if (cost === undefined) throw new TypeError('The response has no fee');
  return {
    amount,
    price: decimal(price).toFixed(),
    fee: decimal(cost).toFixed(),
    reservationId,
    receivedAt: at,
  };
}
