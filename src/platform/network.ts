import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import type { NetworkState } from './network_state';

NetInfo.configure({ reachabilityShouldRun: () => false });

const read = (state: NetInfoState): NetworkState => ({ isConnected: state.isConnected === true });

export const getNetwork = (): Promise<NetworkState> => NetInfo.fetch().then(read);

/** Reports the present state first, then every change. Returns its release. */
export const onNetwork = (listener: (state: NetworkState) => void): (() => void) =>
  NetInfo.addEventListener((state) => listener(read(state)));
