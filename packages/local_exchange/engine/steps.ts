import { BigNumber } from '@/utils/decimal';
import type { InstrumentConfig } from '../web_config';

/** An instrument trades whole steps only: 0.7 of 0.005 apiece stays, 0.703 becomes 0.7. */
export const toSteps = (
  quantity: BigNumber.Value,
  { quantityIncrement }: Pick<InstrumentConfig, 'quantityIncrement'>,
) => new BigNumber(quantity).idiv(quantityIncrement).times(quantityIncrement);

/** The price, or the next one below at which an instrument can be traded. */
export const toPriceStep = (
  price: number,
  { priceDecimals, priceIncrement }: Pick<InstrumentConfig, 'priceDecimals' | 'priceIncrement'>,
) => new BigNumber(price.toFixed(priceDecimals)).div(priceIncrement).dp(0).times(priceIncrement);
