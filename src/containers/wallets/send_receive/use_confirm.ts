import { useState } from 'react';
import { Keyboard } from 'react-native';
import { sendTicket } from '@/actions/funds/send_ticket';
import { askForTwoFactor } from '@/actions/gates/ask_for_two_factor';
import { mayUse } from '@/actions/gates/may_use';
import { PolicyType } from '@/api/enums/user';
import { SCREENS_CONFIG } from '@/config/screens_config';
import type { ProductConfig } from '@/config/web_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { Sardine } from '@/services/sardine';
import { useStores } from '@/stores/context';
import { AppScope } from '@/stores/scopes';
import { authorizeWithdrawal } from './authorize_withdrawal';
import { buildCryptoTicket, formatDestination } from './send_form';
import type { Sending } from './use_send';

const { WithdrawalCryptoRiskDisclosure } = PolicyType;

/**
 * Returns the function that checks and sends the withdrawal. `isSubmitted` becomes true when the user confirms, and
 * false again if the withdrawal fails.
 */
export function useConfirm(product: ProductConfig, { network, form }: Sending) {
  const appStore = useStores();
  const { authStore, userStore } = appStore;
  const navigation = useAppNavigation();
  const { productId, symbol } = product;

  const [isSubmitted, setSubmitted] = useState(false);

  const send = async () => {
    if (!network) return;
    const { accountId, userData } = userStore;
    const { amount, address } = form;
    const build = () => {
      const sender = { accountId, userId: userData?.userId, sardineSessionKey: Sardine.withdraw() };
      return buildCryptoTicket(sender, product, network, form);
    };
    const check = () => authorizeWithdrawal(appStore, symbol, address);
    const done = () => {
      if (navigation.isFocused()) navigation.pop(2);
    };
    setSubmitted(true);
    const place = formatDestination(form, network);
    setSubmitted(await sendTicket(appStore, { productId, amount, address, place, check, build, done }));
  };

  const confirm = () => {
    Keyboard.dismiss();
    if (!mayUse(appStore, AppScope.CryptoWithdraw)) return;
    if (!authStore.is2FARequired) askForTwoFactor('wallets:access_with_2fa_funds', navigation);
    else if (!userStore.userData?.unacknowledgedPolicies?.includes(WithdrawalCryptoRiskDisclosure))
      void send();
    else {
      navigation.navigate(SCREENS_CONFIG.AUTH.POLICY_DISCLAIMER, {
        policies: [WithdrawalCryptoRiskDisclosure],
        action: () => {
          navigation.goBack();
          void send();
        },
      });
    }
  };
  return { confirm, isSubmitted };
}
