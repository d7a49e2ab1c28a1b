import type { EngineFailure } from '@/services/engine_request';
import type { Withdrawal } from '@/services/trading/engine_tickets';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import type { LostWithdrawal } from '@/stores/lost_replies';
import { i18n } from '@/translations';
import { sendRecorded } from '../requests/lost_reply';
import type { MoneyResult } from '../requests/money_result';
import { type GetWithdrawTickets, getTicketIds } from './withdraw_tickets';

export type TicketRequest = Withdrawal & {
  /**
   * Creates the payload of the withdrawal request, including a new key for fraud detection. Called once per request,
   * just before sending.
   */
  build: () => object;
};

type Result = MoneyResult<LostWithdrawal>;

const NOT_SENT = { kind: 'not_sent', reason: 'withdrawal:not_sent' } as const;

/**
 * Sends a withdrawal request, but only if the phone can store a record of the withdrawal. Without this record, the app
 * couldn't look up the outcome after a restart.
 */
export async function fileTicket(
  appStore: AppStore,
  ticket: TicketRequest,
  getEarlier: GetWithdrawTickets,
  code?: string,
): Promise<Result> {
  const { accountId } = appStore.userStore;
  const { productId, amount, address } = ticket;
  const earlier = await getEarlier();
  if (!earlier) return { kind: 'not_sent', reason: 'withdrawal:not_now' };

  const lost: LostWithdrawal = {
    kind: 'withdrawal',
    accountId,
    at: Date.now(),
    mayArrive: true, // until a reply arrives, the request may still reach the exchange
    withdrawal: { productId, amount, address },
    known: earlier.flatMap(getTicketIds),
  };
  return sendRecorded(appStore, lost, async (isStored) => {
    if (!(await isStored)) return { kind: 'not_sent', reason: 'withdrawal:not_kept' };
    return appStore.isActive(accountId) ? request(appStore, ticket, lost, code) : NOT_SENT;
  });
}

async function request(
  { authStore }: AppStore,
  { build }: TicketRequest,
  lost: LostWithdrawal,
  TFaCode?: string,
): Promise<Result> {
  try {
    const ticket = build();
    const payload = TFaCode ? { TfaType: 'Google', TFaCode, payload: JSON.stringify(ticket) } : ticket;
    const reply = await WebSocketManager.request('CreateWithdrawTicket', payload);
    if (reply.result) return { kind: 'done' };
    const isCodeWrong = TFaCode && !reply.TFaAuthenticated;
    return { kind: 'refused', reason: isCodeWrong ? i18n.t('2FA:invalid') : (reply.errormsg ?? '') };
  } catch (error) {
    const { isLost, mayArrive, msg = '' } = error as EngineFailure;
    const isConnected = authStore.isSocketSessionConnected;
    if (isLost) {
      // If the connection is still open, the exchange may only be slow. Don't report a failure, because the exchange
      // may still accept the withdrawal.
      lost.mayArrive = mayArrive || isConnected;
      return { kind: 'lost', lost };
    }
    return isConnected ? { kind: 'refused', reason: msg } : NOT_SENT;
  }
}
