/**
 * Simulated failure of an operation. The exchange either refuses its requests, or processes them but delays, garbles or
 * drops the replies. Intercepted requests never reach the exchange.
 */
export interface Fault {
  kind: 'refuse' | 'delay' | 'hold' | 'silence' | 'garble' | 'intercept';
  message: string;
  errorCode?: string;
  /** HTTP status of the response to a refused REST request. */
  status: number;
  milliseconds: number;
  /** Called when a reply is held back. Calling `sendReply` sends it. */
  onHold?: (sendReply: () => void) => void;
}

/**
 * Delays of successive replies in ms while the `disorder` control is on. The delays differ so much that replies
 * overtake each other.
 */
const REPLY_DELAYS = [400, 60, 250, 20];

/** Simulated problems and settings of the exchange, which tests and developers can change. */
export class Switches {
  /** Simulated failures, by the name of a REST operation ("stakingStake") or an engine method ("SendOrder"). */
  faults = new Map<string, Fault>();
  offline = false;
  /** True while the gateway neither accepts nor rejects new sockets. */
  isIgnoringHandshakes = false;
  /** True while the exchange delays and reorders replies, sends events before replies, and sends each event twice. */
  isDisorderly = process.env.EXCHANGE_DISORDER === 'true';
  private replies = 0;
  accessTokenSeconds = 15 * 60;
  /** Symbols of the products whose staking pools are full. */
  fullPools = new Set<string>();
  /** Remote flags, which turn features of the app on and off. */
  flags: Record<string, boolean | string> = {
    isUnderMaintenance: false,
    portfolio: true,
    isAveragePrice: false,
    isConvertingEnabled: true,
    isNewAdvancedTrading: true,
  };

  /** Returns the simulated failure that applies to a new request, if any. */
  findFault(name: string): Fault | undefined {
    const fault = this.faults.get(name);
    if (fault?.kind === 'hold') this.faults.delete(name); // Only one reply is held back.
    return fault;
  }

  /** Resolves when a reply may be sent. Returns undefined if it may be sent immediately. */
  delayReply(fault?: Fault): Promise<void> | undefined {
    if (fault?.kind === 'hold') return new Promise((sendReply) => fault.onHold?.(sendReply));
    const delay = fault?.kind === 'delay' ? fault.milliseconds : this.getDisorderlyDelay();
    return delay ? new Promise((done) => setTimeout(done, delay)) : undefined;
  }

  private getDisorderlyDelay() {
    return this.isDisorderly ? REPLY_DELAYS[this.replies++ % REPLY_DELAYS.length] : 0;
  }
}
