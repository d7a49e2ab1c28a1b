import type { PortfolioInfo } from '@/api/records/portfolio';
import { Totals } from '@/components/totals/totals';
import { i18n } from '@/translations';

type Props = {
  /** In Canadian dollars. */
  total?: string;
  /** The symbols of what the total lacks. */
  unpriced: readonly string[];
  info?: PortfolioInfo;
  /** May see how the portfolio has grown. */
  isGrowthShown: boolean;
};

/** What the account is worth, and how it came to that. */
export function Balance({ total, unpriced, info, isGrowthShown }: Props) {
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
}
