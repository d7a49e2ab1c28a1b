import { type ProductConfig, ProductType } from '@/config/web_config';
import { BigNumber, decimalOrZero } from '@/utils/decimal';
import { OmsService } from '../oms_service';
import type { EnginePosition } from './engine_position';
import { type ExchangeRates, toCad } from './exchange_rates';
import { getAvailableBalance } from './positions';

/** Unit prices by product id. */
export type UnitPrices = ReadonlyMap<number, number | string>;

/**
 * Returns the value of a position in the currency `base`, rounded down to this currency's decimals. Returns 0 if the
 * amount, price or exchange rate is unknown.
 */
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

/** Returns the value of all positions, including amounts on hold. */
export function getTotalValue(
  positions: readonly EnginePosition[] | null | undefined,
  prices: UnitPrices | null | undefined,
  rates: ExchangeRates | null | undefined,
  base: ProductConfig | undefined,
): string {
  const products = OmsService.productsListById;
  const values = (positions ?? []).map((held) =>
    getPositionValue(held, prices, rates, base, products.get(held.ProductId), false),
  );
  return BigNumber.sum(0, ...values).toFixed();
}
