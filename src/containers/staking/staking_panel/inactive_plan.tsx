import { View } from 'react-native';
import type { Decimal } from '@/api/records/staking';
import { StakeButton } from '@/components/buttons/stake_button';
import { panelCard } from './panel_card';
import { PlanHead } from './plan_head';

type Props = { productId: number; apy: Decimal; isStakingIn: boolean; onPress: () => unknown };

/** Another plan that the asset can be staked with. */
export const InactivePlan = ({ isStakingIn, onPress, ...plan }: Props) => (
  <View style={panelCard}>
    <PlanHead {...plan}>{isStakingIn ? <StakeButton onPress={onPress} /> : null}</PlanHead>
  </View>
);
