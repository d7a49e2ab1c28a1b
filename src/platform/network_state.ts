/**
 * State of the phone's network connection. `isConnected` is false while the state is unknown. It doesn't tell whether
 * the exchange can be reached: some networks block the addresses that such a check would use.
 */
export interface NetworkState {
  isConnected: boolean;
}
