import { observer } from 'mobx-react-lite';
import { useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { AvailableStakingPlan } from '@/services/staking/views';
import { useStores } from '@/stores/context';
import { openStake } from '../open_stake';
import { InactivePlan } from './inactive_plan';
import { ReturningAmount } from './returning_amount';
import { Stake } from './stake';
import { Subscription } from './subscription';

type Props = {
  productId: number;
  /** True if the user may stake more. */
  isStakingIn: boolean;
  isStakingOut: boolean;
  /** Shows the message that the product's staking pool is full. */
  setIsPoolModalVisible: () => void;
};

/** Shows the user's stakes in a product, and the plans that are still available. */
export const StakingPanel = observer((props: Props) => {
  const { productId, isStakingIn, setIsPoolModalVisible } = props;
  const appStore = useStores();
  const navigation = useAppNavigation();
  // Re-renders the panel when the period for cancelling a new stake ends, because the stake's menu then changes.
  const [, recalculate] = useReducer((count: number) => count + 1, 0);
  const data = appStore.stakingStore.getStakingData(productId);
  const plans = data.availablePlansForProduct;

  /** Opens the list of plans, even for a single plan, because the list shows how long a plan locks the funds. */
  const stake = (availablePlans: AvailableStakingPlan[]) => {
    if (data.isPoolClosed) return setIsPoolModalVisible();
    return openStake(appStore, navigation, productId, () =>
      navigation.navigate(SCREENS_CONFIG.STAKING.PLAN_SELECTION, { plans: availablePlans, productId }),
    );
  };

  return (
    <View style={styles.panel}>
      {data.subscriptions.map((view) => (
        <Subscription
          key={view.subscriptionId}
          {...props}
          view={view}
          isPoolClosed={data.isPoolClosed}
          onCountdownEnd={recalculate}
        />
      ))}
      <ReturningAmount productId={productId} amount={data.returning} />
      {data.showStakeContainer ? (
        <Stake
          productId={productId}
          maxApy={plans.length ? data.stakeData.maxApy : undefined}
          isStakingIn={isStakingIn}
          onPress={() => stake(plans)}
        />
      ) : (
        data.inactivePlans.map(({ id, apy }) => (
          <InactivePlan
            key={id}
            productId={productId}
            apy={apy}
            isStakingIn={isStakingIn}
            onPress={() => stake(plans.filter((plan) => plan.id === id))}
          />
        ))
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  panel: { gap: scaleHeight(12), paddingHorizontal: scaleWidth(20) },
});
