import { type RouteProp, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { StakingPlan } from '@/components/list_items/staking_plan';
import { CardPage } from '@/components/wrappers/card_page';
import { SCREENS_CONFIG } from '@/config/screens_config';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { aboveSystemBar } from '@/platform/safe_area';
import { scaleHeight } from '@/platform/scale';
import type { AvailableStakingPlan } from '@/services/staking/views';

/** Lists the plans in which a product can be staked. */
export function PlanSelection() {
  const navigation = useAppNavigation();
  const { plans, productId } = useRoute<RouteProp<RouteParams, 'PlanSelection'>>().params;

  const selectPlan = useCallback(
    ({ id, apy, payoutFrequency, minStakeAmount }: AvailableStakingPlan) =>
      navigation.navigate(SCREENS_CONFIG.STAKING.ADD_FUNDS_STAKING, {
        productId,
        id,
        apy,
        payoutFrequency,
        minStakeAmount,
      }),
    [navigation, productId],
  );

  return (
    <CardPage title="staking:plan_selection.plan_selection" contentContainerStyle={styles.plans}>
      {plans.map((plan) => (
        <StakingPlan key={plan.id} plan={plan} onPress={selectPlan} />
      ))}
    </CardPage>
  );
}

const styles = StyleSheet.create({
  plans: {
    gap: scaleHeight(16),
    paddingTop: scaleHeight(16),
    paddingBottom: aboveSystemBar(scaleHeight(24)),
  },
});
