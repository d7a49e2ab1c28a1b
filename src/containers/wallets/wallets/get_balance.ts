import { OmsService } from '@/services/oms_service';
import type { EnginePosition } from '@/services/trading/engine_position';
import type { ExchangeRates } from '@/services/trading/exchange_rates';
import type { Level1Map } from '@/services/trading/level1';
import { getTotalValue, type UnitPrices } from '@/services/trading/portfolio';
import { BigNumber, decimalOrZero } from '@/utils/decimal';

/**
 * Returns the value of the whole account in CAD, truncated to cents. Returns undefined until all balances, prices,
 * exchange rates and stakes have loaded.
 */
export function getBalance(
  positions: readonly EnginePosition[],
  summary: Level1Map,
  prices: UnitPrices,
  rates: ExchangeRates,
  staked?: number,
): string | undefined {
  const isKnown =
    positions.length > 0 &&
    positions.every(({ Amount }) => Amount !== undefined) &&
    summary.size > 0 &&
    Object.keys(rates).length > 0;
  if (!isKnown || staked === undefined) return undefined;
  const value = getTotalValue(positions, prices, rates, OmsService.getProduct('CAD'));
  return new BigNumber(value).plus(staked).dp(2).toFixed();
}

/** Returns the symbols of owned products without a known price. The total balance doesn't include them. */
export const getUnpricedSymbols = (positions: readonly EnginePosition[], prices: UnitPrices): string[] =>
  positions.flatMap(({ ProductId, Amount }) => {
    const isMissing = decimalOrZero(Amount).gt(0) && decimalOrZero(prices.get(ProductId)).isZero();
    return (isMissing && OmsService.getProduct(ProductId)?.symbol) || [];
  });
