/*
 * Takes a bank withdrawal from the confirmation dialog to the sent request. The account id is read
 * when the dialog opens and travels through all later steps, so the request can't end up on an
 * account the user has switched to meanwhile. The ticket action receives the permission check, the
 * builder and the final navigation as callbacks.
 */
import { sendTicket } from '@/actions/funds/send_ticket';
import { mayUse } from '@/actions/gates/may_use';
import type { PayableBankAccount } from '@/api/records/bank_accounts';
import { LOGGER_CONFIG } from '@/config/keys';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { alert } from '@/platform/alert';
import { Logger } from '@/services/logger';
import { Sardine } from '@/services/sardine';
import { useStores } from '@/stores/context';
import { AppScope } from '@/stores/scopes';
import { i18n } from '@/translations';
import { amountText, CAD } from '@/utils/amount_text';
import { decimal } from '@/utils/decimal';
import { buildBankTicket } from './bank_ticket';

/**
 * Returns a function that asks for confirmation and then sends a withdrawal to a bank account. The function's promise
 * settles when the outcome is known or the user cancels.
 */
export function useWithdraw(amount: number) {
  const appStore = useStores();
  const navigation = useAppNavigation();

  const send = async (accountId: number, productId: number, account: PayableBankAccount) => {
    // The user may have switched accounts while the dialog was open. The withdrawal is then
    // dropped, and the caller's promise still settles.
    if (!appStore.isActive(accountId)) return;
    Logger.error(`${LOGGER_CONFIG.WITHDRAW_FIAT_ACTION}_0`);
    await sendTicket(appStore, {
      productId,
      amount: decimal(amount).toFixed(),
      place: i18n.t('withdrawal:bank_account', { number: account.accountNumber }),
      check: async () => mayUse(appStore, AppScope.FiatWithdraw),
      // Built inside a callback, so the Sardine key is requested only when the ticket action asks
      // for the request.
      build: () =>
        buildBankTicket({ accountId, productId, amount, sardineSessionKey: Sardine.withdraw() }, account),
      // Closes the three topmost pages, but only while this page is in front. Otherwise it would
      // close pages the user has opened since.
      done: () => {
        if (navigation.isFocused()) navigation.pop(3);
      },
    });
  };

  return (productId: number, account: PayableBankAccount) =>
    new Promise<void>((settle) => {
      const { accountId } = appStore.userStore;
      alert(
        i18n.t('withdraw:confirmation'),
        `${i18n.t('withdraw:confirm_withdraw')} ${amountText(amount, CAD)}`,
        [
          { text: i18n.t('common:cancel'), style: 'cancel', onPress: settle },
          {
            text: i18n.t('common:confirm'),
            // finally settles the promise after success, failure and an early return alike, so a
            // caller that waits for it isn't left hanging.
            onPress: () => void send(accountId, productId, account).finally(settle),
          },
        ],
      );
    });
}
