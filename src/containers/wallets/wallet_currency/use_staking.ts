import { mayStake } from '@/actions/gates/staking_standing';
import { SCREENS_CONFIG } from '@/config/screens_config';
import type { ProductConfig } from '@/config/web_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { useStores } from '@/stores/context';

const { WALLET_STAKING } = SCREENS_CONFIG.STAKING;

/**
 * Returns whether the exchange offers staking for a product, whether the user may stake it, and a function that opens
 * its staking page. The calling component must be an observer.
 */
export function useStaking(product: ProductConfig) {
  const { stakingStore, userStore } = useStores();
  const navigation = useAppNavigation();
  const isOffered = stakingStore.stakingConfigs.some(({ productId }) => productId === product.productId);
  return {
    isOffered,
    isAllowed: isOffered && mayStake(userStore),
    open: () => navigation.navigate(WALLET_STAKING, { wallet: product, stakingDefault: true }),
  };
}
