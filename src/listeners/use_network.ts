import { useEffect, useState } from 'react';
import { onNetwork } from '@/platform/network';
import type { NetworkState } from '@/platform/network_state';

/** Returns the state of the phone's network. Until this state is known, the phone counts as disconnected. */
export function useNetwork(): NetworkState {
  const [network, setNetwork] = useState<NetworkState>({ isConnected: false });
  useEffect(() => onNetwork(setNetwork), []);
  return network;
}
