import { StyleSheet, View } from 'react-native';
import { StakeButton } from '@/components/buttons/stake_button';
import { BaseText } from '@/components/text/base_text';
import { INK, TEXT } from '@/config/theme';
import { i18n } from '@/translations';
import { decimal } from '@/utils/decimal';
import { StakeWorking } from '../stake_working/stake_working';
import { panelCard } from './panel_card';
import { PlanHead } from './plan_head';

type Props = {
  productId: number;
  /** Absent while no plan takes stakes. */
  maxApy?: number;
  isStakingIn: boolean;
  onPress: () => unknown;
};

/** Invites to stake an asset of which nothing is staked. */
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
    <StakeWorking productId={productId} />
  </View>
);

const styles = StyleSheet.create({ apy: { ...TEXT.detail, color: INK.rise } });
