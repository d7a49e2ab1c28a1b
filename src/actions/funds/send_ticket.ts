import { QOVA_CONFIG } from '@/config/qova_config';
import { alert } from '@/platform/alert';
import type { EngineFailure } from '@/services/engine_request';
import type { Withdrawal } from '@/services/trading/engine_tickets';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import type { LostWithdrawal } from '@/stores/lost_replies';
import { i18n } from '@/translations';
import { askForCode } from '../ask_for_code';
import { mustWait } from '../lost_reply';
import { oneAtATime } from '../one_at_a_time';
import { underCover } from '../under_cover';
import { followLostTicket } from './lost_ticket';
import { readWithdrawTickets } from './withdraw_tickets';

export type NewTicket = Withdrawal & {
  /** What has to hold before the person is asked for a code. False ends it there; they have been told why. */
  check?: () => Promise<boolean>;
  /** The engine's request, letter for letter. It is built as it goes out: its form has a fresh key of the device. */
  build: () => object;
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
  if (mustWait(appStore, 'withdrawal', 'withdrawal:unsettled')) return false;
  const { accountId } = appStore.userStore;
  const sent = await oneAtATime(`withdrawal of ${accountId}`, () => send(appStore, ticket));
  const isTaken = typeof sent === 'object' ? await followLostTicket(appStore, sent) : sent;
  if (isTaken) tellTaken(ticket);
  return isTaken ?? false;
}

async function send(appStore: AppStore, ticket: NewTicket): Promise<boolean | LostWithdrawal> {
  const { authStore, userStore, utilsStore } = appStore;
  const { accountId } = userStore;
  if (!authStore.isSocketSessionConnected) return tellNotSent();
  if (ticket.check && !(await ticket.check())) return false;
  const needsCode = QOVA_CONFIG.withdrawRequire2FA;
  const code = needsCode ? await askForCode(utilsStore) : undefined;
  if (!appStore.isActive(accountId) || (needsCode && !code)) return false;

  const answer = await file(appStore, ticket, code);
  if (answer.kind === 'withdrawal') return answer;
  if (!appStore.isActive(accountId)) return false;
  if (answer.kind === 'not_sent') return tellNotSent();
  if (answer.kind === 'refused') alert('', answer.reason || i18n.t('default_errors:unexpected_error'));
  else if (!needsCode) userStore.getAccountPosition(accountId);
  return answer.kind === 'taken';
}

type Answer =
  | { kind: 'taken' }
  | { kind: 'not_sent' }
  | { kind: 'refused'; reason?: string }
  | LostWithdrawal;

/** Under the loader, until shortly after the reply. */
const file = (appStore: AppStore, ticket: NewTicket, code?: string): Promise<Answer> =>
  underCover(appStore, async () => {
    const answer = await ask(appStore, ticket, code);
    if (answer.kind !== 'withdrawal') await new Promise((resolve) => setTimeout(resolve, SETTLE_MS));
    return answer;
  });

async function ask(appStore: AppStore, ticket: NewTicket, code?: string): Promise<Answer> {
  const { accountId } = appStore.userStore;
  const earlier = await readWithdrawTickets(appStore, accountId, ticket.productId).catch(() => undefined);
  if (!earlier || !appStore.isActive(accountId)) return { kind: 'not_sent' };
  const request = ticket.build();
  const at = Date.now();
  const payload = code ? { TfaType: 'Google', TFaCode: code, payload: JSON.stringify(request) } : request;
  try {
    const reply = await WebSocketManager.request('CreateWithdrawTicket', payload);
    if (reply?.result) return { kind: 'taken' };
    const isCodeWrong = code && !reply?.TFaAuthenticated;
    return { kind: 'refused', reason: isCodeWrong ? i18n.t('2FA:invalid') : reply?.errormsg };
  } catch (error) {
    const { isLost, mayArrive, msg } = error as EngineFailure;
    if (isLost) {
      const { productId, amount, address } = ticket;
      const known = earlier.map(({ TicketNumber }) => TicketNumber);
      return {
        kind: 'withdrawal',
        accountId,
        at,
        mayArrive,
        withdrawal: { productId, amount, address },
        known,
      };
    }
    return appStore.authStore.isSocketSessionConnected
      ? { kind: 'refused', reason: msg }
      : { kind: 'not_sent' };
  }
}

function tellNotSent(): false {
  alert(i18n.t('withdrawal:not_sent_title'), i18n.t('withdrawal:not_sent'));
  return false;
}

const tellTaken = ({ done }: NewTicket) =>
  alert(i18n.t('send_receive:alert_done_title'), i18n.t('send_receive:alert_done_description'), [
    { text: i18n.t('common:ok'), onPress: done },
  ]);
