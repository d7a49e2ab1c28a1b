import { type ProductConfig, ProductType } from '@/config/web_config';
import { decimal, decimalOrZero } from '@/utils/decimal';
import { MathService } from '../math_service';
import { OmsService } from '../oms_service';
import type { EnginePosition } from '../session_callbacks';
import { truncateDecimals } from './decimals';
import { getAvailableBalance } from './positions';

export type ExchangeRates = Readonly<Record<string, number>>;
/** The price of one unit, by product id. */
export type UnitPrices = ReadonlyMap<number, number | string>;

export const getExchangeRate = (rates?: ExchangeRates | null, symbol?: string): number | undefined =>
  rates && symbol ? rates[symbol] : undefined;

/** A price in some currency in terms of the base one; 0 without a rate. */
export function priceByRate(price: number | string, rate?: number, decimals?: number): string {
  return rate ? MathService.divide(price, rate, decimals) : '0';
}

/** What a position is worth, cut to the base product's decimals; what has no price or rate is worth 0. */
export function getPositionValue(
  position: EnginePosition | undefined,
  prices: UnitPrices | null | undefined,
  rates: ExchangeRates | null | undefined,
  base: ProductConfig | undefined,
  product: ProductConfig | undefined,
  subtractHold = true,
): string {
  if (!position || !prices || !rates || !base || !product) return '0';
  const isAsset = product.type === ProductType.CryptoCurrency;
  const price = isAsset ? prices.get(product.productId) : getExchangeRate(rates, product.symbol);
  const balance = getAvailableBalance(position, product.decimalPlaces, subtractHold);
  return MathService.multiply(balance, decimalOrZero(price), base.decimalPlaces);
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
  const rate = getExchangeRate(rates, NotionalProductSymbol as string);
  const decimals = OmsService.getProductDecimals(ProductId) || 2;
  return truncateDecimals(priceByRate((NotionalValue as number) ?? 0, rate), decimals);
}

/** A part of a whole for display, cut to one decimal. */
export function getPortfolioPercentage(part: number, total?: number): string {
  const percent = decimalOrZero(total && decimal(part).times(100).div(total));
  if (percent.gte(1)) return `${percent.dp(1).toFixed()}%`;
  return part > 0 ? '<1%' : '0%';
}
