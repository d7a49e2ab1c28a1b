import { useEffect, useState } from 'react';
import { type NetworkState, onNetwork } from '@/platform/network';

/** Nothing is known at first, which counts as no network. */
export function useNetwork(): NetworkState {
  const [network, setNetwork] = useState<NetworkState>({ isConnected: false, isReachable: false });
  useEffect(() => onNetwork(setNetwork), []);
  return network;
}
