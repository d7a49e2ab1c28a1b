import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import type { StakingRedemptionPolicy } from '@/api/records/staking';
import { CardPage } from '@/components/wrappers/card_page';
import { SCREENS_CONFIG } from '@/config/screens_config';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { aboveSystemBar } from '@/platform/safe_area';
import { scaleHeight } from '@/platform/scale';
import { RedeemOption } from './redeem_option';

/** Lists the ways to redeem an amount from a stake, such as instantly or after a waiting time. */
export function ChooseRedeemPolicy() {
  const navigation = useAppNavigation();
  const { params } = useRoute<RouteProp<RouteParams, 'ChooseRedeemPolicy'>>();
  const { redemptionPolicies = [], ...redemption } = params;

  const choosePolicy = ({ type, cooldown }: StakingRedemptionPolicy, isPartial: boolean) =>
    navigation.navigate(SCREENS_CONFIG.STAKING.REDEEM_CONFIRMATION, {
      ...redemption,
      policyType: type,
      isPartial,
      delay: cooldown,
    });

  return (
    <CardPage title="staking:common.redeem_funds" contentContainerStyle={styles.options}>
      {redemptionPolicies.map((policy) => (
        <RedeemOption key={policy.type} {...redemption} policy={policy} onPress={choosePolicy} />
      ))}
    </CardPage>
  );
}

const styles = StyleSheet.create({
  options: {
    gap: scaleHeight(16),
    paddingTop: scaleHeight(16),
    paddingBottom: aboveSystemBar(scaleHeight(24)),
  },
});
