import { createContext, useContext } from 'react';
import type { RootStore } from '../RootStore';

export const StoreContext = createContext<RootStore | undefined>(undefined);

/** The stores, by the names of the root store's members. */
export function useStores(): RootStore {
  const stores = useContext(StoreContext);
  if (!stores) throw new Error('No stores: the component stands outside the app.');
  return stores;
}
