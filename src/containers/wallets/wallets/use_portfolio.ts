import { useCallback, useEffect, useState } from 'react';
import { PortfolioInterval } from '@/api/enums/funding';
import { FIREBASE_CONFIG } from '@/config/keys';
import { MAIN_CONFIG } from '@/config/main_config';
import { useUntilKnown } from '@/listeners/use_until_known';
import { remoteFlags } from '@/platform/remote_flags';
import { OmsService } from '@/services/oms_service';
import { readSum } from '@/services/portfolio_records';
import { readList } from '@/services/read_list';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { AppScope } from '@/stores/scopes';
import type { PortfolioPoint } from '@/stores/user_store';

const { portfolioApi } = RestApiService;
const { BASE_FIAT_ID } = MAIN_CONFIG;
const { _24H, _7D, _1M, _3M, _6M, All } = PortfolioInterval;

/** How the account has done. Growth and chart are there for those who may see them. */
export function usePortfolio() {
  const appStore = useStores();
  const { userStore } = appStore;
  const { accountId } = userStore;
  const [isOffered] = useState(() => remoteFlags.isOn(FIREBASE_CONFIG.PORTFOLIO));
  const isEnabled = isOffered && userStore.validateScope(AppScope.Portfolio);
  const info = useUntilKnown(loadInfo);
  const readSeries = useCallback(
    async (id: number) => {
      if (!isEnabled) return [];
      const series = await loadSeries(id, () => appStore.isActive(id));
      if (series) appStore.userStore.setPortfolioChartData(series);
      return series;
    },
    [appStore, isEnabled],
  );
  useUntilKnown(readSeries);

  useEffect(() => {
    // only asked for: the tab reads nothing of the answer
    portfolioApi.portfolioGetMobileInfo(accountId, BASE_FIAT_ID).catch(() => undefined);
  }, [accountId]);

  return { isEnabled, info };
}

const loadInfo = async (accountId: number) =>
  (await portfolioApi.portfolioGetInfo(accountId, BASE_FIAT_ID))?.data;

/** One series after the other; all of them or none. */
async function loadSeries(accountId: number, isWanted: () => boolean) {
  const productIds = OmsService.productsArray.map(({ productId }) => productId).join(',');
  const series: PortfolioPoint[][] = [];
  for (const interval of [_24H, _7D, _1M, _3M, _6M, All]) {
    const reply = await portfolioApi.portfolioGetPerformance(accountId, productIds, interval, BASE_FIAT_ID);
    if (!reply || !isWanted()) return undefined;
    series.push(readList(reply.data, readSum));
  }
  return series;
}
