import type { MobileMarket } from '@/api/records/public';
import { getLevel1 } from '../gateway/level1';
import { getWeeklyPrices } from '../prices';
import type { RestArea } from '../types';

export const markets: RestArea = {
  /** Returns all markets of the trading engine, including those that are missing in the web configuration. */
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
