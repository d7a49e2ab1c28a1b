import { createContext, type PropsWithChildren, useContext } from 'react';
import type { AppStore } from './app_store';

const Stores = createContext<AppStore | null>(null);

export const StoresProvider = ({ appStore, children }: PropsWithChildren<{ appStore: AppStore }>) => (
  <Stores.Provider value={appStore}>{children}</Stores.Provider>
);

/** The app's stores; the component must be an observer to follow what it reads. */
export function useStores(): AppStore {
  const appStore = useContext(Stores);
  if (!appStore) throw new Error('No stores are provided above this component');
  return appStore;
}
