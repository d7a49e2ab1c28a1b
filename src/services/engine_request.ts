import { ALPHAPOINT_CONFIG, type EngineMethod } from '@/config/alphapoint_config';
import { Logger } from './logger';

/** With what an engine request rejects. */
export interface EngineFailure {
  /** The engine's words and number; absent when it gave none. */
  msg?: string;
  code?: number;
  /** The request was sent and its reply never came: it may have been carried out. */
  isLost?: boolean;
  /** It was written to a line that the app let go, and may yet reach the engine. */
  mayArrive?: boolean;
}

/** The engine's answer to what it doesn't know, or to nobody it knows. */
export const NOT_FOUND = 'Endpoint Not Found';

const REPLY_TIMEOUT = 30_000;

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
    /** Asked while somebody was signed in: it ends with their session. */
    readonly isPersonal: boolean,
  ) {}

  get movesMoney() {
    return MOVES_MONEY.includes(this.method);
  }

  waitForReply(forget: () => void) {
    this.isSent = true;
    this.timeout = setTimeout(() => {
      forget();
      this.giveUp();
    }, REPLY_TIMEOUT);
  }

  /** `mayArrive`: the line that it was written to was let go by the app, not closed by the gateway. */
  giveUp(mayArrive = false) {
    clearTimeout(this.timeout);
    if (!this.isSent) this.reject({});
    else this.reject(mayArrive ? { isLost: true, mayArrive } : { isLost: true });
  }

  answer(payload: unknown) {
    clearTimeout(this.timeout);
    const reply = payload as { result?: unknown; errormsg?: string; errorcode?: number } | null | undefined;
    if (payload !== NOT_FOUND && reply?.result !== false) {
      this.resolve(payload);
      return;
    }
    Logger.error('Error cb ... ', payload, this.method);
    this.reject({ msg: reply?.errormsg, code: reply?.errorcode });
  }
}
