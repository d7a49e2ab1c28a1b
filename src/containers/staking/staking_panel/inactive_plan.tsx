import { View } from 'react-native';
import type { Decimal } from '@/api/records/staking';
import { StakeButton } from '@/components/buttons/stake_button';
import { panelCard } from './panel_card';
import { PlanHead } from './plan_head';

type Props = { productId: number; apy: Decimal; isStakingIn: boolean; onPress: () => unknown };

/**
 * Card for a plan in which the user hasn't staked yet. Shown if the user has a stake in a different plan of the
 * product.
 */
export const InactivePlan = ({ isStakingIn, onPress, ...plan }: Props) => (
  <View style={panelCard}>
    <PlanHead {...plan}>{isStakingIn ? <StakeButton onPress={onPress} /> : null}</PlanHead>
  </View>
);
