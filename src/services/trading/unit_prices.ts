import { type InstrumentConfig, type ProductConfig, ProductType } from '@/config/web_config';
import { MathService } from '../math_service';
import { OmsService } from '../oms_service';
import type { Level1Record } from '../trading_manager';
import { findMarket, type Level1Map } from './level1';
import { type ExchangeRates, getExchangeRate, priceByRate, type UnitPrices } from './portfolio';

const BASE = 'CAD';

/** The middle between the best bid and the best offer, or the one there is, or the last trade. */
function referencePrice({ BestBid, BestOffer, LastTradedPx }: Level1Record) {
  if (BestBid && BestOffer) return MathService.divide(MathService.add(BestBid, BestOffer), 2);
  return BestBid || BestOffer || LastTradedPx;
}

/**
 * CAD for one of each configured product. The amount of a currency is multiplied by its rate, a price in that
 * currency divided by it; what has no price or no rate is worth 0.
 */
export function getUnitPrices(level1: Level1Map, rates: ExchangeRates): UnitPrices {
  const products = OmsService.productsArray;
  const baseId = OmsService.getProduct(BASE)?.productId;

  const assetPrice = ({ productId }: ProductConfig) => {
    const market = findMarket<InstrumentConfig>(productId, baseId, OmsService.instrumentsArray, products);
    const record = market && level1.get(market.id);
    if (!record) return 0;
    const rate = getExchangeRate(rates, market.product2Symbol);
    return priceByRate(referencePrice(record), rate, market.priceDecimals);
  };
  const unitPrice = (product: ProductConfig) => {
    if (product.type === ProductType.CryptoCurrency) return assetPrice(product);
    return product.symbol === BASE ? 1 : (getExchangeRate(rates, product.symbol) ?? 0);
  };
  return new Map(products.map((product) => [product.productId, unitPrice(product)]));
}
