import { type ApiResult, STATUS, success } from '@/core/ApiResult';
import { callAPIs } from './callAPIs';
import type { Id } from './endpoint';
import { editJob, getJobById } from './endpoints/jobPosts';

/** Services write an amount as a number or as a text. */
const written = (value: unknown) =>
  JSON.stringify(value, (_, part) => (typeof part === 'number' ? String(part) : part));

async function hasChanges(id: Id, changes: object): Promise<boolean> {
  const result = await callAPIs(getJobById(id));
  if (result.status === STATUS.ERROR) return false;
  const { sent } = result.data;
  return Object.entries(changes).every(([key, value]) => !(key in sent) || written(value) === written(sent[key]));
}

/** Changes a job post. When the answer gets lost, the job post itself can tell that it was changed. */
export async function callEditJob(id: Id, changes: object, response?: string | null): Promise<ApiResult> {
  const result = await callAPIs(editJob(id, changes, response));
  if (result.outcome !== 'unknown' || result.kind === 'signedOut') return result;
  return (await hasChanges(id, changes)) ? success(undefined) : result;
}
