import { StyleSheet, View } from 'react-native';
import { StakeButton } from '@/components/buttons/stake_button';
import { BaseText } from '@/components/text/base_text';
import { INK, TEXT } from '@/config/theme';
import { i18n } from '@/translations';
import { decimal } from '@/utils/decimal';
import { StakeOverlay } from '../stake_overlay';
import { panelCard } from './panel_card';
import { PlanHead } from './plan_head';

type Props = {
  productId: number;
  /** Highest annual yield of the product's plans, in percent. Undefined if no plan accepts new stakes. */
  maxApy?: number;
  isStakingIn: boolean;
  onPress: () => unknown;
};

/** Card with a "Stake" button, for a product that the user hasn't staked yet. */
export const Stake = ({ productId, maxApy, isStakingIn, onPress }: Props) => (
  <View style={panelCard}>
    <PlanHead
      productId={productId}
      below={
        maxApy === undefined ? null : (
          <BaseText style={styles.apy}>
            {i18n.t('staking:common.up_to', { apy: decimal(maxApy).toFixed(2) })}
          </BaseText>
        )
      }
    >
      {isStakingIn && maxApy !== undefined ? <StakeButton onPress={onPress} /> : null}
    </PlanHead>
    <StakeOverlay productId={productId} />
  </View>
);

const styles = StyleSheet.create({ apy: { ...TEXT.detail, color: INK.rise } });
