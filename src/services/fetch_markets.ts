import type { MobileMarket } from '@/api/records/public';
import { numberOrZero, recordParser, requiredNumber } from '@/utils/parse_record';
import { parseAll, parseList } from './parse_list';
import { RestApiService } from './rest_api_service';

const parseMarket = recordParser<MobileMarket>({
  instrumentId: requiredNumber,
  price: numberOrZero,
  priceChangePercent24H: numberOrZero,
  rolling24HrVolume: numberOrZero,
  sessionHigh: numberOrZero,
  sessionLow: numberOrZero,
  weeklyChartData: (prices) => parseList(prices, requiredNumber),
});

/** Fetches the back end's market list. Replaces missing numbers with 0. */
export async function fetchMarkets(): Promise<MobileMarket[]> {
  const reply = await RestApiService.marketsApi.marketsGetMarketsForMobileApp();
  return parseAll(reply?.data, parseMarket);
}
