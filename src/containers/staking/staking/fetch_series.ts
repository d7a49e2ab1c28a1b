import { StakingChartIntervalType } from '@/api/enums/staking';
import { MAIN_CONFIG } from '@/config/main_config';
import { parseList } from '@/services/parse_list';
import { parseStakingPoint } from '@/services/portfolio_records';
import { RestApiService } from '@/services/rest_api_service';
import { StakingManager, type StakingWalletEntry } from '@/services/staking/staking_manager';
import type { PortfolioPoint } from '@/stores/user_store';

const { _7D, _1M, _3M, _6M, All } = StakingChartIntervalType;

/**
 * Fetches the value of all stakes over time, with one series for each interval. Rejects if any of the requests fails.
 * Stops and returns undefined as soon as `isWanted` returns false.
 */
export async function fetchSeries(accountId: number, wallets: StakingWalletEntry[], isWanted: () => boolean) {
  const { stakingApi } = RestApiService;
  const productIds = StakingManager.getStakingWalletIds(wallets);
  const series: PortfolioPoint[][] = [];
  for (const interval of [_7D, _1M, _3M, _6M, All]) {
    const reply = await stakingApi.stakingGetPerformance(
      accountId,
      interval,
      MAIN_CONFIG.BASE_FIAT_ID,
      productIds,
    );
    if (!isWanted()) return undefined;
    if (!reply) throw new TypeError('The response has no chart data');
    series.push(parseList(reply.data, parseStakingPoint).slice(0, -1));
  }
  return series;
}
