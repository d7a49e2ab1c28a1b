import type { MobileMarket } from '@/api/records/public';
import { getLevel1 } from '../gateway/level1';
import { getWeeklyPrices } from '../prices';
import type { RestArea } from '../types';

export const markets: RestArea = {
  /** Returns the markets of the trading engine, including one that the web configuration doesn't contain. */
  marketsGetMarketsForMobileApp: ({ world }): MobileMarket[] =>
    world.markets.map((market) => {
      const row = getLevel1(world, market);
      return {
        instrumentId: market.instrumentId,
        price: row.LastTradedPx,
        priceChangePercent24H: row.Rolling24HrPxChangePercent,
        rolling24HrVolume: row.Rolling24HrVolume,
        sessionHigh: row.SessionHigh,
        sessionLow: row.SessionLow,
        weeklyChartData: getWeeklyPrices(world, market.instrumentId),
      };
    }),
};
