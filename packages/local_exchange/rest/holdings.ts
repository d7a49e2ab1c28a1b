import { BigNumber } from '@/utils/decimal';
import { getProducts, getTrades, type TradeRecord } from '../funds/trades';
import type { World } from '../types';
import { getStakedAmount } from './staking_ledger';

/** An account's balance of one product, and the average prices at which it was bought and sold, in Canadian dollars. */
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

/**
 * Returns an account's balances with average prices. Units that the account received without a trade count as bought at
 * the price of the day on which the account was opened.
 */
export function getHoldings(world: World, accountId: number, productId?: number): Holding[] {
  const owner = world.users.find(({ accountIds }) => accountIds.includes(accountId));
  const opened = Date.parse(owner?.profile.createdAt ?? '') || world.now();
  return world.config.products
    .filter((product) => !productId || product.productId === productId)
    .map((product) => {
      const { amount, hold } = world.accounts.position(accountId, product.productId);
      const staking = getStakedAmount(world, accountId, product.productId);
      const total = amount.plus(staking);
      const bought = sumTrades(world, accountId, product.productId, 'Buy');
      const sold = sumTrades(world, accountId, product.productId, 'Sell');
      const untraded = BigNumber.max(0, total.minus(bought.quantity).plus(sold.quantity));
      const paid = untraded.times(world.prices.valueAt(product.symbol, opened)).plus(bought.value);
      return {
        productId: product.productId,
        symbol: product.symbol,
        available: amount.minus(hold),
        onHold: hold,
        staking,
        total,
        averageBuy: getAverage(paid, untraded.plus(bought.quantity)),
        averageSell: getAverage(sold.value, sold.quantity),
      };
    });
}

function sumTrades(world: World, accountId: number, productId: number, side: 'Buy' | 'Sell') {
  const trades = getTrades(world, accountId).filter(
    (trade) => trade.Side === side && getProducts(world, trade)[0] === productId,
  );
  const paid = (trade: TradeRecord) => {
    const quoteProduct = world.config.products.find((one) => one.productId === getProducts(world, trade)[1]);
    return new BigNumber(trade.Value).times(world.prices.value(quoteProduct?.symbol ?? ''));
  };
  return {
    quantity: BigNumber.sum(0, ...trades.map(({ Quantity }) => Quantity)),
    value: BigNumber.sum(0, ...trades.map(paid)),
  };
}

const getAverage = (value: BigNumber, quantity: BigNumber) =>
  quantity.isZero() ? 0 : value.div(quantity).dp(8).toNumber();
