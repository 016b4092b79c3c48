import { createContext, useContext } from 'react';
import type { DatabasePageStore } from '@/stores/candidateDatabase/DatabasePageStore';

/** The store of the page that a piece lies in. */
export const DatabaseContext = createContext<DatabasePageStore | null>(null);

export function useDatabase(): DatabasePageStore {
  const store = useContext(DatabaseContext);
  if (!store) throw new Error('This belongs on the database page');
  return store;
}
