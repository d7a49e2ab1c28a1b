/*
 * Takes the amount of a deposit and passes it on to the confirmation page. The product is looked
 * up first, and without one the user sees only that deposits are unavailable. Confirming passes
 * through a two-factor check before any navigation. The same page also lets the user report an
 * e-Transfer that never arrived, which is independent of the amount entered.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { reportDeposit } from '@/actions/funds/report_deposit';
import { askForTwoFactor } from '@/actions/gates/ask_for_two_factor';
import type { MissingInteracDepositReport } from '@/api/records/missing_deposits';
import { BaseButton } from '@/components/buttons/base_button';
import { LinkButton } from '@/components/buttons/link_button';
import { SCREENS_CONFIG } from '@/config/screens_config';
import type { ProductConfig } from '@/config/web_config';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { OmsService } from '@/services/oms_service';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { decimal } from '@/utils/decimal';
import { FiatAmount } from './fiat/fiat_amount';
import { FiatUnavailable } from './fiat/fiat_unavailable';
import { useAvailable } from './fiat/use_available';
import { MissingDepositModal } from './missing_deposit/missing_deposit_modal';

/** Page on which the user enters the amount of a deposit. */
export const DepositEntering = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'DepositEntering'>>();
  // The route may come without parameters, so the lookup has to cope with an undefined ID. A
  // missing product leads to the unavailable page.
  const product = OmsService.getProduct(params?.productId);
  if (product) return <Deposit product={product} />;
  return <FiatUnavailable title="deposit:deposit" reason="wallet:deposit_denied" />;
};

/**
 * Kept apart from the page so that its hooks run only when a product exists. As an observer, it
 * renders again when store values that it reads during rendering change.
 */
const Deposit = observer(({ product }: { product: ProductConfig }) => {
  const appStore = useStores();
  const { authStore, userStore } = appStore;
  const navigation = useAppNavigation();
  const [amount, setAmount] = useState('');
  const [isReporting, setReporting] = useState(false);
  const available = useAvailable(product.productId);

  const confirm = () => {
    // Returns without navigating when the flag isn't set, so the amount isn't passed on. The typed
    // text stays in the state of this component.
    if (!authStore.is2FARequired) return askForTwoFactor('wallets:access_with_2fa_deposit', navigation);
    Keyboard.dismiss();
    // The route carries a plain number, which the confirmation page parses again. The button is
    // disabled unless the amount is above zero, so zero isn't sent from here.
    const value = decimal(amount).toNumber();
    navigation.navigate(SCREENS_CONFIG.WALLETS.DEPOSIT_CONFIRMATION, { value, product });
  };

  // The request is wrapped in a function, so `reportDeposit` decides when it runs, and the account
  // ID is read only at that point. The result goes back to the modal that submitted the report.
  const report = (interac: MissingInteracDepositReport) => {
    const { missingDepositsApi } = RestApiService;
    const send = () => missingDepositsApi.missingDepositsSubmitInteracETransfer(userStore.accountId, interac);
    return reportDeposit(appStore, send, { text: 'deposit:receieved_deposit_ticket' });
  };

  return (
    <>
      <FiatAmount
        title="deposit:deposit"
        product={product}
        amount={amount}
        onChange={setAmount}
        focusAfter={0}
        available={available}
        footer={
          <BaseButton gradient disabled={!decimal(amount).gt(0)} onPress={confirm} text="common:confirm" />
        }
      >
        <LinkButton
          text="deposit:missing_deposit"
          onPress={() => {
            // The keyboard opened for the amount field is closed first, so that it doesn't cover
            // the report form.
            Keyboard.dismiss();
            setReporting(true);
          }}
        />
      </FiatAmount>
      <MissingDepositModal isVisible={isReporting} hide={() => setReporting(false)} submit={report} />
    </>
  );
});
