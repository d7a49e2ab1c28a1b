import { type ProductConfig, ProductType } from '@/config/web_config';
import { OmsService } from '../oms_service';
import type { Level1Record } from '../trading_manager';

/** The engine's market summary by instrument id. */
export type Level1Map = ReadonlyMap<number, Level1Record>;

/** Fields of an instrument that exist both in the engine's list and in the web configuration. */
export type Market = { id: number; product1Id: number; product2Id: number; product2Symbol: string };
export type Product = Pick<ProductConfig, 'productId' | 'type'>;

export const transformLvl1 = (records: readonly Level1Record[]): Level1Map =>
  new Map(records.map((record) => [record.InstrumentId, record]));

/**
 * Returns the market that determines a product's price. Prefers a market that is priced in the product `quoteId`, and
 * then one that is priced in a national currency.
 */
export function findMarket<M extends Market>(
  productId: number,
  quoteId: number | undefined,
  markets: readonly M[],
  products: readonly Product[],
): M | undefined {
  const candidates = markets.filter((market) => market.product1Id === productId);
  const isNational = ({ product2Id }: M) =>
    products.some(({ productId, type }) => productId === product2Id && type === ProductType.NationalCurrency);
  return (
    candidates.find((market) => market.product2Id === quoteId) ?? candidates.find(isNational) ?? candidates[0]
  );
}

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
