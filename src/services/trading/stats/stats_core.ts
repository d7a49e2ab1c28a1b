import * as book from '../book';
import { getDecimalsFromIncrement, toFixed, truncateDecimals } from '../decimals';
import { getExchangeRate } from '../exchange_rates';
import { getDigits } from '../grouping';
import { transformLvl1 } from '../level1';
import { formatPosition, formatPositionShort, formatPositions, formatPositionsK } from '../positions';
import { convertTrades } from '../trade_rows';
import * as sorts from './table_sorts';

/** Functions that the `StatsService` objects of `stats_service.ts` and `user_stats_service.ts` share. */
export const STATS = {
  ...book,
  ...sorts,
  convertTrades,
  formatPosition,
  formatPositionShort,
  formatPositions,
  formatPositionsK,
  getDecimalsFromIncrement,
  getDigits,
  getExchangeRate,
  toFixed,
  transformLvl1,
  truncateDecimals,
};
