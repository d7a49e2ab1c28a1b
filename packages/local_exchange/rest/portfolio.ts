import type { PortfolioInfo, PortfolioPerformancePoint, PortfolioWalletRow } from '@/api/records/portfolio';
import type { BigNumber } from '@/utils/decimal';
import type { RestArea, World } from '../types';
import { accountOf, callerOf } from './caller';
import { cents, DAY, fiatValue, HOUR, moments, spanOf } from './charts';
import { type Holding, holdingsOf } from './holdings';

/** The charts of one product's wallet. */
const RANGES = [HOUR, DAY, 7 * DAY, 30 * DAY, 365 * DAY];

/** What an account's assets are and were worth, counted as if today's amounts had been there all along. */
export const portfolio: RestArea = {
  portfolioGetInfo: (call): PortfolioInfo => {
    const valueIn = fiatValue(call);
    const holdings = holdingsOf(call.world, accountOf(call));
    const sum = (amount: (holding: Holding) => number) =>
      holdings.reduce((total, holding) => total + amount(holding), 0) * valueIn;
    const invested = sum(({ total, averageBuy }) => total.times(averageBuy).toNumber());
    const profit = sum((holding) => profitOf(call.world, holding));
    return {
      portfolioGrowth: invested ? cents((profit / invested) * 100) : 0,
      totalProfit: cents(profit),
      totalInvested: cents(invested),
      totalWithdrawal: 0,
    };
  },

  portfolioGetPerformance: (call): PortfolioPerformancePoint[] => {
    const valueIn = fiatValue(call);
    const wanted = (call.query.get('productIds') ?? '').split(',').map(Number);
    const holdings = holdingsOf(call.world, accountOf(call)).filter(({ productId }) =>
      wanted.includes(productId),
    );
    const opened = Date.parse(callerOf(call).profile.createdAt ?? '');
    return moments(call.world, spanOf(call, opened)).map((time) => [
      time,
      holdings.map(({ productId, symbol, total }) => [
        productId,
        cents(total.toNumber() * call.world.prices.valueAt(symbol, time) * valueIn),
      ]),
    ]);
  },

  portfolioGetMobileInfo: (call): PortfolioWalletRow[] => {
    const valueIn = fiatValue(call);
    const productId = Number(call.query.get('productId')) || undefined;
    return holdingsOf(call.world, accountOf(call), productId).map((holding) =>
      walletRow(call.world, holding, valueIn),
    );
  },
};

/** Figures of dollars are in the currency that was asked for, the charts of a currency in itself. */
function walletRow(world: World, holding: Holding, valueIn: number): PortfolioWalletRow {
  const { productId, symbol, available, onHold, staking, total, averageBuy, averageSell } = holding;
  const isFiat =
    world.config.products.find((one) => one.productId === productId)?.type === 'NationalCurrency';
  const priceAt = (time: number) =>
    isFiat ? 1 : Number((world.prices.valueAt(symbol, time) * valueIn).toPrecision(8));
  const worthOf = (amount: BigNumber) => cents(amount.toNumber() * world.prices.value(symbol) * valueIn);
  const series = RANGES.map((span) => moments(world, span).reverse());
  return {
    productId,
    available: available.toNumber(),
    onHold: onHold.toNumber(),
    staking: staking.toNumber(),
    availableCad: worthOf(available),
    onHoldCad: worthOf(onHold),
    stakingCad: worthOf(staking),
    priceCharts: series.map((times) => times.map((time) => [time, priceAt(time)])),
    balanceCharts: series.map((times) =>
      times.map((time) => [time, cents(priceAt(time) * total.toNumber())]),
    ),
    pricePercentage: series.map(([first = 0, ...rest]) =>
      cents((priceAt(rest.at(-1) ?? first) / priceAt(first) - 1) * 100),
    ),
    // some of a real exchange's figures are texts
    avgBuy: (averageBuy * valueIn).toFixed(8),
    avgSell: (averageSell * valueIn).toFixed(8),
    totalPNL: cents(profitOf(world, holding) * valueIn),
  };
}

/** In Canadian dollars. */
const profitOf = (world: World, { total, symbol, averageBuy }: Holding) =>
  total.times(world.prices.value(symbol) - averageBuy).toNumber();
