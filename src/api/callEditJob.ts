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

/** A new value for each edit since the start of the app, by the id of the job post. */
const edits = new Map<string, symbol>();

/** Identifies the last edit of a job post. A page that shows the job post is outdated once this has changed. */
export const lastEditOf = (id: Id): symbol | undefined => edits.get(String(id));

/**
 * Edits a job post. `changes` are the fields of `body` that differ from the stored job post. If the answer is lost, the
 * job post is read again to see whether the changes were saved.
 */
export async function callEditJob(id: Id, body: object, changes: object, response?: string | null): Promise<ApiResult> {
  const result = await orFound<unknown>(callAPIs(editJob(id, body, response)), () => lookFor(id, changes));
  if (result.outcome !== 'refused') edits.set(String(id), Symbol());
  return result;
}
