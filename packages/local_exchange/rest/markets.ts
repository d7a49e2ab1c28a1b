import type { MobileMarket } from '@/api/records/public';
import { level1 } from '../gateway/level1';
import { weeklyPrices } from '../prices';
import type { RestArea } from '../types';

export const markets: RestArea = {
  /** The figures are the trading engine's own. One row's instrument is missing in the web configuration. */
  marketsGetMarketsForMobileApp: ({ world }): MobileMarket[] =>
    world.markets.map((market) => {
      const row = level1(world, market);
      return {
        instrumentId: market.instrumentId,
        price: row.LastTradedPx,
        priceChangePercent24H: row.Rolling24HrPxChangePercent,
        rolling24HrVolume: row.Rolling24HrVolume,
        sessionHigh: row.SessionHigh,
        sessionLow: row.SessionLow,
        weeklyChartData: weeklyPrices(world, market.instrumentId),
      };
    }),
};
