import { createContext, type PropsWithChildren, useContext } from 'react';
import type { AppStore } from './app_store';

const Stores = createContext<AppStore | null>(null);

export const StoresProvider = ({ appStore, children }: PropsWithChildren<{ appStore: AppStore }>) => (
  <Stores.Provider value={appStore}>{children}</Stores.Provider>
);

/** Returns the app's stores. The component must be an `observer`. Otherwise, it doesn't update when they change. */
export function useStores(): AppStore {
  const appStore = useContext(Stores);
  if (!appStore) throw new Error('No stores are provided above this component');
  return appStore;
}
