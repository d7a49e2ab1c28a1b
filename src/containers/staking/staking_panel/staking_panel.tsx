import { observer } from 'mobx-react-lite';
import { useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { openStake } from '../open_stake';
import { InactivePlan } from './inactive_plan';
import { Returning } from './returning';
import { Stake } from './stake';
import { Subscription } from './subscription';

const { PLAN_SELECTION, ADD_FUNDS_STAKING } = SCREENS_CONFIG.STAKING;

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

  const stake = (open: () => void) =>
    data.isPoolClosed ? setIsPoolModalVisible() : openStake(appStore, navigation, productId, open);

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
          onPress={() => stake(() => navigation.navigate(PLAN_SELECTION, { plans, productId }))}
        />
      ) : (
        data.inactivePlans.map((plan) => (
          <InactivePlan
            key={plan.id}
            productId={productId}
            apy={plan.apy}
            isStakingIn={isStakingIn}
            onPress={() => stake(() => navigation.navigate(ADD_FUNDS_STAKING, plan))}
          />
        ))
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  panel: { gap: scaleHeight(12), paddingHorizontal: scaleWidth(20) },
});
