import { callAPIs } from '@/api/callAPIs';
import { checkIfUserExists } from '@/api/endpoints/account';
import type { AddedJob } from '@/api/endpoints/formRecords';
import { jpAddJob } from '@/api/endpoints/jobPosts';
import { type Arrived, sendOnce } from '@/api/sendOnce';
import { type Failure, STATUS, success } from '@/core/ApiResult';
import { changedSince, withoutToken } from './postOnce';
import type { Body } from './requestBody';
import { aboutFirstPost } from '@/stores/unfinishedPosts/unfinishedPosts';

interface SentFirst {
  post: Body;
  /** The number had no account. */
  isNew: boolean;
}

/**
 * Sends the first job post of a new employer, which creates the account. That is all there is to be found of it: it has
 * no answer then. `earlier` is set when something has been changed since: the first version stands.
 */
export async function postFirst(
  phone_no: string,
  body: Body,
  isNew: boolean,
  screen?: string,
): Promise<Arrived<AddedJob | undefined, SentFirst> | Failure> {
  const post = withoutToken(body);
  const result = await sendOnce<AddedJob | undefined, SentFirst>({
    about: aboutFirstPost(phone_no),
    content: { post, isNew },
    screen,
    send: () => callAPIs(jpAddJob(body, true)),
    look: async (sent) => {
      const result = sent.isNew && (await callAPIs(checkIfUserExists({ phone_no })));
      if (!result || result.status === STATUS.ERROR) return 'unclear';
      return result.data.is_user ? { found: undefined } : 'absent';
    },
  });
  if (result.status === STATUS.ERROR || !result.earlier) return result;
  return Object.keys(changedSince(result.earlier, post)).length ? result : success(result.data);
}
