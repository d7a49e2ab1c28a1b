/*
 * Loads the history of the account's value and draws it under the labels of the time ranges. A
 * loaded series goes into the user store first, and the chart reads it from there, while the load
 * state only feeds the notice inside the chart. When the chart is disabled, nothing is requested
 * and a short text takes the place of the notice.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { ValueChart } from '@/components/charts/portfolio_chart/value_chart';
import { LoadingNotice } from '@/components/loading_notice';
import { BaseText } from '@/components/text/base_text';
import { INK, TEXT } from '@/config/theme';
import { useAccountData } from '@/listeners/use_account_data';
import type { AppStore } from '@/stores/app_store';
import { useStores } from '@/stores/context';
import { fetchSeries } from './fetch_series';

const RANGES = ['24H', '1W', '1M', '3M', '6M', 'All'];

/**
 * The account id is fixed when the load starts, so the callback lets fetchSeries ask later whether
 * that account is still the active one.
 */
const fetchChart = async (accountId: number, appStore: AppStore, isEnabled: boolean) =>
  isEnabled ? fetchSeries(accountId, () => appStore.isActive(accountId)) : undefined;

/** Chart of the account's value over time, for users who may see it. */
export const ValueHistory = observer(({ isEnabled }: { isEnabled: boolean }) => {
  const appStore = useStores();
  const { portfolioChartData, setPortfolioChartData } = appStore.userStore;
  const loadState = useAccountData(fetchChart, appStore, isEnabled);
  const { data } = loadState;
  // Writes to the store after rendering, because this component also observes the stored series.
  // Undefined data, as in the disabled case, leaves that series untouched.
  useEffect(() => {
    if (data) setPortfolioChartData(data);
  }, [data, setPortfolioChartData]);

  // An empty series is passed as undefined, the same as a disabled chart.
  return (
    <ValueChart
      data={isEnabled && portfolioChartData.length ? portfolioChartData : undefined}
      labels={RANGES}
    >
      {isEnabled ? (
        <LoadingNotice {...loadState} />
      ) : (
        <BaseText textKey="wallet:no_chart" style={styles.noChart} />
      )}
    </ValueChart>
  );
});

const styles = StyleSheet.create({ noChart: { ...TEXT.body, color: INK.quiet } });
