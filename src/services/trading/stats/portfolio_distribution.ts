import { type ProductConfig, ProductType } from '@/config/web_config';
import { decimalOrZero } from '@/utils/decimal';
import type { Level1Record } from '../../trading_manager';
import type { EnginePosition } from '../engine_position';
import { type ExchangeRates, toCad } from '../exchange_rates';
import { findMarket, transformLvl1 } from '../level1';
import { type EngineInstrument, toMarket } from './engine_lists';

/** A product that the user holds, and its value. */
export type PortfolioDistributionItem = { currency: string; amount: number; fiatValue: number };

const MAX_SHARES = 8;

export const largestShares = (items: readonly PortfolioDistributionItem[]) =>
  [...items].sort((a, b) => b.fiatValue - a.fiatValue).slice(0, MAX_SHARES);

/** Returns the positions with the highest values in CAD. Takes the instruments in the engine's format. */
export function calculatePortfolioDistribution(
  products: readonly ProductConfig[] | undefined,
  instruments: readonly EngineInstrument[] | undefined,
  level1: readonly Level1Record[] | undefined,
  rates: ExchangeRates | undefined,
  positions: readonly EnginePosition[] | undefined,
): PortfolioDistributionItem[] {
  if (!products || !instruments || !level1 || !rates || !positions) return [];
  const records = transformLvl1(level1);
  const markets = instruments.map(toMarket);

  /** Returns the unit price of a product in CAD. Returns undefined for a crypto-asset without a market. */
  const priceOf = ({ productId, type, symbol }: ProductConfig) => {
    if (type === ProductType.NationalCurrency) return toCad(1, symbol, rates) ?? 0;
    const market = findMarket(productId, undefined, markets, products);
    const record = market && records.get(market.id);
    return record && (toCad(record.LastTradedPx, market.product2Symbol, rates) ?? 0);
  };
  const items = positions.flatMap((position) => {
    const product = products.find(({ productId }) => productId === position.ProductId);
    const price = product && priceOf(product);
    if (price === undefined) return [];
    const amount = decimalOrZero(position.Amount);
    const fiatValue = amount.times(price).toNumber();
    return [{ currency: position.ProductSymbol, amount: amount.toNumber(), fiatValue }];
  });
  return largestShares(items);
}
