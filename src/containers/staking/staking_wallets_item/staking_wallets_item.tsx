import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { StakeButton } from '@/components/buttons/stake_button';
import { stripCard } from '@/components/card_strip/strip_card';
import { FixedTextSize } from '@/components/text/text_size';
import { SIZES } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import type { StakingWalletEntry } from '@/services/staking/staking_manager';
import { StakeOverlay } from '../stake_overlay';
import { HeldStake } from './held_stake';
import { Invitation } from './invitation';

type Props = {
  entry: StakingWalletEntry;
  /** True if the user must complete the staking assessment before staking more. */
  isStakingBlocked: boolean;
  isStakingIn: boolean;
  onPress: () => void;
  onPressStake: () => unknown;
};

/** Card for a product in the staking tab. It is dark if the user has staked the product. */
export function StakingWalletsItem({ entry, isStakingBlocked, isStakingIn, onPress, onPressStake }: Props) {
  const { isActive, plans } = entry;
  return (
    <View style={[stripCard.card, styles.card, isActive && stripCard.dark]}>
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={0.8}
        disabled={isStakingBlocked && !isActive}
        onPress={onPress}
        style={styles.content}
      >
        <FixedTextSize value>
          {isActive ? <HeldStake entry={entry} /> : <Invitation entry={entry} />}
        </FixedTextSize>
      </TouchableOpacity>
      {!isActive && plans.length && isStakingIn ? (
        <StakeButton disabled={isStakingBlocked} onPress={onPressStake} />
      ) : null}
      <StakeOverlay productId={entry.productId} isDark={isActive} />
    </View>
  );
}

/** Height of a card in the staking tab. The minimum leaves enough room for the "Stake" button on short phones. */
export const CARD_HEIGHT = Math.max(SIZES.HEIGHT * 0.28, 196);

const styles = StyleSheet.create({
  card: { height: CARD_HEIGHT },
  content: { flex: 1, gap: scaleHeight(6) },
});
