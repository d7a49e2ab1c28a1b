import { type RouteProp, useFocusEffect, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { stake } from '@/actions/staking/stake';
import { BaseButton } from '@/components/buttons/base_button';
import { CardPage } from '@/components/wrappers/card_page';
import { SCREENS_CONFIG } from '@/config/screens_config';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { OmsService } from '@/services/oms_service';
import { StakingManager } from '@/services/staking/staking_manager';
import { getSpendable } from '@/services/trading/positions';
import { AmountEntry } from '@/shared/money/amount_entry/amount_entry';
import { AmountFooter } from '@/shared/money/amount_entry/amount_footer';
import { isShortOfFunds } from '@/shared/money/amount_entry/amount_rules';
import { useStores } from '@/stores/context';
import { i18n, phrase } from '@/translations';

/** Form for the amount of a new stake, or for the amount to add to an existing stake. */
export const AddFundsStaking = observer(() => {
  const appStore = useStores();
  const { stakingStore, userStore } = appStore;
  const navigation = useAppNavigation();
  const { params } = useRoute<RouteProp<RouteParams, 'AddFundsStaking'>>();
  const { productId, id, isDeposit, apy, payoutFrequency, minStakeAmount } = params;
  const [amount, setAmount] = useState('');
  const product = OmsService.getProduct(productId);

  useFocusEffect(
    // Reloads the balance, because the user may have bought more of the product on a different screen.
    useCallback(() => userStore.getAccountPosition(userStore.accountId), [userStore]),
  );

  if (!product) return <CardPage title="add_funds_staking:title" close={navigation.popToTop} />;
  const { symbol, decimalPlaces } = product;
  const available = getSpendable(userStore.accountPositions, productId);
  const limits = { decimals: decimalPlaces, available, minimum: minStakeAmount };
  const entry = { amount, onChange: setAmount, limits };
  const canBuy = !!OmsService.getInstrumentOfPair(symbol, 'CAD');

  const confirm = async () => {
    const cancellationTime = isDeposit
      ? undefined
      : StakingManager.getCancellationDeadline(stakingStore.plans, id);
    const outcome = await stake(appStore, { productId, id, isDeposit, amount });
    if (outcome === 'refused') return;
    navigation.popToTop(); // Prevents the user from returning to the submitted form.
    if (outcome === 'done')
      navigation.navigate(SCREENS_CONFIG.STAKING.STAKING_SUCCESS, {
        productId,
        isDeposit,
        apy,
        payoutFrequency,
        amount,
        cancellationTime,
      });
  };

  return (
    <CardPage
      title="add_funds_staking:title"
      close={navigation.popToTop}
      footer={<AmountFooter {...entry} confirm={confirm} />}
    >
      <AmountEntry {...entry} product={product} label="add_funds_staking:label">
        {canBuy && isShortOfFunds(amount, limits) ? (
          <BaseButton
            gradient
            text={phrase(i18n.t('wallet:buy_coin_short', { value: symbol }))}
            onPress={() =>
              navigation.navigate(SCREENS_CONFIG.MARKETS.SIMPLE_TRADING, {
                active: symbol,
                activeFiat: 'CAD',
                isModalType: true,
              })
            }
          />
        ) : null}
      </AmountEntry>
    </CardPage>
  );
});
