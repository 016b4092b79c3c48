import { callAPIs } from '@/api/callAPIs';
import { checkIfUserExists } from '@/api/endpoints/account';
import type { AddedJob } from '@/api/endpoints/formRecords';
import { jpAddJob } from '@/api/endpoints/jobPosts';
import { sendOnce } from '@/api/sendOnce';
import { type Failure, STATUS } from '@/core/ApiResult';
import { aboutPost } from '@/stores/unfinishedPosts/unfinishedPosts';
import { changedSince, type Posted, type SentPost, sentPost, wordsOf } from './postOnce';
import type { Body } from './requestBody';

/**
 * Sends the first job post of a new employer, which creates the account: after a lost answer the account is all that can
 * be found. `isNew`: the number had none before.
 */
export async function postFirst(
  key: number,
  body: Body,
  isNew: boolean,
  screen?: string,
): Promise<Posted<AddedJob | undefined> | Failure> {
  const post = wordsOf(body);
  const phone_no = String(post.phone_no);
  const result = await sendOnce<AddedJob | undefined, SentPost>({
    about: aboutPost(key),
    content: sentPost(key, post, isNew ? [] : undefined),
    screen,
    send: () => callAPIs(jpAddJob(body, true)),
    look: async ({ post: sent, before }) => {
      // It was for another account.
      if (sent.phone_no !== phone_no) return 'absent';
      const result = before && (await callAPIs(checkIfUserExists({ phone_no })));
      if (!result || result.status === STATUS.ERROR) return 'unclear';
      return result.data.is_user ? { found: undefined } : 'absent';
    },
  });
  if (result.status === STATUS.ERROR) return result;
  const { earlier } = result;
  return { ...result, isFirstVersion: Boolean(earlier && Object.keys(changedSince(earlier.post, post)).length) };
}
