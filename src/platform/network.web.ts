import type { NetworkState } from './network_state';

/** Returns whether the device is online. Browsers don't report whether it can reach the internet. */
const read = (): NetworkState => ({ isConnected: navigator.onLine });

export const getNetwork = async (): Promise<NetworkState> => read();

/**
 * Calls the listener with the current state of the network connection, and then on every change. Returns a function
 * that removes the listener.
 */
export function onNetwork(listener: (state: NetworkState) => void): () => void {
  const report = () => listener(read());
  const events = ['online', 'offline'];
  for (const event of events) addEventListener(event, report);
  report();
  return () => {
    for (const event of events) removeEventListener(event, report);
  };
}
