/*
 * Decides what a user can do with a stake and where each choice leads. A press first passes
 * `ifSettled`, then opens a screen, or a message if the pool is closed or redeeming is switched
 * off. Flags and amounts are those of the `view` and `panel` given at the call, so the menu has to
 * be built again after they change.
 */
import type { StackNavigationProp } from '@react-navigation/stack';
import { canRequestStaking } from '@/actions/staking/request_staking';
import { SCREENS_CONFIG } from '@/config/screens_config';
import type { RouteParams } from '@/navigation/routes/route_params';
import { alert } from '@/platform/alert';
import type { StakingSubscriptionView } from '@/services/staking/views';
import type { AppStore } from '@/stores/app_store';
import type { ChooserItem } from '@/stores/chooser_data';
import { i18n } from '@/translations';
import { decimalOrZero } from '@/utils/decimal';

const { ADD_FUNDS_STAKING, REDEEM_CONFIRMATION, REDEEM_DISCLAIMER } = SCREENS_CONFIG.STAKING;

type Panel = {
  isStakingIn: boolean;
  isStakingOut: boolean;
  isPoolClosed: boolean;
  setIsPoolModalVisible: () => void;
};

/**
 * Returns the menu items of a stake. The first one adds funds. The second one cancels the stake or, if that isn't
 * allowed, redeems the staked funds.
 */
export function getSubscriptionMenu(
  appStore: AppStore,
  navigation: Pick<StackNavigationProp<RouteParams>, 'navigate'>,
  view: StakingSubscriptionView,
  panel: Panel,
): ChooserItem[] {
  const { productId, subscriptionId, stakingAmount, pendingAmount } = view;
  const { accountId } = appStore.userStore;
  // Runs the check when the item is pressed, not when the menu is built, because the answer may
  // change while the menu is open. If the check fails, `open` isn't called.
  const ifSettled = (open: () => void) => () => {
    if (canRequestStaking(appStore, productId)) open();
  };

  const addFunds = () => {
    // A closed pool doesn't disable the item, so the user can still press it and see the message.
    if (panel.isPoolClosed) return panel.setIsPoolModalVisible();
    const { apy, payoutFrequency, minStakeAmount } = view;
    navigation.navigate(ADD_FUNDS_STAKING, {
      productId,
      id: subscriptionId,
      isDeposit: true,
      apy,
      payoutFrequency,
      minStakeAmount,
    });
  };
  const cancel = () => {
    // A new stake may be entirely pending: with 0 staked and 20 pending, 20 is passed on. An empty
    // staked amount isn't taken for 0 and is passed on as it is.
    const isPending = stakingAmount !== '' && decimalOrZero(stakingAmount).isZero();
    const amount = isPending ? pendingAmount : stakingAmount;
    navigation.navigate(REDEEM_CONFIRMATION, { productId, subscriptionId, accountId, amount });
  };
  const redeem = () => {
    if (!panel.isStakingOut) return alert('', i18n.t('redeem_funds_staking:out_disabled'));
    const { redemptionPolicies } = view;
    navigation.navigate(REDEEM_DISCLAIMER, {
      productId,
      subscriptionId,
      accountId,
      redemptionPolicies,
      amount: stakingAmount,
    });
  };

  // `isCancellationAllowed` picks both the title and the action of the second item. The two must
  // stay in step, or the label would announce something other than what the press does.
  // Unavailable items are disabled, not left out, so the order and number of items stay the same.
  return [
    {
      title: 'wallet:staking.add_funds',
      iconType: 'feather',
      iconName: 'plus-circle',
      disabled: !(view.isAddFundsAvailable && panel.isStakingIn),
      onPress: ifSettled(addFunds),
    },
    {
      title: view.isCancellationAllowed ? 'staking:common.cancel_funds' : 'wallet:staking.redeem',
      iconType: 'materialCommunity',
      iconName: 'location-exit',
      disabled: !view.isUnstakeAvailable,
      onPress: ifSettled(view.isCancellationAllowed ? cancel : redeem),
    },
  ];
}
