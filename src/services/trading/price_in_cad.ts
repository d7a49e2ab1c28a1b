import { type InstrumentConfig, ProductType } from '@/config/web_config';
import type { MarketRow } from '../market_row';
import { MathService } from '../math_service';
import { OmsService } from '../oms_service';
import { type ExchangeRates, toCad } from './exchange_rates';
import { findMarket } from './level1';

/** The market that stands for a product: the one in CAD wherever there is one, however the markets are listed. */
export const ownInstrument = (productId: number): InstrumentConfig | undefined =>
  findMarket(
    productId,
    OmsService.getProduct('CAD')?.productId,
    OmsService.instrumentsArray,
    OmsService.productsArray,
  );

/**
 * What one unit of a product is worth in CAD: the price of a CAD market as it stands, any other converted. Nothing
 * without a market, its price or its rate: show a dash.
 */
export function priceInCad(
  productId: number,
  markets: readonly MarketRow[],
  rates: ExchangeRates,
): string | undefined {
  const product = OmsService.getProduct(productId);
  if (product?.type === ProductType.NationalCurrency) return toCad(1, product.symbol, rates);
  const instrument = ownInstrument(productId);
  const market = markets.find(({ instrumentId }) => instrumentId === instrument?.instrumentId);
  if (!instrument || !market?.price) return undefined;
  const price = toCad(market.price, instrument.product2Symbol, rates);
  // a converted one has no end of decimals
  return price && MathService.multiply(price, 1, instrument.priceDecimals);
}
