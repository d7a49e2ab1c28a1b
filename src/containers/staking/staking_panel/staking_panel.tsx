import { observer } from 'mobx-react-lite';
import { useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import type { AvailableStakingPlan } from '@/stores/staking/views';
import { openStake } from '../open_stake';
import { InactivePlan } from './inactive_plan';
import { Returning } from './returning';
import { Stake } from './stake';
import { Subscription } from './subscription';

type Props = {
  productId: number;
  /** What the person may do. */
  isStakingIn: boolean;
  isStakingOut: boolean;
  /** Tells that the product's pool is full. */
  setIsPoolModalVisible: () => void;
};

/** An asset's stakes, and the plans that it can still be staked with. */
export const StakingPanel = observer((props: Props) => {
  const { productId, isStakingIn, setIsPoolModalVisible } = props;
  const appStore = useStores();
  const navigation = useAppNavigation();
  // what a stake allows hangs on the clock, too
  const [, workOutAnew] = useReducer((count: number) => count + 1, 0);
  const data = appStore.stakingStore.getStakingData(productId);
  const plans = data.availablePlansForProduct;

  /** Also a single plan is shown first: there it says how long it keeps the coins. */
  const stake = (offered: AvailableStakingPlan[]) => {
    if (data.isPoolClosed) return setIsPoolModalVisible();
    return openStake(appStore, navigation, productId, () =>
      navigation.navigate(SCREENS_CONFIG.STAKING.PLAN_SELECTION, { plans: offered, productId }),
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
          onCountdownEnd={workOutAnew}
        />
      ))}
      <Returning productId={productId} amount={data.returning} />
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
