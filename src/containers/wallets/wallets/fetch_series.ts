import { PortfolioInterval } from '@/api/enums/funding';
import { MAIN_CONFIG } from '@/config/main_config';
import { OmsService } from '@/services/oms_service';
import { parseList } from '@/services/parse_list';
import { parsePortfolioPoint } from '@/services/portfolio_records';
import { RestApiService } from '@/services/rest_api_service';
import type { PortfolioPoint } from '@/stores/user_store';

const { _24H, _7D, _1M, _3M, _6M, All } = PortfolioInterval;

/**
 * Fetches the account's value over time, with one series for each interval. Stops and returns undefined as soon as
 * `isWanted` returns false.
 */
export async function fetchSeries(accountId: number, isWanted: () => boolean) {
  const productIds = OmsService.productsArray.map(({ productId }) => productId).join(',');
  const series: PortfolioPoint[][] = [];
  for (const interval of [_24H, _7D, _1M, _3M, _6M, All]) {
    const reply = await RestApiService.portfolioApi.portfolioGetPerformance(
      accountId,
      productIds,
      interval,
      MAIN_CONFIG.BASE_FIAT_ID,
    );
    if (!isWanted()) return undefined;
    if (!reply) throw new TypeError('The response has no chart data');
    series.push(parseList(reply.data, parsePortfolioPoint));
  }
  return series;
}
