/** State of the phone's network connection. */
export interface NetworkState {
  isConnected: boolean;
}
