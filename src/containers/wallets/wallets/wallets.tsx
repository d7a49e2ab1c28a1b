import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PortfolioChart } from '@/components/charts/portfolio_chart/portfolio_chart';
import { Spinner } from '@/components/spinner/spinner';
import { BaseText } from '@/components/text/base_text';
import { KeyboardWrapper } from '@/components/wrappers/keyboard_wrapper';
import { COLORS, INK, SIZES, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { getUnitPrices } from '@/services/trading/unit_prices';
import { useStores } from '@/stores/context';
import { Balance } from './balance';
import { getBalance } from './get_balance';
import { useMarketSummary } from './use_market_summary';
import { usePortfolio } from './use_portfolio';
import { useReviewPrompt } from './use_review_prompt';
import { WalletPanel } from './wallet_panel';

const RANGES = ['24H', '1W', '1M', '3M', '6M', 'All'];

/** What the person owns: the whole of it above, each product below. */
export const Wallets = observer(() => {
  const { stakingStore, userStore, utilsStore } = useStores();
  const { accountPositions, portfolioChartData } = userStore;
  const { exchangeRates } = utilsStore;
  const summary = useMarketSummary();
  const prices = useMemo(() => getUnitPrices(summary, exchangeRates), [summary, exchangeRates]);
  const staked = stakingStore.isKnown ? stakingStore.stakingWalletsData.amount : undefined;
  const { isEnabled, info } = usePortfolio();
  useReviewPrompt(isEnabled ? info?.portfolioGrowth : undefined);

  const chart = portfolioChartData.length ? (
    <PortfolioChart
      data={portfolioChartData}
      labels={RANGES}
      width={SIZES.WIDTH}
      height={CHART_HEIGHT}
      color={COLORS.PICTON_BLUE}
      priceIncrement={0.01}
    />
  ) : (
    <Spinner />
  );

  return (
    <KeyboardWrapper verticalOffset={0} style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <Balance
          total={getBalance(accountPositions, summary, prices, exchangeRates, staked)}
          info={info}
          isGrowthShown={isEnabled}
        />
        <View style={styles.chart}>
          {isEnabled ? chart : <BaseText textKey="wallet:no_chart" style={styles.noChart} />}
        </View>
      </ScrollView>
      <WalletPanel prices={prices} />
    </KeyboardWrapper>
  );
});

const CHART_HEIGHT = scaleHeight(145);

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.WHITE },
  content: { flexGrow: 1, paddingTop: SIZES.TOP_INSET + scaleHeight(14) },
  chart: {
    flexGrow: 1,
    justifyContent: 'center',
    alignItems: 'center',
    minHeight: CHART_HEIGHT + scaleHeight(80),
  },
  noChart: { ...TEXT.body, color: INK.quiet },
});
