import type { StackNavigationProp } from '@react-navigation/stack';
import { canRequestStaking } from '@/actions/staking/request_staking';
import { tellFailure } from '@/actions/tell_failure';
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
  const { setIsLoaderVisible } = appStore.utilsStore;
  if (!canRequestStaking(appStore, productId)) return;
  setIsLoaderVisible(true);
  try {
    const { StakingOptIn } = DynamicPolicyGroup;
    const { dynamicPoliciesApi } = RestApiService;
    const policy = await dynamicPoliciesApi.getUnacknowledgedDynamicPolicy(StakingOptIn, productId);
    if (!navigation.isFocused()) return;
    if (policy)
      navigation.navigate(SCREENS_CONFIG.WALLETS.DYNAMIC_POLICY, { policyData: policy.data, action: open });
    else open();
  } catch (failure) {
    tellFailure(failure);
  } finally {
    setIsLoaderVisible(false);
  }
}
