import type { PortfolioInfo, PortfolioPerformancePoint, PortfolioWalletRow } from '@/api/records/portfolio';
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

function walletRow(world: World, holding: Holding, valueIn: number): PortfolioWalletRow {
  const { productId, symbol, available, onHold, staking, total, averageBuy, averageSell } = holding;
  const price = world.prices.value(symbol) * valueIn;
  const priceCharts = RANGES.map((span) =>
    moments(world, span).map((time): [number, number] => [
      time,
      Number((world.prices.valueAt(symbol, time) * valueIn).toPrecision(8)),
    ]),
  );
  return {
    productId,
    available: available.toNumber(),
    onHold: onHold.toNumber(),
    staking: staking.toNumber(),
    availableCad: cents(available.toNumber() * price),
    onHoldCad: cents(onHold.toNumber() * price),
    stakingCad: cents(staking.toNumber() * price),
    priceCharts,
    balanceCharts: priceCharts.map((series) =>
      series.map(([time, value]) => [time, cents(value * total.toNumber())]),
    ),
    pricePercentage: priceCharts.map((series) =>
      cents((series[0][1] / series[series.length - 1][1] - 1) * 100),
    ),
    avgBuy: averageBuy * valueIn,
    avgSell: averageSell * valueIn,
    totalPNL: cents(profitOf(world, holding) * valueIn),
  };
}

/** In Canadian dollars. */
const profitOf = (world: World, { total, symbol, averageBuy }: Holding) =>
  total.times(world.prices.value(symbol) - averageBuy).toNumber();
