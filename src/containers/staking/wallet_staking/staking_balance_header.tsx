/*
 * Renders the card above the staking panel, with the available balance in CAD and in the product,
 * the total reward and the pending reward. The CAD figure comes from the wallet record, the
 * product amount from the `balance` prop, and the rewards from the staking store. Gaining focus
 * triggers a request for the account's positions, and the wallet record is tied to `balance`
 * through its own reload hook. The card stays hidden until the wallet is there, and also when
 * there is neither a balance nor a stake to report.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Decimal } from '@/api/records/staking';
import { Logo } from '@/components/list_items/base_row/logo';
import { AmountText } from '@/components/text/amount_text';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK, SIZES, TEXT } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import { useReloadOnFocus } from '@/listeners/use_reload_on_focus';
import { useWalletRecord } from '@/listeners/use_wallet_record';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { CAD } from '@/utils/amount_text';
import { decimalIfKnown } from '@/utils/decimal';

type Props = {
  product: ProductConfig;
  /** Amount of the product that is available for staking. Undefined if unknown. */
  balance?: string;
};

/** Shows how much of a product is available for staking, and the rewards from existing stakes. */
export const StakingBalanceHeader = observer(({ product, balance }: Props) => {
  const { stakingStore, userStore } = useStores();
  const { productId, iconMobile } = product;
  const { data: wallet, reload } = useWalletRecord(productId);
  useReloadOnFocus(reload, balance); // Reloads the wallet's value in CAD when its balance changes.
  // `useCallback` keeps the effect's identity stable. With a new function on each render,
  // `useFocusEffect` would run again after every render and repeat the request while the page is
  // in focus. The account id is read when the effect runs, so a changed id takes effect at the
  // next focus.
  useFocusEffect(useCallback(() => userStore.getAccountPosition(userStore.accountId), [userStore]));

  const { total, subscriptions } = stakingStore.getStakingData(productId);
  // One amount at or below zero is enough. With `availableCad` at 12.50 and `balance` at '0',
  // `isEmpty` is true, and the card then depends on whether there are subscriptions.
  const isEmpty = [wallet?.availableCad, balance].some((amount) => decimalIfKnown(amount).lte(0));
  // A user who has staked everything has no balance left but still earns rewards, so one
  // subscription keeps the card visible. This return has to stay below the hooks, because React
  // needs the same hooks in the same order on each render.
  if (!wallet || (isEmpty && !subscriptions.length)) return null;

  const renderReward = (amount: Decimal) => (
    <AmountText of={product} room={COLUMN} style={styles.reward}>
      {amount}
    </AmountText>
  );
  return (
    <View style={styles.card}>
      <View accessible style={styles.row}>
        <BaseText textKey="staking:balance_header.available_balance" style={styles.quiet} />
        <AmountText of={CAD} prefix="$" style={styles.quiet}>
          {wallet.availableCad}
        </AmountText>
      </View>
      <View accessible style={styles.balance}>
        <Logo uri={iconMobile} size={24} />
        <AmountText of={product} style={styles.amount}>
          {balance}
        </AmountText>
      </View>
      <View style={styles.columns}>
        <View accessible style={styles.column}>
          <BaseText textKey="staking:balance_header.total_reward" style={styles.quiet} />
          {renderReward(total.totalProfit)}
          <AmountText of={CAD} prefix="$" style={styles.quiet}>
            {total.totalProfitNotional}
          </AmountText>
        </View>
        <View accessible style={styles.column}>
          <BaseText textKey="staking:balance_header.pending_reward" style={styles.quiet} />
          {renderReward(total.totalPendingReward)}
        </View>
      </View>
    </View>
  );
});

const GAP = scaleWidth(12);
/**
 * Width of one reward column: the screen without the card's margin (20) and padding (16) on both
 * sides and without the gap, halved. On a screen 375 wide with a scale of 1, that is (375 - 72 -
 * 12) / 2 = 145.5. The numbers repeat those in `styles.card`, so change them together.
 */
const COLUMN = (SIZES.WIDTH - 2 * scaleWidth(20 + 16) - GAP) / 2;

const styles = StyleSheet.create({
  card: {
    gap: scaleHeight(12),
    marginHorizontal: scaleWidth(20),
    padding: scaleWidth(16),
    borderRadius: scaleHeight(16),
    backgroundColor: COLORS.WHITE,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  balance: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  amount: { ...TEXT.title, flexShrink: 1 },
  columns: { flexDirection: 'row', gap: GAP },
  column: { flex: 1, gap: scaleHeight(4) },
  reward: { ...TEXT.row, fontFamily: FONTS.SEMI },
  quiet: { ...TEXT.caption, color: INK.quiet },
});
