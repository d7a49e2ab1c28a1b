import type { StackNavigationProp } from '@react-navigation/stack';
import { sendWithLoader } from '@/actions/requests/send_with_loader';
import { canRequestStaking } from '@/actions/staking/request_staking';
import { DynamicPolicyGroup } from '@/api/enums/user';
import { SCREENS_CONFIG } from '@/config/screens_config';
import type { RouteParams } from '@/navigation/routes/route_params';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';

/**
 * Calls `open`, which shows the form for a new stake. If the user has yet to accept a staking policy, shows that policy
 * first.
 */
export async function openStake(
  appStore: AppStore,
  navigation: StackNavigationProp<RouteParams>,
  productId: number,
  open: () => void,
) {
  if (!canRequestStaking(appStore, productId)) return;
  const { dynamicPoliciesApi } = RestApiService;
  let policy: Awaited<ReturnType<typeof dynamicPoliciesApi.getUnacknowledgedDynamicPolicy>>;
  const loadPolicy = async () => {
    policy = await dynamicPoliciesApi.getUnacknowledgedDynamicPolicy(
      DynamicPolicyGroup.StakingOptIn,
      productId,
    );
  };
  if (!(await sendWithLoader(appStore, loadPolicy, { isCancellable: true })) || !navigation.isFocused())
    return;
  if (policy)
    navigation.navigate(SCREENS_CONFIG.WALLETS.DYNAMIC_POLICY, { policyData: policy.data, action: open });
  else open();
}
