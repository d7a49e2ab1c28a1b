import { parseCryptoAddress } from '../crypto_address';
import { getDecimalsFromIncrement, getInstrumentDecimals } from '../decimals';
import { getGroupingSettings } from '../grouping';
import { dailyChange, getValueByAsset, type Level1Map } from '../level1';
import { calculateOrderBookTable } from '../order_book_table';
import { getPositionNotionalValue, getPositionValue } from '../portfolio';
import { getAvailableBalance, getInstrumentBalances, getPositionForInstrument } from '../positions';
import { entriesOf, mergeGroups } from './activity_groups';
import { type EngineInstrument, type EngineProduct, toMarket, toProduct } from './engine_lists';
import { getMarketPriceForPrimaryProduct, getMarketPriceForSecondaryProduct } from './market_price';
import { calculatePortfolioDistribution } from './portfolio_distribution';
import { STATS } from './stats_core';

type Positions = Parameters<typeof getInstrumentBalances>[0];

/** Calculations for the trading and wallet screens. Products and instruments are in the engine's format. */
export const StatsService = {
  ...STATS,
  calculateOrderBookTable,
  calculatePortfolioDistribution,
  convertActivityListOrTransactionsListToArray: entriesOf,
  getGroupingSettings,
  getInstrumentDecimals,
  getMarketPriceForPrimaryProduct,
  getMarketPriceForSecondaryProduct,
  getPositionForInstrument,
  getPositionNotionalValue,
  getPositionValue,
  mergeActivitiesOrTransactions: mergeGroups,
  parseCryptoAddress,

  /**
   * Returns the balance that can be spent, or 0 if the balance is unknown. Don't use this function in screens, because
   * they must not show an unknown balance as 0. Use `getAvailableBalance` of `positions.ts` there.
   */
  getAvailableBalance: (...args: Parameters<typeof getAvailableBalance>) => getAvailableBalance(...args) ?? 0,

  getActiveInstrument: (instruments?: readonly EngineInstrument[], id?: number) =>
    instruments?.find((instrument) => instrument.InstrumentId === id),

  getActiveInstrumentBalances: (positions: Positions, instrument?: EngineInstrument) =>
    instrument && getInstrumentBalances(positions, instrument.Product1, instrument.Product2),

  getActiveInstrumentDecimals: (
    instrument: Pick<EngineInstrument, 'QuantityIncrement' | 'PriceIncrement'>,
  ) => ({
    p1: getDecimalsFromIncrement(instrument.QuantityIncrement),
    p2: getDecimalsFromIncrement(instrument.PriceIncrement),
  }),

  getProductsDailyChange: (
    products: readonly EngineProduct[] | undefined,
    instruments: readonly EngineInstrument[] | undefined,
    level1: Level1Map | undefined,
    baseId: number,
  ) =>
    instruments?.length && products?.length
      ? getValueByAsset(level1, baseId, instruments.map(toMarket), products.map(toProduct), dailyChange)
      : undefined,
};
