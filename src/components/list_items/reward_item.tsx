/*
 * Draws one line of the staking reward history: a gift icon, the product with the day its period
 * was completed, and two amounts at the right. The props are the fields of the reward entry
 * itself, and the product is looked up by its id while rendering. That product supplies the symbol
 * in the title and the unit of the upper amount, while the lower amount is the notional value in
 * CAD.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/icons/icons';
import { AmountText } from '@/components/text/amount_text';
import { BaseText } from '@/components/text/base_text';
import { DATE_FORMATS } from '@/config/date_formats';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import type { StakingRewardEntry } from '@/services/staking/staking_manager';
import { i18n } from '@/translations';
import { CAD } from '@/utils/amount_text';
import { timeText } from './base_row/time_text';

/** Row of one staking reward. */
export const RewardItem = memo(function RewardItem(reward: StakingRewardEntry) {
  // The lookup may yield no product. The title then gets an empty symbol instead of the word
  // "undefined", and the rest of the row is still drawn.
  const product = OmsService.getProduct(reward.productId);
  // The outer view is marked accessible, so a screen reader treats the icon and the texts as one
  // element.
  return (
    <View accessible style={styles.row}>
      <View style={styles.icon}>
        <Icons type="materialCommunity" name="gift" size={20} color={COLORS.PICTON_BLUE} />
      </View>
      <View style={styles.texts}>
        <BaseText style={styles.title}>
          {i18n.t('staking:rewards_history.product_earned', { product: product?.symbol ?? '' })}
        </BaseText>
        <BaseText style={styles.quiet}>
          {timeText(reward.periodCompletedAt, DATE_FORMATS.DAY_MONTH_YEAR)}
        </BaseText>
      </View>
      <View style={styles.amounts}>
        <AmountText of={product} style={styles.title}>
          {reward.amount}
        </AmountText>
        <AmountText of={CAD} prefix="$" style={styles.quiet}>
          {reward.notionalAmount}
        </AmountText>
      </View>
    </View>
  );
});

/**
 * The texts take all remaining width through flex, which pushes the amounts to the right edge.
 * Width and height of the icon both use scaleHeight, and the radius is half of that, so it stays a
 * circle.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(12),
    paddingVertical: scaleHeight(12),
    borderBottomWidth: 1,
    borderBottomColor: COLORS.ATHENS_GRAY,
  },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(40),
    height: scaleHeight(40),
    borderRadius: scaleHeight(20),
    backgroundColor: COLORS.PICTON_BLUE_01,
  },
  texts: { flex: 1, gap: scaleHeight(4) },
  amounts: { alignItems: 'flex-end', gap: scaleHeight(4) },
  title: { ...TEXT.label, fontFamily: FONTS.SEMI },
  quiet: { ...TEXT.caption, color: INK.quiet },
});
