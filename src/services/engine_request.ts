import type { EngineMethod } from '@/config/alphapoint_config';
import { Logger } from './logger';

/** The reason why an engine request rejects. */
export interface EngineFailure {
  /** The engine's error message and number, if it sent any. */
  msg?: string;
  code?: number;
  /** The request was sent, but no reply says whether the engine carried it out. */
  isLost?: boolean;
  /** The engine may still receive the request, or still be working on it. */
  mayArrive?: boolean;
}

/** The engine's reply to an unknown method, and to a session that has ended. */
export const NOT_FOUND = 'Endpoint Not Found';

/** Replaces the payload of a reply or an event that can't be parsed. Such a reply rejects the request. */
export const INVALID_PAYLOAD = { result: false };

/** The engine failed while it handled the request, and may have carried it out before that. */
const SERVER_ERROR = 102;

const REPLY_TIMEOUT = 30_000;

export const isRefused = (payload: unknown): boolean =>
  payload === NOT_FOUND || (payload as { result?: unknown } | null | undefined)?.result === false;

const MOVES_MONEY: EngineMethod[] = [
  'SendOrder',
  'CancelReplaceOrder',
  'CancelOrder',
  'CreateWithdrawTicket',
  'CancelWithdraw',
];

/** One request to the engine. Settles once, and ignores later outcomes. */
export class EngineRequest {
  private timeout?: ReturnType<typeof setTimeout>;
  private isSent = false;

  constructor(
    readonly method: EngineMethod,
    readonly payload: object,
    private resolve: (payload: unknown) => void,
    private reject: (failure: EngineFailure) => void,
    readonly isWanted: () => boolean,
    /** The sign-in that the request belongs to, and ends with. 0 if nobody was signed in. */
    readonly signIn: number,
  ) {}

  get movesMoney() {
    return MOVES_MONEY.includes(this.method);
  }

  get hasAccountId() {
    return 'AccountId' in this.payload || 'accountId' in this.payload;
  }

  waitForReply(onTimeout: () => void) {
    this.isSent = true;
    this.timeout = setTimeout(() => {
      onTimeout();
      this.giveUp(true);
    }, REPLY_TIMEOUT);
  }

  /** `mayArrive` is true if the app stopped waiting, and false if the gateway closed the connection. */
  giveUp(mayArrive = false) {
    clearTimeout(this.timeout);
    if (!this.isSent) this.reject({});
    else this.reject(mayArrive ? { isLost: true, mayArrive } : { isLost: true });
  }

  settle(payload: unknown) {
    clearTimeout(this.timeout);
    if (!isRefused(payload)) {
      this.resolve(payload);
      return;
    }
    const { errormsg, errorcode } = payload as { errormsg?: string; errorcode?: number };
    Logger.error('Error cb ... ', payload, this.method);
    const failure = { msg: errormsg, code: errorcode };
    const mayBeDone = payload === INVALID_PAYLOAD || errorcode === SERVER_ERROR;
    this.reject(this.movesMoney && mayBeDone ? { ...failure, isLost: true } : failure);
  }
}
