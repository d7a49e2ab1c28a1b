import { type ProductConfig, ProductType } from '@/config/web_config';
import { OmsService } from '../oms_service';
import type { Level1Record } from '../trading_manager';

/** The engine's summary by instrument. */
export type Level1Map = ReadonlyMap<number, Level1Record>;

/** What is read of an instrument and of a product, whoever lists them. */
export type Market = { id: number; product1Id: number; product2Id: number; product2Symbol: string };
export type Product = Pick<ProductConfig, 'productId' | 'type'>;

export const transformLvl1 = (records: readonly Level1Record[]): Level1Map =>
  new Map(records.map((record) => [record.InstrumentId, record]));

/** The market that prices a product: the one in the quote product, else the first in a national currency, else the first. */
export function findMarket<M extends Market>(
  productId: number,
  quoteId: number | undefined,
  markets: readonly M[],
  products: readonly Product[],
): M | undefined {
  const own = markets.filter((market) => market.product1Id === productId);
  const isNational = ({ product2Id }: M) =>
    products.some(({ productId, type }) => productId === product2Id && type === ProductType.NationalCurrency);
  return own.find((market) => market.product2Id === quoteId) ?? own.find(isNational) ?? own[0];
}

/**
 * What each crypto-asset's market tells, 0 for an asset without one. Nothing until the summary holds all
 * configured markets.
 */
export function getValueByAsset<M extends Market>(
  level1: Level1Map | null | undefined,
  quoteId: number,
  markets: readonly M[],
  products: readonly Product[],
  read: (record: Level1Record, market: M) => number,
): Map<number, number> | undefined {
  if (!products.length || level1?.size !== OmsService.instrumentsArray.length) return undefined;
  const assets = products.filter(({ type }) => type === ProductType.CryptoCurrency);
  return new Map(
    assets.map(({ productId }) => {
      const market = findMarket(productId, quoteId, markets, products);
      const record = market && level1.get(market.id);
      return [productId, record ? read(record, market) : 0];
    }),
  );
}

export const dailyChange = (record: Level1Record) => record.Rolling24HrPxChangePercent;
