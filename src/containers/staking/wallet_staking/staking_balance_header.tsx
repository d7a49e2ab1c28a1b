import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Decimal } from '@/api/records/staking';
import { Logo } from '@/components/list_items/base_row/logo';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import { useRenewal } from '@/listeners/use_renewal';
import { useWalletRecord } from '@/listeners/use_wallet_record';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { decimalOrZero } from '@/utils/decimal';

type Props = { product: ProductConfig; balance: string };

/** What is free to be staked, and what the stakes have brought. */
export const StakingBalanceHeader = observer(({ product, balance }: Props) => {
  const { stakingStore, userStore } = useStores();
  const { productId, symbol, iconMobile, decimalPlaces } = product;
  const { data: wallet, reload } = useWalletRecord(productId);
  useRenewal(reload, balance); // another balance has another value
  useFocusEffect(useCallback(() => userStore.getAccountPosition(userStore.accountId), [userStore]));

  const { total } = stakingStore.getStakingData(productId);
  const value = decimalOrZero(wallet?.availableCad);
  if (value.isZero() || decimalOrZero(balance).isZero()) return null;

  const isLong = [total.totalProfit, total.totalPendingReward].some(
    (amount) => decimalOrZero(amount).toFixed().length > 9,
  );
  const reward = (amount: Decimal) => (
    <NumberText
      decimalScale={decimalOrZero(amount).lt(100) ? 8 : 4}
      fixedDecimalScale={false}
      suffix={` ${symbol}`}
      style={isLong ? styles.longReward : styles.reward}
    >
      {amount}
    </NumberText>
  );
  return (
    <View style={styles.card}>
      <View accessible style={styles.line}>
        <BaseText textKey="staking:balance_header.available_balance" style={styles.quiet} />
        <NumberText cutLength={9} prefix="$" suffix=" CAD" style={styles.quiet}>
          {value}
        </NumberText>
      </View>
      <View accessible style={styles.balance}>
        <Logo uri={iconMobile} size={24} />
        <NumberText
          decimalScale={decimalPlaces}
          fixedDecimalScale={false}
          suffix={` ${symbol}`}
          style={styles.amount}
        >
          {balance}
        </NumberText>
      </View>
      <View style={styles.columns}>
        <View accessible style={styles.column}>
          <BaseText textKey="staking:balance_header.total_reward" style={styles.quiet} />
          {reward(total.totalProfit)}
          <NumberText cutLength={9} prefix="$" suffix=" CAD" style={styles.quiet}>
            {total.totalProfitNotional}
          </NumberText>
        </View>
        <View accessible style={styles.column}>
          <BaseText textKey="staking:balance_header.pending_reward" style={styles.quiet} />
          {reward(total.totalPendingReward)}
        </View>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    gap: scaleHeight(12),
    marginHorizontal: scaleWidth(20),
    padding: scaleWidth(16),
    borderRadius: scaleHeight(16),
    backgroundColor: COLORS.WHITE,
  },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  balance: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  amount: { ...TEXT.title, flexShrink: 1 },
  columns: { flexDirection: 'row', gap: scaleWidth(12) },
  column: { flex: 1, gap: scaleHeight(4) },
  reward: { ...TEXT.row, fontFamily: FONTS.SEMI },
  longReward: { ...TEXT.caption, fontFamily: FONTS.SEMI },
  quiet: { ...TEXT.caption, color: INK.quiet },
});
