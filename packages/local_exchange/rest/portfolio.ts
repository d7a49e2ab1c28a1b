import type { PortfolioInfo, PortfolioPerformancePoint, PortfolioWalletRow } from '@/api/records/portfolio';
import type { BigNumber } from '@/utils/decimal';
import type { RestArea, World } from '../types';
import { getAccountId, getCaller } from './caller';
import { DAY, getFiatRate, HOUR, parseInterval, roundToCents, spreadTimes } from './charts';
import { getHoldings, type Holding } from './holdings';

/** Time spans of the charts that the app shows for each wallet, in ms. */
const RANGES = [HOUR, DAY, 7 * DAY, 30 * DAY, 365 * DAY];

/** REST operations for the value of an account's assets over time. Past values are calculated with today's balances. */
export const portfolio: RestArea = {
  portfolioGetInfo: (call): PortfolioInfo => {
    const fiatRate = getFiatRate(call);
    const holdings = getHoldings(call.world, getAccountId(call));
    const sum = (amount: (holding: Holding) => number) =>
      holdings.reduce((total, holding) => total + amount(holding), 0) * fiatRate;
    const invested = sum(({ total, averageBuy }) => total.times(averageBuy).toNumber());
    const profit = sum((holding) => getProfit(call.world, holding));
    return {
      portfolioGrowth: invested ? roundToCents((profit / invested) * 100) : 0,
      totalProfit: roundToCents(profit),
      totalInvested: roundToCents(invested),
      totalWithdrawal: 0,
    };
  },

  portfolioGetPerformance: (call): PortfolioPerformancePoint[] => {
    const fiatRate = getFiatRate(call);
    const productIds = (call.query.get('productIds') ?? '').split(',').map(Number);
    const holdings = getHoldings(call.world, getAccountId(call)).filter(({ productId }) =>
      productIds.includes(productId),
    );
    const opened = Date.parse(getCaller(call).profile.createdAt ?? '');
    return spreadTimes(call.world, parseInterval(call, opened)).map((time) => [
      time,
      holdings.map(({ productId, symbol, total }) => [
        productId,
        roundToCents(total.toNumber() * call.world.prices.valueAt(symbol, time) * fiatRate),
      ]),
    ]);
  },

  portfolioGetMobileInfo: (call): PortfolioWalletRow[] => {
    const fiatRate = getFiatRate(call);
    const productId = Number(call.query.get('productId')) || undefined;
    return getHoldings(call.world, getAccountId(call), productId).map((holding) =>
      createWalletRow(call.world, holding, fiatRate),
    );
  },
};

/** Returns the statistics of one wallet. Amounts of money are in the currency that the request names. */
function createWalletRow(world: World, holding: Holding, fiatRate: number): PortfolioWalletRow {
  const { productId, symbol, available, onHold, staking, total, averageBuy, averageSell } = holding;
  const isFiat =
    world.config.products.find((one) => one.productId === productId)?.type === 'NationalCurrency';
  const getPriceAt = (time: number) =>
    isFiat ? 1 : Number((world.prices.valueAt(symbol, time) * fiatRate).toPrecision(8));
  const getValue = (amount: BigNumber) =>
    roundToCents(amount.toNumber() * world.prices.value(symbol) * fiatRate);
  const series = RANGES.map((span) => spreadTimes(world, span).reverse());
  return {
    productId,
    available: available.toNumber(),
    onHold: onHold.toNumber(),
    staking: staking.toNumber(),
    availableCad: getValue(available),
    onHoldCad: getValue(onHold),
    stakingCad: getValue(staking),
    priceCharts: series.map((times) => times.map((time) => [time, getPriceAt(time)])),
    balanceCharts: series.map((times) =>
      times.map((time) => [time, roundToCents(getPriceAt(time) * total.toNumber())]),
    ),
    pricePercentage: series.map(([first = 0, ...rest]) =>
      roundToCents((getPriceAt(rest.at(-1) ?? first) / getPriceAt(first) - 1) * 100),
    ),
    // The real back end sends the average prices of a user's purchases and sales as strings.
    avgBuy: (averageBuy * fiatRate).toFixed(8),
    avgSell: (averageSell * fiatRate).toFixed(8),
    totalPNL: roundToCents(getProfit(world, holding) * fiatRate),
  };
}

/**
 * Returns the difference between an asset's current value and the price that the user paid for it, in Canadian dollars.
 */
const getProfit = (world: World, { total, symbol, averageBuy }: Holding) =>
  total.times(world.prices.value(symbol) - averageBuy).toNumber();
