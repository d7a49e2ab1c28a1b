import { BigNumber } from '@/utils/decimal';
import type { InstrumentConfig } from '../web_config';

/** An instrument trades whole steps only: 0.7 of 0.005 apiece stays, 0.703 becomes 0.7. */
export const toSteps = (
  quantity: BigNumber.Value,
  { quantityIncrement }: Pick<InstrumentConfig, 'quantityIncrement'>,
) => new BigNumber(quantity).idiv(quantityIncrement).times(quantityIncrement);
