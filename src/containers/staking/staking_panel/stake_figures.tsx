/*
 * Renders the figures in the middle of a stake's card: rewards and staked amount side by side, and
 * the pending amount in a row below. The rewards arrive in the view with their dollar value, but
 * the dollar value of the staked amount is computed here from the store's price.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, type TextStyle, View } from 'react-native';
import type { Decimal } from '@/api/records/staking';
import { Icons } from '@/components/icons/icons';
import { AmountText } from '@/components/text/amount_text';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import type { StakingSubscriptionView } from '@/services/staking/views';
import { useStores } from '@/stores/context';
import { CAD } from '@/utils/amount_text';
import { decimalOrZero } from '@/utils/decimal';

/** Shows the rewards, the staked amount and the pending amount of a stake. */
export const StakeFigures = observer(({ view }: { view: StakingSubscriptionView }) => {
  const { productId, earned, earnedNotional, stakingAmount, pendingAmount } = view;
  // Read inside the observer, so the figures render again when an observable price changes.
  const price = useStores().getPriceInCad(productId);

  // Formats an amount in the product's own units. The semibold style is the default; the rewards
  // pass the quiet one, because their dollar value is the prominent figure.
  const renderAmount = (amount: Decimal, style: TextStyle = styles.amount) => (
    <AmountText of={OmsService.getProduct(productId)} style={style}>
      {amount}
    </AmountText>
  );
  // The dollar value of the stake needs both a price and an amount: 2 units at a price of 150 give
  // 300. If either is missing, `undefined` is passed on instead of 0, so an unknown value isn't
  // presented as a worthless stake. `accessible` makes screen readers treat a label and its
  // amounts as one element.
  return (
    <>
      <View style={styles.columns}>
        <View accessible style={styles.column}>
          <BaseText textKey="wallet:staking.earned" style={styles.quiet} />
          <View style={styles.earned}>
            <Icons name="arrow_up" size={8} color={COLORS.KEPPEL} />
            <AmountText isBare of={CAD} prefix="$" style={styles.amount}>
              {earnedNotional}
            </AmountText>
          </View>
          {renderAmount(earned, styles.quiet)}
        </View>
        <View accessible style={styles.column}>
          <BaseText textKey="wallet:staking.staking_amount" style={styles.quiet} />
          {renderAmount(stakingAmount)}
          <AmountText of={CAD} prefix="$" style={styles.quiet}>
            {price && stakingAmount !== '' ? decimalOrZero(stakingAmount).times(price) : undefined}
          </AmountText>
        </View>
      </View>
      <View accessible style={styles.pending}>
        <BaseText textKey="wallet:staking.pending_amount" style={styles.quiet} />
        {renderAmount(pendingAmount)}
      </View>
    </>
  );
});

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: scaleWidth(12) },
  column: { flex: 1, gap: scaleHeight(4) },
  earned: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(4) },
  amount: { ...TEXT.label, fontFamily: FONTS.SEMI },
  quiet: { ...TEXT.caption, color: INK.quiet },
  pending: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
});
