/** What goes wrong with one operation. All but a refused one are carried out. */
export interface Fault {
  kind: 'refuse' | 'delay' | 'silence' | 'garble';
  message: string;
  errorCode?: string;
  /** Of a refused REST call. */
  status: number;
  milliseconds: number;
}

/** By how many milliseconds replies come late, one after the other: each second one is overtaken. */
const LATE = [400, 60, 250, 20];

/** The states in which a test or a developer can put the exchange. */
export class Switches {
  /** By the names of REST operations ("stakingStake") and engine methods ("SendOrder"). */
  faults = new Map<string, Fault>();
  offline = false;
  /** New sockets to the gateway wait for ever. */
  ignoresHandshakes = false;
  /** Replies come late and out of order, events ahead of them, and each event twice. */
  isDisorderly = process.env.EXCHANGE_DISORDER === 'true';
  private replies = 0;
  accessTokenSeconds = 15 * 60;
  /** Symbols of the products whose staking pools take nothing more. */
  fullPools = new Set<string>();
  /** What a phone reads as remote flags. */
  flags: Record<string, boolean | string> = {
    isUnderMaintenance: false,
    portfolio: true,
    isAveragePrice: false,
    isConvertingEnabled: true,
    isNewAdvancedTrading: true,
  };

  /** How late the next reply to a request comes, in milliseconds. */
  lateness(fault?: Fault): number {
    if (fault?.kind === 'delay') return fault.milliseconds;
    return this.isDisorderly ? (LATE[this.replies++ % LATE.length] ?? 0) : 0;
  }
}
