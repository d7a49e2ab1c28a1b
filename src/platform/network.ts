import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import type { NetworkState } from './network_state';

NetInfo.configure({ reachabilityShouldRun: () => false });

const read = (state: NetInfoState): NetworkState => ({ isConnected: state.isConnected === true });

export const getNetwork = (): Promise<NetworkState> => NetInfo.fetch().then(read);

/**
 * Calls the listener with the current state of the network connection, and then on every change. Returns a function
 * that removes the listener.
 */
export const onNetwork = (listener: (state: NetworkState) => void): (() => void) =>
  NetInfo.addEventListener((state) => listener(read(state)));
