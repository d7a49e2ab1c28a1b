/*
 * Fills the dark card of the staking tab from a wallet entry: logo and badge at the top, rewards
 * below them, staked and pending amounts at the foot. `StakingWalletsItem` renders it only for an
 * active entry. The entry already contains the rewards in dollars, so no price is needed here,
 * unlike in `StakeFigures`.
 */
import { StyleSheet, View } from 'react-native';
import type { Decimal } from '@/api/records/staking';
import { getCardTextWidth } from '@/components/card_strip/strip_card';
import { Icons } from '@/components/icons/icons';
import { Logo } from '@/components/list_items/base_row/logo';
import { AmountText } from '@/components/text/amount_text';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import type { StakingWalletEntry } from '@/services/staking/staking_manager';
import type { TextKey } from '@/translations';
import { CAD } from '@/utils/amount_text';

/** Content of the card of a staked product. Shows the rewards, the staked amount and the pending amount. */
export function HeldStake({ entry }: { entry: StakingWalletEntry }) {
  const { productId, earned, earnedNotional, stakingAmount, pendingAmount } = entry;
  const product = OmsService.getProduct(productId);
  // Formats an amount in the product's units and passes the width of the card's text as `room`.
  // The rewards, the staked amount and the pending amount all go through here; the dollar value
  // doesn't.
  const renderAmount = (amount: Decimal) => (
    <AmountText of={product} room={ROOM} style={styles.light}>
      {amount}
    </AmountText>
  );
  // Puts a label above its amount. Used for the two rows at the foot, while the rewards have their
  // own layout because the dollar line comes between label and amount.
  const renderRow = (label: TextKey, amount: Decimal) => (
    <View>
      <BaseText textKey={label} style={styles.quiet} />
      {renderAmount(amount)}
    </View>
  );
  return (
    <>
      <View style={styles.top}>
        <Logo uri={product?.iconMobile} size={28} />
        <View style={styles.badge}>
          <BaseText textKey="wallets:staking.active" style={styles.active} />
        </View>
      </View>
      <View>
        <BaseText textKey="wallets:staking.earned" style={styles.quiet} />
        <View style={styles.earned}>
          <Icons name="arrow_up" size={8} color={COLORS.TRADEWIND} />
          <AmountText isBare of={CAD} prefix="$" style={styles.value}>
            {earnedNotional}
          </AmountText>
        </View>
        {renderAmount(earned)}
      </View>
      <View style={styles.foot}>
        {renderRow('wallets:staking.staking_amount', stakingAmount)}
        {renderRow('wallets:staking.pending_amount', pendingAmount)}
      </View>
    </>
  );
}

/**
 * Computed once, when the module loads. `renderAmount` can use it although it is declared further
 * down, because the component renders only after the whole module has been evaluated.
 */
const ROOM = getCardTextWidth(true);

/**
 * The text colours are made for a dark background, so this content would be hard to read on a card
 * without `stripCard.dark`. `marginTop: 'auto'` pushes the foot to the bottom of the card, whose
 * height is fixed.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  badge: {
    paddingHorizontal: scaleWidth(8),
    paddingVertical: scaleHeight(3),
    borderRadius: scaleHeight(8),
    backgroundColor: COLORS.TRADEWIND_02,
  },
  active: { ...TEXT.caption, color: INK_ON_DARK.rise },
  earned: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(4) },
  value: { ...TEXT.row, fontFamily: FONTS.SEMI, color: COLORS.WHITE },
  light: { ...TEXT.caption, color: COLORS.WHITE },
  quiet: { ...TEXT.caption, color: INK_ON_DARK.quiet },
  foot: { marginTop: 'auto', gap: scaleHeight(4) },
});
