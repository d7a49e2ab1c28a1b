import { QOVA_CONFIG } from '@/config/qova_config';
import { alert } from '@/platform/alert';
import { OmsService } from '@/services/oms_service';
import type { AppStore } from '@/stores/app_store';
import type { LostWithdrawal } from '@/stores/lost_replies';
import { i18n, type TextKey } from '@/translations';
import { amountText } from '@/utils/amount_text';
import { askForCode } from '../ask_for_code';
import { mustWait } from '../lost_reply';
import { oneAtATime } from '../one_at_a_time';
import { underCover } from '../under_cover';
import { fileTicket, type TicketRequest } from './file_ticket';
import { followLostTicket } from './lost_ticket';

export type NewTicket = TicketRequest & {
  /** Where it goes, in full, for whoever gives the code. */
  place: string;
  /** What has to hold before the person is asked for a code. False ends it there; they have been told why. */
  check?: () => Promise<boolean>;
  /** Runs once the person has read that the withdrawal waits for their mail. */
  done: () => void;
};

/** The loader leaves that long after a reply, and then the person reads the outcome. */
const SETTLE_MS = 400;

/**
 * Files a withdrawal, once, with a two-factor code where the exchange wants one, and tells what became of it. Nothing
 * else leaves the account meanwhile: a second press does nothing, and whoever comes while a lost reply is looked up is
 * told to wait. Gives whether it is known to be taken.
 */
export async function sendTicket(appStore: AppStore, ticket: NewTicket): Promise<boolean> {
  const sent = await oneAtATime(`withdrawal of ${appStore.userStore.accountId}`, async () =>
    mustWait(appStore, 'withdrawal', 'withdrawal:unsettled') ? false : send(appStore, ticket),
  );
  const isTaken = typeof sent === 'object' ? await followLostTicket(appStore, sent) : sent;
  if (isTaken) tellTaken(ticket);
  return isTaken ?? false;
}

async function send(appStore: AppStore, ticket: NewTicket): Promise<boolean | LostWithdrawal> {
  const { authStore, userStore, utilsStore } = appStore;
  const { accountId } = userStore;
  if (!authStore.isSocketSessionConnected) return tellNotSent('withdrawal:not_sent');
  if (ticket.check && !(await ticket.check())) return false;
  const needsCode = QOVA_CONFIG.withdrawRequire2FA;
  const code = needsCode ? await askForCode(utilsStore, purposeOf(ticket)) : undefined;
  if (!appStore.isActive(accountId) || (needsCode && !code)) return false;

  const filed = await file(appStore, ticket, code);
  if (filed.kind === 'withdrawal') return filed;
  if (!appStore.isActive(accountId)) return false;
  if (filed.kind === 'not_sent')
    return tellNotSent(authStore.isSocketSessionConnected ? filed.reason : 'withdrawal:not_sent');
  if (filed.kind === 'refused') alert('', filed.reason || i18n.t('default_errors:unexpected_error'));
  else if (!needsCode) userStore.getAccountPosition(accountId);
  return filed.kind === 'taken';
}

const purposeOf = ({ productId, amount, place }: NewTicket) =>
  i18n.t('withdrawal:purpose', { amount: amountText(amount, OmsService.getProduct(productId)), place });

/** Under the loader, until shortly after the reply. */
const file = (appStore: AppStore, ticket: NewTicket, code?: string) =>
  underCover(appStore, async () => {
    const filed = await fileTicket(appStore, ticket, code);
    if (filed.kind !== 'withdrawal') await new Promise((resolve) => setTimeout(resolve, SETTLE_MS));
    return filed;
  });

function tellNotSent(reason: TextKey): false {
  alert(i18n.t('withdrawal:not_sent_title'), i18n.t(reason));
  return false;
}

const tellTaken = ({ done }: NewTicket) =>
  alert(i18n.t('send_receive:alert_done_title'), i18n.t('send_receive:alert_done_description'), [
    { text: i18n.t('common:ok'), onPress: done },
  ]);
