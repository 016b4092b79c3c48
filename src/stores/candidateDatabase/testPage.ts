import { AppAnalytics } from '@/core/events/AppAnalytics';
import { signedOutRecord } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { DatabasePageStore } from './DatabasePageStore';

export const CANDIDATES = '/api/employer/view-candidate/v3/candidates';
export const UNLOCK = '/api/employer/view-candidate/candidate-unlock';

/** For tests: signs in an employer with a corporate plan and opens the database page of a job post. */
export async function openDatabase({ jobpost_id = 3001, tab = 1 } = {}): Promise<DatabasePageStore> {
  localStorage.clear();
  LoginModel.setDataWithoutFlagSmith({ ...signedOutRecord(), userId: 4213, token: { access_token: 'tok-4213' } });
  const store = new DatabasePageStore({ jobpost_id, tab });
  await store.open();
  return store;
}

/** The attributes of all logged events with this name, oldest first. */
export function reported(name: string): object[] {
  const { calls } = (AppAnalytics.logEvent as jest.MockedFunction<typeof AppAnalytics.logEvent>).mock;
  return calls.flatMap(([event, attributes = {}]) => (event === name ? attributes : []));
}
