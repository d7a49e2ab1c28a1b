/*
 * Calculates prices, daily changes, balances and portfolio shares for the whole account from the
 * configured products and instruments. Market data and exchange rates are turned into a CAD price
 * for each crypto-asset first; the total value and the distribution are then both derived from
 * these prices. Nothing is stored here, so callers pass the current market summary, rates and
 * positions with each call.
 */
import { QOVA_CONFIG } from '@/config/qova_config';
import type { InstrumentConfig } from '@/config/web_config';
import { decimal, decimalOrZero } from '@/utils/decimal';
import { OmsService } from '../../oms_service';
import type { Level1Record } from '../../trading_manager';
import { getInstrumentDecimals } from '../decimals';
import type { EnginePosition } from '../engine_position';
import { type ExchangeRates, toCad } from '../exchange_rates';
import { getAllGroupingSettings } from '../grouping';
import type { Level1Map, Market } from '../level1';
import { getPositionValue, getTotalValue, type UnitPrices } from '../portfolio';
import { getAvailableBalance, type Positions } from '../positions';
import { entriesOf, mergeGroups } from './activity_groups';
import { getInstrumentBalances } from './instrument_balances';
import { MathManager } from './math_manager';
import { largestShares, type PortfolioDistributionItem } from './portfolio_distribution';
import { STATS } from './stats_core';
import { truncateDecimals } from './truncate_decimals';
import { dailyChange, getValueByAsset } from './value_by_asset';

type Rates = ExchangeRates | null | undefined;

/**
 * Supplies the configured lists, so that prices and daily changes choose their markets in the same
 * way and differ only in the value they read from the record.
 */
const getValueByConfiguredAsset = (
  level1: Level1Map | null | undefined,
  quoteId: number,
  getMarketValue: (record: Level1Record, market: Market) => number,
) => getValueByAsset(level1, quoteId, OmsService.instrumentsArray, OmsService.productsArray, getMarketValue);

/** Returns the last price of each crypto-asset in CAD. The lower the price, the more decimals it has. */
const getProductsLastTradePx = (rates: Rates, level1: Level1Map | null | undefined, quoteId: number) =>
  getValueByConfiguredAsset(level1, quoteId, ({ LastTradedPx }, { product2Symbol }) => {
    // Without a known exchange rate, the price becomes 0 instead of being left out.
    const price = toCad(LastTradedPx, product2Symbol, rates) ?? 0;
    // The size of the price decides the decimals: 12345.67 becomes 12345 and 2500.55 becomes
    // 2500.5. Portfolio values are calculated from these rounded prices.
    return truncateDecimals(price, MathManager.getDecimal(Number(price)));
  });

const getValue = (position: EnginePosition, prices: UnitPrices | undefined, rates: Rates, baseId: number) => {
  const product = OmsService.getProduct(position.ProductId);
  return getPositionValue(position, prices, rates, OmsService.getProduct(baseId), product, false);
};

/** Calculations for the user's whole account. */
export const StatsService = {
  ...STATS,
  convertTupleToArray: entriesOf,
  getActiveInstrument: (id?: number) => OmsService.getInstrument(id),
  // Spaces around the commas are kept: "CA, US" gives "CA" and " US".
  getAllowedCountries: () => QOVA_CONFIG.allowedCountries.split(','),
  getGroupingSettings: getAllGroupingSettings,
  getPositionValue: getValue,
  getProductsLastTradePx,
  mergeTuples: mergeGroups,

  getActiveInstrumentBalances: (positions: Positions, instrument?: InstrumentConfig) =>
    instrument && getInstrumentBalances(positions, instrument.product1Id, instrument.product2Id),

  getActiveInstrumentDecimals(instrument?: InstrumentConfig) {
    const decimals = getInstrumentDecimals(instrument);
    // Passes on a missing result as it is, so callers must expect no decimals.
    return decimals && { p1: decimals.quantityDecimals, p2: decimals.priceDecimals };
  },

  getProductsDailyChange: (level1: Level1Map | null | undefined, quoteId: number) =>
    getValueByConfiguredAsset(level1, quoteId, dailyChange),

  /** Formats a part of a total as a percentage with up to one decimal. */
  getPortfolioPercentage(part: number, total?: number): string {
    // A total that is missing or 0 skips the division and gives 0 percent.
    const percent = decimalOrZero(total && decimal(part).times(100).div(total));
    if (percent.gte(1)) return `${percent.dp(1).toFixed()}%`;
    // Reached for all shares below 1 percent: 1 of 200 is 0.5 percent and gives "<1%", while a
    // part of 0 or less gives "0%".
    return part > 0 ? '<1%' : '0%';
  },

  getTotalPortfolioValue(positions: Positions, rates: Rates, baseId: number, level1?: Level1Map | null) {
    const prices = getProductsLastTradePx(rates, level1, baseId);
    return getTotalValue(positions, prices, rates, OmsService.getProduct(baseId));
  },

  calculatePortfolioDistribution(
    level1: Level1Map | null | undefined,
    rates: Rates,
    positions: Positions,
    baseId: number,
  ): PortfolioDistributionItem[] {
    const prices = getProductsLastTradePx(rates, level1, baseId);
    // Returns no shares until both the prices and the exchange rates are there, rather than shares
    // with wrong values.
    if (!prices || !rates) return [];
    // The two numbers have a different basis: `amount` leaves out what is on hold, but `fiatValue`
    // includes it. With 1.5 BTC at 60000 and 0.25 on hold, they are 1.25 and 90000.
    const items = (positions ?? []).map((position) => ({
      currency: position.ProductSymbol,
      amount: Number(getAvailableBalance(position) ?? 0),
      fiatValue: Number(getValue(position, prices, rates, baseId)),
    }));
    // Keeps at most eight shares, so their sum can be lower than the total value of the account.
    return largestShares(items);
  },
};
