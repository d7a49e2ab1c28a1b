import { OmsService } from '../../oms_service';
import { parseCryptoAddress } from '../crypto_address';
import { getDecimalsFromIncrement, getInstrumentDecimals } from '../decimals';
import type { EnginePosition } from '../engine_position';
import { type ExchangeRates, toCad } from '../exchange_rates';
import { getGroupingSettings } from '../grouping';
import type { Level1Map } from '../level1';
import { calculateOrderBookTable } from '../order_book_table';
import { getPositionValue } from '../portfolio';
import { getAvailableBalance, type Positions } from '../positions';
import { entriesOf, mergeGroups } from './activity_groups';
import { type EngineInstrument, type EngineProduct, toMarket, toProduct } from './engine_lists';
import { getInstrumentBalances, getPositionForInstrument } from './instrument_balances';
import { getMarketPriceForPrimaryProduct, getMarketPriceForSecondaryProduct } from './market_price';
import { calculatePortfolioDistribution } from './portfolio_distribution';
import { STATS } from './stats_core';
import { truncateDecimals } from './truncate_decimals';
import { dailyChange, getValueByAsset } from './value_by_asset';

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
  getPositionValue,
  mergeActivitiesOrTransactions: mergeGroups,
  parseCryptoAddress,

  /**
   * Returns the balance that can be spent, or 0 if the balance is unknown. Don't use this function in screens, because
   * they must not show an unknown balance as 0. Use `getAvailableBalance` of `positions.ts` there.
   */
  getAvailableBalance: (...args: Parameters<typeof getAvailableBalance>) => getAvailableBalance(...args) ?? 0,

  /** Returns the value of a position as calculated by the engine, converted to CAD. */
  getPositionNotionalValue(position: EnginePosition, rates: ExchangeRates): number {
    const { ProductId, NotionalValue, NotionalProductSymbol } = position;
    const value = toCad(NotionalValue ?? 0, NotionalProductSymbol, rates);
    return truncateDecimals(value ?? 0, OmsService.getProductDecimals(ProductId) || 2);
  },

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
