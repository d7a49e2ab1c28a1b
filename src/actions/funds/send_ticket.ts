import { QOVA_CONFIG } from '@/config/qova_config';
import { alert } from '@/platform/alert';
import { OmsService } from '@/services/oms_service';
import type { AppStore } from '@/stores/app_store';
import type { LostWithdrawal } from '@/stores/lost_replies';
import { i18n, type TextKey } from '@/translations';
import { amountText } from '@/utils/amount_text';
import { askForCode } from '../ask_for_code';
import { mustWaitForOutcome } from '../requests/lost_reply';
import type { MoneyResult } from '../requests/money_result';
import { oneAtATime } from '../requests/one_at_a_time';
import { withLoader } from '../requests/with_loader';
import { fileTicket, type TicketRequest } from './file_ticket';
import { lookUpLostTicket } from './lost_ticket';
import { type GetWithdrawTickets, prefetchWithdrawTickets } from './withdraw_tickets';

export type NewTicket = TicketRequest & {
  /** The full destination of the withdrawal, shown on the sheet that asks for the two-factor code. */
  place: string;
  /** Called before the app asks for a two-factor code. Must return false, and show why, if sending isn't possible. */
  check?: () => Promise<boolean>;
  /** Called when the user closes the dialog that asks them to confirm the withdrawal by email. */
  done: () => void;
};

/**
 * Time in ms between the exchange's reply and the message about the outcome. The loader stays visible during this time.
 */
const SETTLE_MS = 400;

/**
 * Sends a withdrawal request, with a two-factor code if required, and shows the outcome. Returns true if the withdrawal
 * is known to be accepted.
 */
export async function sendTicket(appStore: AppStore, ticket: NewTicket): Promise<boolean> {
  const result = await oneAtATime(`withdrawal of ${appStore.userStore.accountId}`, async () =>
    mustWaitForOutcome(appStore, 'withdrawal', 'withdrawal:unsettled') ? undefined : send(appStore, ticket),
  );
  const isAccepted =
    result?.kind === 'lost' ? await lookUpLostTicket(appStore, result.lost) : result?.kind === 'done';
  if (isAccepted) alertAccepted(ticket);
  return isAccepted;
}

/**
 * Returns undefined if the user cancelled, or can't see the outcome because they have signed out or switched accounts.
 */
async function send(appStore: AppStore, ticket: NewTicket): Promise<MoneyResult<LostWithdrawal> | undefined> {
  const { authStore, userStore, utilsStore } = appStore;
  const { accountId } = userStore;
  if (!authStore.isSocketSessionConnected) return alertNotSent();
  if (ticket.check && !(await ticket.check())) return undefined;
  // A long list takes seconds to load, so load it while the user enters the code.
  const getEarlier = prefetchWithdrawTickets(appStore, accountId, ticket.productId);
  const needsCode = QOVA_CONFIG.withdrawRequire2FA;
  const code = needsCode ? await askForCode(utilsStore, describeWithdrawal(ticket)) : undefined;
  if (!appStore.isActive(accountId) || (needsCode && !code)) return undefined;

  const result = await file(appStore, ticket, getEarlier, code);
  if (result.kind === 'lost') return result;
  if (!appStore.isActive(accountId)) return undefined;
  if (result.kind === 'not_sent')
    return alertNotSent(authStore.isSocketSessionConnected ? result.reason : undefined);
  if (result.kind === 'refused') alert('', result.reason || i18n.t('default_errors:unexpected_error'));
  else if (!needsCode) userStore.getAccountPosition(accountId);
  return result;
}

const describeWithdrawal = ({ productId, amount, place }: NewTicket) =>
  i18n.t('withdrawal:purpose', { amount: amountText(amount, OmsService.getProduct(productId)), place });

/** Sends the request, and shows the loader until `SETTLE_MS` after the reply. */
const file = (appStore: AppStore, ticket: NewTicket, getEarlier: GetWithdrawTickets, code?: string) =>
  withLoader(appStore, async () => {
    const result = await fileTicket(appStore, ticket, getEarlier, code);
    if (result.kind !== 'lost') await new Promise((resolve) => setTimeout(resolve, SETTLE_MS));
    return result;
  });

function alertNotSent(reason: TextKey = 'withdrawal:not_sent'): { kind: 'not_sent' } {
  alert(i18n.t('withdrawal:not_sent_title'), i18n.t(reason));
  return { kind: 'not_sent' };
}

const alertAccepted = ({ done }: NewTicket) =>
  alert(i18n.t('send_receive:alert_done_title'), i18n.t('send_receive:alert_done_description'), [
    { text: i18n.t('common:ok'), onPress: done },
  ]);
