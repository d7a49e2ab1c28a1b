import { ProductType } from '@/config/web_config';
import { OmsService } from '../../oms_service';
import type { Level1Record } from '../../trading_manager';
import { findMarket, type Level1Map, type Market, type Product } from '../level1';

/**
 * Calls `getValue` with the market of each crypto-asset, and returns the values by product id. The value of an asset
 * without a market is 0. Returns undefined until the engine's summary contains all configured markets.
 */
export function getValueByAsset<M extends Market>(
  level1: Level1Map | null | undefined,
  quoteId: number,
  markets: readonly M[],
  products: readonly Product[],
  getValue: (record: Level1Record, market: M) => number,
): Map<number, number> | undefined {
  if (!products.length || level1?.size !== OmsService.instrumentsArray.length) return undefined;
  const assets = products.filter(({ type }) => type === ProductType.CryptoCurrency);
  return new Map(
    assets.map(({ productId }) => {
      const market = findMarket(productId, quoteId, markets, products);
      const record = market && level1.get(market.id);
      return [productId, record ? getValue(record, market) : 0];
    }),
  );
}

export const dailyChange = (record: Level1Record) => record.Rolling24HrPxChangePercent;
