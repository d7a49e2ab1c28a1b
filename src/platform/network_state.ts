/**
 * Whether there is a network; not yet known is false. Whether the exchange is reached through it, only the exchange can
 * tell: some networks block every other address that could be asked.
 */
export interface NetworkState {
  isConnected: boolean;
}
