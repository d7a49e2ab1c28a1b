import type { EngineMethod } from '@/config/alphapoint_config';
import type { ReplyOf } from './engine_calls';
import { Logger } from './logger';
import { parseReason } from './parse_reason';
import type { RequestFailure } from './request_failure';

/** The reason why an engine request rejects. */
export interface EngineFailure extends RequestFailure {
  /** The engine's error message and number, if it sent any. */
  msg?: string;
  code?: number;
  /** True if the engine may still receive the request, or may still be working on it. */
  mayArrive?: boolean;
}

/** The engine's reply to an unknown method, and to any request after the session has ended. */
export const NOT_FOUND = 'Endpoint Not Found';

/**
 * Used instead of the payload of a reply or an event that can't be parsed. `result: false` makes the request reject.
 */
export const INVALID_PAYLOAD = { result: false };

/** The engine's code for an internal error. The engine may have carried out the request before the error occurred. */
const SERVER_ERROR = 102;

const REPLY_TIMEOUT = 30_000;

export const isRefused = (payload: unknown): boolean =>
  payload === NOT_FOUND || (payload as { result?: unknown } | null | undefined)?.result === false;

/**
 * Returns true if the engine rejected a session token, because the session has ended. An empty token starts an
 * anonymous session, which can't be denied.
 */
export const isSessionDenied = (sentToken: string, reply: ReplyOf<'WebAuthenticateUser'>): boolean =>
  Boolean(sentToken) && reply.Authenticated === false;

const MOVES_MONEY: EngineMethod[] = [
  'SendOrder',
  'CancelReplaceOrder',
  'CancelOrder',
  'CreateWithdrawTicket',
  'CancelWithdraw',
];

/** A request to the engine. Settles only once, and ignores replies and timeouts after that. */
export class EngineRequest {
  /** Resolves with the reply's payload, or rejects with an `EngineFailure`. */
  readonly reply: Promise<unknown>;
  private resolve!: (payload: unknown) => void;
  private reject!: (failure: EngineFailure) => void;
  private timeout?: ReturnType<typeof setTimeout>;
  private isSent = false;

  constructor(
    readonly method: EngineMethod,
    readonly payload: object,
    readonly mayWait: () => boolean,
    /**
     * Number of the sign-in during which the request was created, or 0 if nobody was signed in. Signing out cancels the
     * user's requests.
     */
    readonly signIn: number,
  ) {
    this.reply = new Promise((resolve, reject) => {
      this.resolve = resolve;
      this.reject = reject;
    });
  }

  get movesMoney() {
    return MOVES_MONEY.includes(this.method);
  }

  get hasAccountId() {
    return 'AccountId' in this.payload || 'accountId' in this.payload;
  }

  /** Returns true if one reply can answer both requests, and both may wait equally long for a connection. */
  isEqual({ method, payload, mayWait, signIn }: EngineRequest) {
    return (
      method === this.method &&
      mayWait === this.mayWait &&
      signIn === this.signIn &&
      JSON.stringify(payload) === JSON.stringify(this.payload)
    );
  }

  waitForReply(onTimeout: () => void) {
    this.isSent = true;
    this.timeout = setTimeout(() => {
      onTimeout();
      this.giveUp(true);
    }, REPLY_TIMEOUT);
  }

  /**
   * Rejects the request, because the app no longer expects a reply. `mayArrive` is true if the engine may still carry
   * out the request, for example after a timeout.
   */
  giveUp(mayArrive = false) {
    clearTimeout(this.timeout);
    this.reject({ isLost: this.isSent, isUnanswered: true, mayArrive });
  }

  settle(payload: unknown) {
    clearTimeout(this.timeout);
    if (!isRefused(payload)) {
      this.resolve(payload);
      return;
    }
    const { errormsg, errorcode } = payload as { errormsg?: string; errorcode?: number };
    Logger.error('Error cb ... ', payload, this.method);
    const isLost = payload === INVALID_PAYLOAD || errorcode === SERVER_ERROR;
    this.reject({ msg: parseReason(errormsg), code: errorcode, isLost, isUnanswered: false });
  }
}
