/*
 * Puts the wallets page together and passes shared data to its parts. Market data and exchange
 * rates become one set of unit prices, which both the balance and the cards use, so the two can't
 * disagree about a price. The portfolio hook decides whether growth and the chart are shown and
 * supplies the figures for the balance.
 */
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { KeyboardWrapper } from '@/components/wrappers/keyboard_wrapper';
import { COLORS, SIZES } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { getUnitPrices } from '@/services/trading/unit_prices';
import { ConnectionNotice } from '@/shared/connection_notice';
import { useStores } from '@/stores/context';
import { Balance } from './balance';
import { useMarketSummary } from './use_market_summary';
import { usePortfolio } from './use_portfolio';
import { useReviewPrompt } from './use_review_prompt';
import { ValueHistory } from './value_history';
import { WalletPanel } from './wallet_panel';

/** The wallets tab. Shows the value of the whole account, a chart of this value, and a card for each product. */
export const Wallets = observer(() => {
  const { exchangeRates } = useStores().utilsStore;
  const summary = useMarketSummary();
  // Recomputed only when the summary or the rates are replaced, so other renders pass the same
  // object down to the balance and the panel.
  const prices = useMemo(() => getUnitPrices(summary, exchangeRates), [summary, exchangeRates]);
  const { isEnabled, info } = usePortfolio();
  // The hook is called on every render, as React requires. While the portfolio is disabled it gets
  // undefined instead of a growth figure.
  useReviewPrompt(isEnabled ? info?.portfolioGrowth : undefined);

  // The panel sits outside the vertical scroll view, so the cards stay in place while the balance
  // and the chart scroll.
  return (
    <KeyboardWrapper verticalOffset={0} style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <Balance summary={summary} prices={prices} info={info} isGrowthShown={isEnabled} />
        <ConnectionNotice style={styles.notice} />
        <ValueHistory isEnabled={isEnabled} />
      </ScrollView>
      <WalletPanel prices={prices} />
    </KeyboardWrapper>
  );
});

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.WHITE },
  content: { flexGrow: 1, paddingTop: SIZES.TOP_INSET + scaleHeight(14) },
  notice: { marginTop: scaleHeight(4), marginHorizontal: scaleWidth(20) },
});
