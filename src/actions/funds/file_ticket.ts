import type { EngineFailure } from '@/services/engine_request';
import type { Withdrawal } from '@/services/trading/engine_tickets';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import type { LostWithdrawal } from '@/stores/lost_replies';
import { i18n, type TextKey } from '@/translations';
import { namesOf, readWithdrawTickets } from './withdraw_tickets';

export type TicketRequest = Withdrawal & {
  /** The engine's request, letter for letter. It is built as it goes out: its form has a fresh key of the device. */
  build: () => object;
};

type Answered =
  | { kind: 'taken' }
  | { kind: 'not_sent'; reason: TextKey }
  | { kind: 'refused'; reason?: string };
type Answer = Answered | { kind: 'lost'; mayArrive?: boolean };

const UNSENT: Answered = { kind: 'not_sent', reason: 'withdrawal:not_sent' };

/** Files a withdrawal. The phone keeps a record of it from before it leaves until its outcome is known. */
export async function fileTicket(
  appStore: AppStore,
  ticket: TicketRequest,
  code?: string,
): Promise<Answered | LostWithdrawal> {
  const { lostReplies, userStore } = appStore;
  const { accountId } = userStore;
  const { productId, amount, address } = ticket;
  const earlier = await readWithdrawTickets(appStore, accountId, productId).catch(() => undefined);
  if (!earlier) return { kind: 'not_sent', reason: 'withdrawal:not_now' };

  const sent: LostWithdrawal = {
    kind: 'withdrawal',
    accountId,
    at: Date.now(),
    mayArrive: true, // all that is known should the app be closed now
    withdrawal: { productId, amount, address },
    known: earlier.flatMap(namesOf),
  };
  const isKept = await lostReplies.keep(sent).then(
    () => true,
    () => false,
  );
  if (!isKept) return { kind: 'not_sent', reason: 'withdrawal:not_kept' };

  const answer = appStore.isActive(accountId) ? await request(appStore, ticket, code) : UNSENT;
  if (answer.kind === 'lost') {
    sent.mayArrive = answer.mayArrive;
    return sent;
  }
  lostReplies.settle(sent);
  return answer;
}

async function request({ authStore }: AppStore, { build }: TicketRequest, TFaCode?: string): Promise<Answer> {
  try {
    const ticket = build();
    const payload = TFaCode ? { TfaType: 'Google', TFaCode, payload: JSON.stringify(ticket) } : ticket;
    const reply = await WebSocketManager.request('CreateWithdrawTicket', payload);
    if (reply?.result) return { kind: 'taken' };
    const isCodeWrong = TFaCode && !reply?.TFaAuthenticated;
    return { kind: 'refused', reason: isCodeWrong ? i18n.t('2FA:invalid') : reply?.errormsg };
  } catch (error) {
    const { isLost, mayArrive, msg } = error as EngineFailure;
    const isConnected = authStore.isSocketSessionConnected;
    if (isLost) return { kind: 'lost', mayArrive: mayArrive || isConnected }; // a slow exchange may yet take it
    return isConnected ? { kind: 'refused', reason: msg } : UNSENT;
  }
}
