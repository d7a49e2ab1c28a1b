import { useState } from 'react';
import { AppropriatenessQuestionnaireStatus } from '@/api/enums/user';
import { SCREENS_CONFIG } from '@/config/screens_config';
import type { ProductConfig } from '@/config/web_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { useStores } from '@/stores/context';
import { AppScope } from '@/stores/scopes';

const { WALLET_STAKING } = SCREENS_CONFIG.STAKING;

/** Whether a product can be staked, by this person, and the way to it. The caller must be an observer. */
export function useStaking(product: ProductConfig) {
  const { stakingStore, userStore } = useStores();
  const navigation = useAppNavigation();
  const status = userStore.userData?.stakingQuestionnaireStatus;
  const isAssessed = status === undefined || status === AppropriatenessQuestionnaireStatus.Completed;
  const isOffered =
    isAssessed && stakingStore.stakingConfigs.some(({ productId }) => productId === product.productId);
  const [mayStake] = useState(() => userStore.validateScope(AppScope.StakingStakeIn));
  return {
    isOffered,
    isAllowed: isOffered && mayStake,
    open: () => navigation.navigate(WALLET_STAKING, { wallet: product, stakingDefault: true }),
  };
}
