import { ALPHAPOINT_CONFIG, type EngineMethod } from '@/config/alphapoint_config';
import { Logger } from './logger';

/** With what an engine request rejects. */
export interface EngineFailure {
  /** The engine's words and number; absent when it gave none. */
  msg?: string;
  code?: number;
  /** The request was sent, and no reply says what became of it: it may have been carried out. */
  isLost?: boolean;
  /** It may yet reach the engine, or be carried out by it: nobody has closed the line behind it. */
  mayArrive?: boolean;
}

/** The engine's answer to what it doesn't know, or to nobody it knows. */
export const NOT_FOUND = 'Endpoint Not Found';

/** The engine stumbled over a request, maybe after it had carried it out. */
const SERVER_ERROR = 102;

const REPLY_TIMEOUT = 30_000;

export const isRefused = (payload: unknown): boolean =>
  payload === NOT_FOUND || (payload as { result?: unknown } | null | undefined)?.result === false;

const { SendOrder, CancelReplaceOrder, CancelOrder, CreateWithdrawTicket, CancelWithdraw } =
  ALPHAPOINT_CONFIG;
const MOVES_MONEY: EngineMethod[] = [
  SendOrder,
  CancelReplaceOrder,
  CancelOrder,
  CreateWithdrawTicket,
  CancelWithdraw,
];

/** One request to the engine; only its first outcome counts. */
export class EngineRequest {
  private timeout?: ReturnType<typeof setTimeout>;
  private isSent = false;

  constructor(
    readonly method: EngineMethod,
    readonly payload: object,
    private resolve: (payload: unknown) => void,
    private reject: (failure: EngineFailure) => void,
    readonly isWanted: () => boolean,
    /** In which sign-in it was asked, and ends with; 0 while nobody was signed in. */
    readonly signIn: number,
  ) {}

  get movesMoney() {
    return MOVES_MONEY.includes(this.method);
  }

  get namesAccount() {
    return 'AccountId' in this.payload || 'accountId' in this.payload;
  }

  waitForReply(forget: () => void) {
    this.isSent = true;
    this.timeout = setTimeout(() => {
      forget();
      this.giveUp(true);
    }, REPLY_TIMEOUT);
  }

  /** `mayArrive`: it was given up by the app, not ended by the gateway. */
  giveUp(mayArrive = false) {
    clearTimeout(this.timeout);
    if (!this.isSent) this.reject({});
    else this.reject(mayArrive ? { isLost: true, mayArrive } : { isLost: true });
  }

  answer(payload: unknown) {
    clearTimeout(this.timeout);
    if (!isRefused(payload)) {
      this.resolve(payload);
      return;
    }
    const { errormsg, errorcode } = payload as { errormsg?: string; errorcode?: number };
    Logger.error('Error cb ... ', payload, this.method);
    const failure = { msg: errormsg, code: errorcode };
    this.reject(this.movesMoney && errorcode === SERVER_ERROR ? { ...failure, isLost: true } : failure);
  }
}
