/** Simulated failure of one operation: it is refused, or carried out with a late, missing or unreadable reply. */
export interface Fault {
  kind: 'refuse' | 'delay' | 'silence' | 'garble';
  message: string;
  errorCode?: string;
  /** HTTP status of a refused REST request. */
  status: number;
  milliseconds: number;
}

/** Delays of successive replies in ms while replies are disordered. Every second reply overtakes the previous one. */
const REPLY_DELAYS = [400, 60, 250, 20];

/** States of the exchange that tests and developers can switch on. */
export class Switches {
  /** Failures by the name of a REST operation ("stakingStake") or an engine method ("SendOrder"). */
  faults = new Map<string, Fault>();
  offline = false;
  /** True while the gateway leaves new sockets unanswered. */
  isIgnoringHandshakes = false;
  /** True while replies are delayed and reordered, events arrive before them, and each event arrives twice. */
  isDisorderly = process.env.EXCHANGE_DISORDER === 'true';
  private replies = 0;
  accessTokenSeconds = 15 * 60;
  /** Symbols of products whose staking pools are full. */
  fullPools = new Set<string>();
  /** Remote flags, which phones read from the push service. */
  flags: Record<string, boolean | string> = {
    isUnderMaintenance: false,
    portfolio: true,
    isAveragePrice: false,
    isConvertingEnabled: true,
    isNewAdvancedTrading: true,
  };

  /** Returns the delay of the next reply, in ms. */
  getDelay(fault?: Fault): number {
    if (fault?.kind === 'delay') return fault.milliseconds;
    return this.isDisorderly ? (REPLY_DELAYS[this.replies++ % REPLY_DELAYS.length] ?? 0) : 0;
  }
}
