import { BigNumber } from '@/utils/decimal';
import { productsOf, type TradeRecord, tradesOf } from '../funds/trades';
import type { World } from '../types';
import { stakedAmount } from './staking_ledger';

/** What an account has of one product and what that cost, in Canadian dollars for each unit. */
export interface Holding {
  productId: number;
  symbol: string;
  available: BigNumber;
  onHold: BigNumber;
  staking: BigNumber;
  total: BigNumber;
  averageBuy: number;
  averageSell: number;
}

/** Whatever did not come by an order counts as bought at the price of the day when the account was opened. */
export function holdingsOf(world: World, accountId: number, productId?: number): Holding[] {
  const owner = world.users.find(({ accountIds }) => accountIds.includes(accountId));
  const opened = Date.parse(owner?.profile.createdAt ?? '') || world.now();
  return world.config.products
    .filter((product) => !productId || product.productId === productId)
    .map((product) => {
      const { amount, hold } = world.accounts.position(accountId, product.productId);
      const staking = stakedAmount(world, accountId, product.productId);
      const total = amount.plus(staking);
      const bought = traded(world, accountId, product.productId, 'Buy');
      const sold = traded(world, accountId, product.productId, 'Sell');
      const broughtIn = BigNumber.max(0, total.minus(bought.quantity).plus(sold.quantity));
      const paid = broughtIn.times(world.prices.valueAt(product.symbol, opened)).plus(bought.value);
      return {
        productId: product.productId,
        symbol: product.symbol,
        available: amount.minus(hold),
        onHold: hold,
        staking,
        total,
        averageBuy: average(paid, broughtIn.plus(bought.quantity)),
        averageSell: average(sold.value, sold.quantity),
      };
    });
}

function traded(world: World, accountId: number, productId: number, side: 'Buy' | 'Sell') {
  const trades = tradesOf(world, accountId).filter(
    (trade) => trade.Side === side && productsOf(world, trade)[0] === productId,
  );
  const paid = (trade: TradeRecord) => {
    const paidIn = world.config.products.find((one) => one.productId === productsOf(world, trade)[1]);
    return new BigNumber(trade.Value).times(world.prices.value(paidIn?.symbol ?? ''));
  };
  return {
    quantity: BigNumber.sum(0, ...trades.map(({ Quantity }) => Quantity)),
    value: BigNumber.sum(0, ...trades.map(paid)),
  };
}

const average = (value: BigNumber, quantity: BigNumber) =>
  quantity.isZero() ? 0 : value.div(quantity).dp(8).toNumber();
