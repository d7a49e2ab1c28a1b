import { BigNumber } from '@/utils/decimal';
import type { InstrumentConfig } from '../web_config';

/** Rounds a quantity down to the instrument's increment: with 0.005, 0.703 becomes 0.7. */
export const roundQuantity = (
  quantity: BigNumber.Value,
  { quantityIncrement }: Pick<InstrumentConfig, 'quantityIncrement'>,
) => new BigNumber(quantity).idiv(quantityIncrement).times(quantityIncrement);

/** Rounds a price down to the instrument's increment. */
export const roundPrice = (
  price: number,
  { priceDecimals, priceIncrement }: Pick<InstrumentConfig, 'priceDecimals' | 'priceIncrement'>,
) => new BigNumber(price.toFixed(priceDecimals)).div(priceIncrement).dp(0).times(priceIncrement);
