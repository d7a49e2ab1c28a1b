import { type InstrumentConfig, ProductType } from '@/config/web_config';
import { BigNumber } from '@/utils/decimal';
import type { MarketRow } from '../market_row';
import { OmsService } from '../oms_service';
import { type ExchangeRates, toCad } from './exchange_rates';
import { findMarket } from './level1';

/** Returns the market whose price the app shows for a product. Prefers a market with prices in CAD. */
export const findMainInstrument = (productId: number): InstrumentConfig | undefined =>
  findMarket(
    productId,
    OmsService.getProduct('CAD')?.productId,
    OmsService.instrumentsArray,
    OmsService.productsArray,
  );

/**
 * Returns the price of one unit of a product in CAD. Converts it if the market is in another currency. Returns
 * undefined if the market, its price or the exchange rate is unknown.
 */
export function priceInCad(
  productId: number,
  markets: readonly MarketRow[],
  rates: ExchangeRates,
): string | undefined {
  const product = OmsService.getProduct(productId);
  if (product?.type === ProductType.NationalCurrency) return toCad(1, product.symbol, rates);
  const instrument = findMainInstrument(productId);
  const market = markets.find(({ instrumentId }) => instrumentId === instrument?.instrumentId);
  if (!instrument || !market?.price) return undefined;
  const price = toCad(market.price, instrument.product2Symbol, rates);
  // Round the price, because the conversion can produce an endless number of decimals.
  return price && new BigNumber(price).dp(instrument.priceDecimals).toFixed();
}
