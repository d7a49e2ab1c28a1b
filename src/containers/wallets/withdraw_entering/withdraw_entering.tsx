/*
 * Takes the amount to withdraw, checks it against the balance and the fee, and passes both figures
 * to the confirmation page. The fee comes from the engine, with a default until it arrives, and is
 * bundled with the available balance for all the checks. Typed text and the buttons for a part of
 * the balance go through the same change function, so the fee appears by the same rule for both.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { askForTwoFactor } from '@/actions/gates/ask_for_two_factor';
import { BaseButton } from '@/components/buttons/base_button';
import { QOVA_CONFIG } from '@/config/qova_config';
import { SCREENS_CONFIG } from '@/config/screens_config';
import type { ProductConfig } from '@/config/web_config';
import { useAccountData } from '@/listeners/use_account_data';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { animateLayout } from '@/platform/layout_animation';
import { OmsService } from '@/services/oms_service';
import { WebSocketManager } from '@/services/web_socket_manager';
import { PartButtons } from '@/shared/money/amount_entry/part_buttons';
import { useStores } from '@/stores/context';
import { decimal } from '@/utils/decimal';
import { FiatAmount } from '../fiat/fiat_amount';
import { FiatUnavailable } from '../fiat/fiat_unavailable';
import { useAvailable } from '../fiat/use_available';
import { canWithdraw, exceedsFunds, partOfFunds } from './withdraw_rules';

/** Page on which the user enters how many Canadian dollars to withdraw. */
export const WithdrawEntering = () => {
  // The form is a separate component, so its hooks run only when a product exists and it never has
  // to handle a missing one.
  const product = OmsService.getProduct('CAD');
  if (product) return <Withdrawal product={product} />;
  return <FiatUnavailable title="withdraw:withdraw" reason="wallet:withdraw_denied" />;
};

/** Fee in Canadian dollars, used until the engine's fee has loaded. */
const DEFAULT_FEE = 25;

/**
 * Resolves to undefined when there is no reply, and the form then keeps its default fee.
 */
async function fetchFee(AccountId: number): Promise<number | undefined> {
  const payload = {
    OMSId: QOVA_CONFIG.apConfig.omsId,
    ProductId: OmsService.getProduct('CAD')?.productId ?? 0,
    AccountId,
  };
  return (await WebSocketManager.request('GetWithdrawFee', payload))?.FeeAmount;
}

const Withdrawal = observer(({ product }: { product: ProductConfig }) => {
  const { authStore } = useStores();
  const navigation = useAppNavigation();
  const [amount, setAmount] = useState('');
  const [isFeeShown, setFeeShown] = useState(false);
  const fee = useAccountData(fetchFee).data || DEFAULT_FEE;
  const available = useAvailable(product.productId);
  const funds = { available, fee };

  // An empty field or a balance that is still unknown isn't reported as a problem. The confirm
  // button has its own check in canWithdraw.
  const isTooMuch = Boolean(amount) && available !== undefined && exceedsFunds(amount, funds);

  /**
   * Changes the amount. The fee is hidden at first. When the amount and the fee together exceed the balance, the fee
   * appears, and it stays visible from then on.
   */
  const change = (text: string) => {
    // The check below uses the new text, because the amount in state changes only with the next
    // render. With 100 available and a fee of 25, typing 80 needs 105, so the fee appears.
    // Shortening the amount to 8 afterwards doesn't hide it again.
    setAmount(text);
    if (isFeeShown || !exceedsFunds(text, funds)) return;
    // Comes before the state change, so that the layout change which follows is the one animated.
    animateLayout();
    setFeeShown(true);
  };

  const confirm = () => {
    // While this flag is false, the press goes to the two-factor request and the confirmation page
    // isn't opened.
    if (!authStore.is2FARequired) return askForTwoFactor('wallets:access_with_2fa_funds', navigation);
    Keyboard.dismiss();
    // The field holds text, but the confirmation page takes a number. It reads the two parameters
    // by these names and would fall back to zero for a missing one.
    const value = decimal(amount).toNumber();
    navigation.navigate(SCREENS_CONFIG.WALLETS.WITHDRAW_CONFIRMATION, { value, fee });
  };

  // The error message and the fee line are independent: a smaller amount clears the message, while
  // the fee stays. The part buttons wait for the balance, since a part of an unknown balance can't
  // be computed.
  return (
    <FiatAmount
      title="withdraw:withdraw"
      product={product}
      amount={amount}
      onChange={change}
      problem={isTooMuch ? 'add_funds_staking:not_enough_funds_extended' : undefined}
      focusAfter={500}
      fee={isFeeShown ? fee : undefined}
      available={available}
      footer={
        <>
          <BaseButton
            gradient
            disabled={!canWithdraw(amount, funds)}
            onPress={confirm}
            text="common:confirm"
          />
          <PartButtons
            choose={(part) => change(partOfFunds(part, funds))}
            disabled={available === undefined}
          />
        </>
      }
    />
  );
});
