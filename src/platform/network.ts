import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import type { NetworkState } from './network_state';

NetInfo.configure({ reachabilityShouldRun: () => false });

const read = (state: NetInfoState): NetworkState => ({ isConnected: state.isConnected === true });

/**
 * Returns the current state of the network connection. An unknown state counts as connected, so that the app tries to
 * send a request instead of claiming that there is no connection.
 */
export const getNetwork = async (): Promise<NetworkState> => ({
  isConnected: (await NetInfo.fetch()).isConnected !== false,
});

/**
 * Calls the listener with the current state of the network connection, and then on every change. Returns a function
 * that removes the listener.
 */
export const onNetwork = (listener: (state: NetworkState) => void): (() => void) =>
  NetInfo.addEventListener((state) => listener(read(state)));
