import { useCallback, useEffect, useState } from 'react';
import { PortfolioInterval } from '@/api/enums/funding';
import { FIREBASE_CONFIG } from '@/config/keys';
import { MAIN_CONFIG } from '@/config/main_config';
import { useAccountData } from '@/listeners/use_account_data';
import { remoteFlags } from '@/platform/remote_flags';
import { OmsService } from '@/services/oms_service';
import { createParseError, parseList } from '@/services/parse_list';
import { parseSum } from '@/services/portfolio_records';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { AppScope } from '@/stores/scopes';
import type { PortfolioPoint } from '@/stores/user_store';

const { portfolioApi } = RestApiService;
const { BASE_FIAT_ID } = MAIN_CONFIG;
const { _24H, _7D, _1M, _3M, _6M, All } = PortfolioInterval;

/** Loads how the account's value has changed. Only some users may see growth and chart. */
export function usePortfolio() {
  const appStore = useStores();
  const { userStore } = appStore;
  const { accountId } = userStore;
  const [isOffered] = useState(() => remoteFlags.isOn(FIREBASE_CONFIG.PORTFOLIO));
  const isEnabled = isOffered && userStore.validateScope(AppScope.Portfolio);
  const { data: info } = useAccountData(fetchInfo);
  const loadSeries = useCallback(
    async (id: number) => {
      const series = isEnabled && (await fetchSeries(id, () => appStore.isActive(id)));
      if (series) appStore.userStore.setPortfolioChartData(series);
    },
    [appStore, isEnabled],
  );
  useAccountData(loadSeries);

  useEffect(() => {
    // the screen doesn't use the response
    portfolioApi.portfolioGetMobileInfo(accountId, BASE_FIAT_ID).catch(() => undefined);
  }, [accountId]);

  return { isEnabled, info };
}

async function fetchInfo(accountId: number) {
  const reply = await portfolioApi.portfolioGetInfo(accountId, BASE_FIAT_ID);
  if (!reply) throw createParseError('The reply has no portfolio');
  return reply.data;
}

/** Returns one series for each interval, or undefined if the account is no longer active. */
async function fetchSeries(accountId: number, isWanted: () => boolean) {
  const productIds = OmsService.productsArray.map(({ productId }) => productId).join(',');
  const series: PortfolioPoint[][] = [];
  for (const interval of [_24H, _7D, _1M, _3M, _6M, All]) {
    const reply = await portfolioApi.portfolioGetPerformance(accountId, productIds, interval, BASE_FIAT_ID);
    if (!isWanted()) return undefined;
    if (!reply) throw createParseError('The reply has no chart data');
    series.push(parseList(reply.data, parseSum));
  }
  return series;
}
