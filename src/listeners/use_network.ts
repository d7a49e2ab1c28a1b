import { useEffect, useState } from 'react';
import { onNetwork } from '@/platform/network';
import type { NetworkState } from '@/platform/network_state';

/** Nothing is known at first, which counts as no network. */
export function useNetwork(): NetworkState {
  const [network, setNetwork] = useState<NetworkState>({ isConnected: false });
  useEffect(() => onNetwork(setNetwork), []);
  return network;
}
