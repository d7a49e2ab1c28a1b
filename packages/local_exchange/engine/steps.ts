import { BigNumber } from '@/utils/decimal';
import type { InstrumentConfig } from '../web_config';

/**
 * Rounds a quantity down to a multiple of the instrument's quantity increment. If the increment is 0.005, 0.703 becomes
 * 0.7.
 */
export const roundQuantity = (
  quantity: BigNumber.Value,
  { quantityIncrement }: Pick<InstrumentConfig, 'quantityIncrement'>,
) => new BigNumber(quantity).idiv(quantityIncrement).times(quantityIncrement);

/** Rounds a price down to a multiple of the instrument's price increment. */
export const roundPrice = (
  price: number,
  { priceDecimals, priceIncrement }: Pick<InstrumentConfig, 'priceDecimals' | 'priceIncrement'>,
) => new BigNumber(price.toFixed(priceDecimals)).div(priceIncrement).dp(0).times(priceIncrement);
