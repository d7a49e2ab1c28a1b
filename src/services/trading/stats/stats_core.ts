import { calculateLvl2Buys, calculateLvl2Sells, transformLvl2 } from '../book';
import { getDecimalsFromIncrement, toFixed } from '../decimals';
import { getExchangeRate } from '../exchange_rates';
import { getDigits } from '../grouping';
import { transformLvl1 } from '../level1';
import { convertTrades } from '../trade_rows';
import * as levels from './book_levels';
import * as positions from './format_positions';
import * as sorts from './table_sorts';
import { truncateDecimals } from './truncate_decimals';

/** Functions that the `StatsService` objects of `stats_service.ts` and `user_stats_service.ts` share. */
export const STATS = {
  ...levels,
  ...positions,
  ...sorts,
  calculateLvl2Buys,
  calculateLvl2Sells,
  convertTrades,
  getDecimalsFromIncrement,
  getDigits,
  getExchangeRate,
  toFixed,
  transformLvl1,
  transformLvl2,
  truncateDecimals,
};
