/*
 * Turns the `returning` total from `StakingPanel` into a card with a clock icon, or into nothing
 * if the total is zero at the product's precision.
 */
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/icons/icons';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, TEXT } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { i18n } from '@/translations';
import { amountText } from '@/utils/amount_text';
import type { BigNumber } from '@/utils/decimal';
import { panelCard } from './panel_card';

/** Shows the amount that was redeemed from a stake but hasn't returned to the balance yet. */
export function ReturningAmount({ productId, amount }: { productId: number; amount: BigNumber }) {
  const product = OmsService.getProduct(productId);
  // Rounding comes before the comparison, so a tiny remainder can't produce a card that reads as
  // zero: with 2 decimal places, 0.004 becomes 0 and hides the card, while 0.01 shows it. For an
  // unknown product, the amount is rounded to a whole number.
  if (!amount.dp(product?.decimalPlaces ?? 0).gt(0)) return null;
  return (
    <View accessible style={[panelCard, styles.card]}>
      <Icons type="ant" name="clockcircleo" size={14} color={COLORS.PICTON_BLUE} />
      <BaseText style={styles.text}>
        {i18n.t('wallet:staking.returning', { amount: amountText(amount, product) })}
      </BaseText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  text: { ...TEXT.label, flex: 1, color: INK.quiet },
});
