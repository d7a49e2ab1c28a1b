import { type ProductConfig, ProductType } from '@/config/web_config';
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
