import { StyleSheet, View } from 'react-native';
import type { PortfolioInfo } from '@/api/records/portfolio';
import { Icons } from '@/components/icons/icons';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n, type TextKey } from '@/translations';
import { Figure } from './figure';

type Props = {
  /** In Canadian dollars. */
  total?: string;
  info?: PortfolioInfo;
  /** May see how the portfolio has grown. */
  isGrowthShown: boolean;
};

/** What the account is worth, and how it came to that. */
export function Balance({ total, info, isGrowthShown }: Props) {
  const row = (title: TextKey, value?: number) => (
    <View style={styles.row}>
      <BaseText textKey={title} style={styles.quiet} />
      <Figure value={value} prefix="$" style={styles.value} />
    </View>
  );
  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <BaseText accessibilityRole="header" textKey="wallets:title" style={styles.title} />
        {info && isGrowthShown ? <Growth {...info} /> : null}
      </View>
      <View style={styles.total}>
        <Figure value={total} prefix="$" style={styles.sum} />
        <BaseText textKey="currency:cad" style={styles.currency} />
      </View>
      {row('wallets:deposits', info?.totalInvested)}
      {row('wallets:withdrawals', info?.totalWithdrawal)}
      {row('wallets:total_pnl', info?.totalProfit)}
    </View>
  );
}

function Growth({ portfolioGrowth, totalProfit }: PortfolioInfo) {
  const hasFallen = portfolioGrowth < 0;
  const color = hasFallen ? INK.fall : INK.rise;
  return (
    <View style={[styles.badge, hasFallen && styles.fallen]}>
      <Icons
        accessibilityLabel={i18n.t(hasFallen ? 'spoken:down' : 'spoken:up')}
        name="arrow_up"
        size={8}
        color={color}
        style={hasFallen && styles.down}
      />
      <NumberText fixedDecimalScale={false} suffix="%" style={[styles.growth, { color }]}>
        {Math.abs(portfolioGrowth)}
      </NumberText>
      <NumberText fixedDecimalScale={false} prefix="( $" suffix=")" style={[styles.growth, { color }]}>
        {totalProfit}
      </NumberText>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: scaleWidth(20) },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: scaleHeight(44),
  },
  title: TEXT.heading,
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(4),
    paddingHorizontal: scaleWidth(10),
    paddingVertical: scaleHeight(6),
    borderRadius: scaleHeight(8),
    backgroundColor: COLORS.KEPPEL_01,
  },
  fallen: { backgroundColor: COLORS.MANDY_01 },
  down: { transform: [{ rotate: '180deg' }] },
  growth: { fontFamily: FONTS.MEDIUM },
  total: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: scaleWidth(6),
    marginTop: scaleHeight(6),
    marginBottom: scaleHeight(12),
  },
  sum: TEXT.figure,
  currency: { ...TEXT.row, fontFamily: FONTS.REGULAR, color: INK.quiet },
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: scaleHeight(4) },
  quiet: { ...TEXT.label, fontFamily: FONTS.REGULAR, color: INK.quiet },
  value: TEXT.label,
});
