/** What happens to one operation: it is refused, answered late, or carried out and never answered. */
export interface Fault {
  kind: 'refuse' | 'delay' | 'silence';
  message: string;
  errorCode?: string;
  /** Of a refused REST call. */
  status: number;
  milliseconds: number;
}

/** The states in which a test or a developer can put the exchange. */
export class Switches {
  /** By the names of REST operations ("stakingStake") and engine methods ("SendOrder"). */
  faults = new Map<string, Fault>();
  offline = false;
  /** New sockets to the gateway wait for ever. */
  ignoresHandshakes = false;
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
}
