import { type ProductConfig, ProductType } from '@/config/web_config';
import { BigNumber } from '@/utils/decimal';
import { OmsService } from '../oms_service';
import type { Level1Record } from '../trading_manager';
import { type ExchangeRates, toCad } from './exchange_rates';
import type { Level1Map } from './level1';
import type { UnitPrices } from './portfolio';
import { findMainInstrument } from './price_in_cad';

/**
 * Returns the middle between the best bid and the best offer. If one of them is missing, returns the other. If both are
 * missing, returns the price of the last trade.
 */
function referencePrice({ BestBid, BestOffer, LastTradedPx }: Level1Record) {
  if (BestBid && BestOffer) return BigNumber.sum(BestBid, BestOffer).div(2);
  return BestBid || BestOffer || LastTradedPx;
}

/**
 * Returns the price of one unit of each configured product in CAD. Returns 0 for products without a price or an
 * exchange rate.
 */
export function getUnitPrices(level1: Level1Map, rates: ExchangeRates): UnitPrices {
  const assetPrice = ({ productId }: ProductConfig) => {
    const market = findMainInstrument(productId);
    const record = market && level1.get(market.id);
    if (!record) return 0;
    const price = toCad(referencePrice(record), market.product2Symbol, rates) ?? 0;
    return new BigNumber(price).dp(market.priceDecimals).toFixed();
  };
  const unitPrice = (product: ProductConfig) =>
    product.type === ProductType.CryptoCurrency
      ? assetPrice(product)
      : (toCad(1, product.symbol, rates) ?? 0);
  return new Map(OmsService.productsArray.map((product) => [product.productId, unitPrice(product)]));
}
