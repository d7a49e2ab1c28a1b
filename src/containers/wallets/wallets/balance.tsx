import { observer } from 'mobx-react-lite';
import type { PortfolioInfo } from '@/api/records/portfolio';
import { Totals } from '@/components/totals/totals';
import type { Level1Map } from '@/services/trading/level1';
import type { UnitPrices } from '@/services/trading/portfolio';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { getUnpricedSymbols } from './get_balance';
import { useTotal } from './use_total';

type Props = {
  summary: Level1Map;
  prices: UnitPrices;
  info?: PortfolioInfo;
  /** True to show how much the portfolio has grown. False for users without access to the portfolio analysis. */
  isGrowthShown: boolean;
};

/** Shows the total value of the account, its growth, and the totals of deposits and withdrawals. */
export const Balance = observer(({ summary, prices, info, isGrowthShown }: Props) => {
  const total = useTotal(summary, prices);
  const unpriced = getUnpricedSymbols(useStores().userStore.accountPositions, prices);
  const growth = info && {
    isLoss: info.portfolioGrowth < 0,
    percent: Math.abs(info.portfolioGrowth),
    amount: info.totalProfit,
  };
  return (
    <Totals
      title="wallets:title"
      total={total}
      note={
        total && unpriced.length ? i18n.t('wallets:unpriced', { symbols: unpriced.join(', ') }) : undefined
      }
      gain={isGrowthShown ? growth : undefined}
      rows={[
        { label: 'wallets:deposits', value: info?.totalInvested },
        { label: 'wallets:withdrawals', value: info?.totalWithdrawal },
        { label: 'wallets:total_pnl', value: info?.totalProfit },
      ]}
    />
  );
});
