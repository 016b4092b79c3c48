import { createContext, useContext } from 'react';
import type { DatabasePageStore } from '@/stores/candidateDatabase/DatabasePageStore';

/** The store of the database page around a component. */
export const DatabaseContext = createContext<DatabasePageStore | null>(null);

export function useDatabase(): DatabasePageStore {
  const store = useContext(DatabaseContext);
  if (!store) throw new Error('useDatabase() is used outside the database page');
  return store;
}
