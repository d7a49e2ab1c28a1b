import { BigNumber } from '@/utils/decimal';
import type { RestCall } from '../types';
import { getAccountId } from './caller';
import { refuse } from './refuse';

/**
 * Returns the amount that a request wants to spend. Refuses the request if the balance is too low or the amount has too
 * many decimals.
 */
export function getAmountToSpend(call: RestCall, productId: number, errorCode: string): BigNumber {
  const { accounts, config } = call.world;
  const product = config.products.find((one) => one.productId === productId);
  const amount = new BigNumber(call.body.amount);
  if (!product || !amount.gt(0) || amount.dp(product.decimalPlaces).lt(amount))
    refuse('This is no amount of that product.', 'SYS0003');
  if (amount.gt(accounts.available(getAccountId(call), productId)))
    refuse('You do not have enough funds.', errorCode);
  return amount;
}
