import { type ProductConfig, ProductType } from '@/config/web_config';
import { decimal, decimalOrZero } from '@/utils/decimal';
import { MathService } from '../math_service';
import { OmsService } from '../oms_service';
import { truncateDecimals } from './decimals';
import type { EnginePosition } from './engine_position';
import { type ExchangeRates, toCad } from './exchange_rates';
import { getAvailableBalance } from './positions';

/** The price of one unit, by product id. */
export type UnitPrices = ReadonlyMap<number, number | string>;

/** What a position is worth, cut to the base product's decimals; what has no amount, price or rate is worth 0. */
export function getPositionValue(
  position: EnginePosition | undefined,
  prices: UnitPrices | null | undefined,
  rates: ExchangeRates | null | undefined,
  base: ProductConfig | undefined,
  product: ProductConfig | undefined,
  subtractHold = true,
): string {
  const balance = getAvailableBalance(position, product?.decimalPlaces, subtractHold);
  if (balance === undefined || !prices || !rates || !base || !product) return '0';
  const value =
    product.type === ProductType.CryptoCurrency
      ? decimalOrZero(prices.get(product.productId)).times(balance)
      : decimalOrZero(toCad(balance, product.symbol, rates));
  return value.dp(base.decimalPlaces).toFixed();
}

/** What all positions are worth together, what is on hold included. */
export function getTotalValue(
  positions: readonly EnginePosition[] | null | undefined,
  prices: UnitPrices | null | undefined,
  rates: ExchangeRates | null | undefined,
  base: ProductConfig | undefined,
): string {
  const products = OmsService.productsListById;
  return (positions ?? [])
    .map((held) => getPositionValue(held, prices, rates, base, products.get(held.ProductId), false))
    .reduce((sum, value) => MathService.add(sum, value), '0');
}

/** The engine's own valuation of a position in the base currency. */
export function getPositionNotionalValue(position: EnginePosition, rates: ExchangeRates): number {
  const { ProductId, NotionalValue, NotionalProductSymbol } = position;
  const value = toCad(NotionalValue ?? 0, NotionalProductSymbol, rates);
  return truncateDecimals(value ?? 0, OmsService.getProductDecimals(ProductId) || 2);
}

/** A part of a whole for display, cut to one decimal. */
export function getPortfolioPercentage(part: number, total?: number): string {
  const percent = decimalOrZero(total && decimal(part).times(100).div(total));
  if (percent.gte(1)) return `${percent.dp(1).toFixed()}%`;
  return part > 0 ? '<1%' : '0%';
}
