import type { MobileMarket } from '@/api/records/public';
import { needed, number, numberOrZero, recordReader } from '@/utils/read_record';
import type { MarketRow } from './market_row';
import { readList } from './read_list';
import { RestApiService } from './rest_api_service';

const readMarket = recordReader<MobileMarket>({
  instrumentId: needed(number),
  price: numberOrZero,
  priceChangePercent24H: numberOrZero,
  rolling24HrVolume: numberOrZero,
  sessionHigh: numberOrZero,
  sessionLow: numberOrZero,
  weeklyChartData: (prices) => readList(prices, needed(number)),
});

/** The back end's market list, if it sends any; 0 stands for what there is none of. */
export async function readMarkets(): Promise<MarketRow[] | undefined> {
  const reply = await RestApiService.marketsApi.marketsGetMarketsForMobileApp();
  return reply && readList(reply.data, readMarket);
}
