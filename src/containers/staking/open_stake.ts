import type { StackNavigationProp } from '@react-navigation/stack';
import { sendWithLoader } from '@/actions/requests/send_with_loader';
import { canRequestStaking } from '@/actions/staking/request_staking';
import { DynamicPolicyGroup } from '@/api/enums/user';
import { SCREENS_CONFIG } from '@/config/screens_config';
import type { RouteParams } from '@/navigation/routes/route_params';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';

/** Opens what leads into a new stake; first what the person has to accept for it, where something waits. */
export async function openStake(
  appStore: AppStore,
  navigation: StackNavigationProp<RouteParams>,
  productId: number,
  open: () => void,
) {
  if (!canRequestStaking(appStore, productId)) return;
  const { dynamicPoliciesApi } = RestApiService;
  let policy: Awaited<ReturnType<typeof dynamicPoliciesApi.getUnacknowledgedDynamicPolicy>>;
  const read = async () => {
    policy = await dynamicPoliciesApi.getUnacknowledgedDynamicPolicy(
      DynamicPolicyGroup.StakingOptIn,
      productId,
    );
  };
  if (!(await sendWithLoader(appStore, read, { isCancellable: true })) || !navigation.isFocused()) return;
  if (policy)
    navigation.navigate(SCREENS_CONFIG.WALLETS.DYNAMIC_POLICY, { policyData: policy.data, action: open });
  else open();
}
