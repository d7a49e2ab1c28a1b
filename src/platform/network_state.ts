/** State of the phone's network connection. `isConnected` is false while the state is unknown. */
export interface NetworkState {
  isConnected: boolean;
}
