import { BigNumber } from '@/utils/decimal';
import type { RestCall } from '../types';
import { accountOf } from './caller';
import { refuse } from './refuse';

/** What a call gives away of a product. Nobody can give more than there is, or parts that the product doesn't have. */
export function amountToSpend(call: RestCall, productId: number, errorCode: string): BigNumber {
  const { accounts, config } = call.world;
  const product = config.products.find((one) => one.productId === productId);
  const amount = new BigNumber(call.body.amount);
  if (!product || !amount.gt(0) || amount.dp(product.decimalPlaces).lt(amount))
    refuse('This is no amount of that product.', 'SYS0003');
  if (amount.gt(accounts.available(accountOf(call), productId)))
    refuse('You do not have enough funds.', errorCode);
  return amount;
}
