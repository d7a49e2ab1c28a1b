/**
 * State of the phone's network connection. `isConnected` is false while the state is unknown. If it is true, the
 * exchange is possibly still unreachable. The app doesn't test the connection with a request to a public address,
 * because some networks block such addresses.
 */
export interface NetworkState {
  isConnected: boolean;
}
