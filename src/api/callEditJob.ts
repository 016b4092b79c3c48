import type { ApiResult } from '@/core/ApiResult';
import { isSameValue } from '@/core/utility/isSameValue';
import { callAPIs } from './callAPIs';
import { type Id, patiently } from './endpoint';
import { editJob, getJobById } from './endpoints/jobPosts';
import { orFound, type Sight } from './sendOnce';

/** Checks whether the stored job post has the changes. */
async function lookFor(id: Id, changes: object): Promise<Sight<undefined>> {
  const { data, outcome } = await callAPIs(getJobById(id, patiently.get));
  const sent = outcome === 'done' ? data.sent : {};
  const changed = Object.entries(changes).filter(([, value]) => value !== undefined);
  if (changed.some(([key]) => !(key in sent))) return 'unclear';
  return changed.every(([key, value]) => isSameValue(value, sent[key])) ? { found: undefined } : 'absent';
}

/**
 * Edits a job post. `changes` are the fields of `body` that differ from the stored job post. If the answer is lost, the
 * job post is read again to see whether the changes were saved.
 */
export const callEditJob = (id: Id, body: object, changes: object, response?: string | null): Promise<ApiResult> =>
  orFound<unknown>(callAPIs(editJob(id, body, response)), () => lookFor(id, changes));
