/** `isConnected`: there is a network; `isReachable`: the internet answers through it. Not yet known is false. */
export interface NetworkState {
  isConnected: boolean;
  isReachable: boolean;
}
