import type { NetworkState } from './network_state';

/** All that a browser says of the internet. */
const read = (): NetworkState => ({ isConnected: navigator.onLine });

export const getNetwork = async (): Promise<NetworkState> => read();

/** Reports the present state first, then every change. Returns its release. */
export function onNetwork(listener: (state: NetworkState) => void): () => void {
  const tell = () => listener(read());
  const events = ['online', 'offline'];
  for (const event of events) addEventListener(event, tell);
  tell();
  return () => {
    for (const event of events) removeEventListener(event, tell);
  };
}
