import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ValueChart } from '@/components/charts/portfolio_chart/value_chart';
import { Spinner } from '@/components/spinner/spinner';
import { BaseText } from '@/components/text/base_text';
import { KeyboardWrapper } from '@/components/wrappers/keyboard_wrapper';
import { COLORS, INK, SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { getUnitPrices } from '@/services/trading/unit_prices';
import { ConnectionNotice } from '@/shared/connection_notice';
import { useStores } from '@/stores/context';
import { Balance } from './balance';
import { unpricedSymbols } from './get_balance';
import { useMarketSummary } from './use_market_summary';
import { usePortfolio } from './use_portfolio';
import { useReviewPrompt } from './use_review_prompt';
import { useTotal } from './use_total';
import { WalletPanel } from './wallet_panel';

const RANGES = ['24H', '1W', '1M', '3M', '6M', 'All'];

/** What the person owns: the whole of it above, each product below. */
export const Wallets = observer(() => {
  const { userStore, utilsStore } = useStores();
  const { accountPositions, portfolioChartData } = userStore;
  const { exchangeRates } = utilsStore;
  const summary = useMarketSummary();
  const prices = useMemo(() => getUnitPrices(summary, exchangeRates), [summary, exchangeRates]);
  const total = useTotal(summary, prices);
  const { isEnabled, info } = usePortfolio();
  useReviewPrompt(isEnabled ? info?.portfolioGrowth : undefined);

  return (
    <KeyboardWrapper verticalOffset={0} style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <Balance
          total={total}
          unpriced={unpricedSymbols(accountPositions, prices)}
          info={info}
          isGrowthShown={isEnabled}
        />
        <ConnectionNotice style={styles.notice} />
        <ValueChart
          data={isEnabled && portfolioChartData.length ? portfolioChartData : undefined}
          labels={RANGES}
        >
          {isEnabled ? <Spinner /> : <BaseText textKey="wallet:no_chart" style={styles.noChart} />}
        </ValueChart>
      </ScrollView>
      <WalletPanel prices={prices} />
    </KeyboardWrapper>
  );
});

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.WHITE },
  content: { flexGrow: 1, paddingTop: SIZES.TOP_INSET + scaleHeight(14) },
  notice: { marginTop: scaleHeight(4), marginHorizontal: scaleWidth(20) },
  noChart: { ...TEXT.body, color: INK.quiet },
});
