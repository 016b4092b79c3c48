/*
 * Checks that a half-filled job form survives each of several ways of leaving it, whatever the
 * service answers. Each case fills in the form, leaves it and calls `sendDrafts()`; a draft that
 * is still unsent must open from the phone with its answers. Once the service has recovered, it
 * must hold exactly one draft. The last tests cover a title that was being changed at the moment
 * of leaving.
 */
import { storageKeys } from '@/core/session/keys';
import * as toast from '@/core/showToast';
import { pause } from '@/core/utility/pause';
import { sendDrafts } from '@/stores/jobForm/sendDrafts';
import { unfinishedPosts } from '@/stores/unfinishedPosts/unfinishedPosts';
import type { Failure } from '@marketplace/local/failures';
import { hurryTimers } from '../../../jest/hurryTimers';
import { signInAs } from '../../../jest/signInAs';
import { answers, DRAFT, EMPLOYER, useJobForm } from '../../../jest/useJobForm';
import { waitFor } from '../../../jest/waitFor';
import type { JobFormVisit } from './JobFormVisit';

hurryTimers();
const { marketplace, open, form, end, leaveApp, newDrafts } = useJobForm();
jest.spyOn(toast, 'showToast').mockReturnValue();

/** Simulates the end of the app: only what is stored on the phone by now is left. */
async function endApp(): Promise<void> {
  expect(await unfinishedPosts.isWritten()).toBe(true);
  // Read before the account changes and written back at the end, so that the next start finds what
  // had been stored by now, whatever the change of account and `end()` do to the storage.
  const kept = localStorage.getItem(storageKeys.KEPT_DRAFTS)!;
  signInAs(0);
  end();
  signInAs(EMPLOYER);
  await unfinishedPosts.isWritten();
  localStorage.setItem(storageKeys.KEPT_DRAFTS, kept);
}

const waysOut: Record<string, (visit: JobFormVisit) => Promise<void> | void> = {
  'the back key': (visit) => {
    visit.goBack();
    end();
  },
  'a link': () => end(),
  'a call, after which the phone ends the app': () => {
    leaveApp();
    return endApp();
  },
  'a dead battery': async () => {
    // Nothing tells the form that the battery dies, so only what it saved while open is left. The
    // pause gives it time for that.
    await pause(700);
    await endApp();
  },
};

const answersOfService: Record<string, Failure | undefined> = {
  success: undefined,
  'status 400': { status: 400 },
  'status 401': { status: 401 },
  'status 403': { status: 403 },
  'status 429': { status: 429 },
  'status 500': { status: 500 },
  'no answer': { drop: true },
  'a web page': { body: '<html>Sign in to the hotel network</html>' },
  'a web page with status 404': { status: 404, body: '<html>Not found</html>' },
};

// Four ways out, nine answers and two requests make 72 cases.
describe.each(Object.entries(waysOut))('after %s', (_, leave) => {
  it.each(
    Object.entries(answersOfService).flatMap(([name, failure]) =>
      ['new', 'save'].map((part) => [part, name, failure] as const),
    ),
  )('loses nothing if draft/%s yields %s', async (part, name, failure) => {
    if (failure) marketplace.fail(`${DRAFT}/${part}`, failure);
    const visit = await open();
    visit.title.type('Night cook');
    Object.assign(form().formInputJson, answers);
    await leave(visit);
    await sendDrafts();
    const [kept] = await unfinishedPosts.all();
    // An unsent draft is opened by its key on the phone; further down, the sent one is opened by
    // the id that the service gave it.
    if (!kept!.isSent) {
      await open({ draft_id: kept!.key });
      expect(form().formInputJson).toMatchObject({ ...answers, job_title: 'Night cook' });
      end();
      await sendDrafts();
    }

    marketplace.recover();
    await sendDrafts();
    // The array must have exactly one entry, so a draft that was sent twice would fail here.
    expect(newDrafts()).toMatchObject([{ data: { jobTitle: 'Night cook' } }]);
    const { title } = await open({ draft_id: newDrafts()[0]!.id });
    expect(title.jobTitle).toBe('Night cook');
    expect(form().formInputJson).toMatchObject(answers);
  });
});

it.each([
  [
    'a call, after which the phone ends the app',
    { job_title: 'Lion Tamer', industry: '', rolecategory_constant_value: '' },
  ],
  ['a dead battery', { job_title: 'Night cook', industry: 'cook', rolecategory_constant_value: 'cook' }],
])('restores no title with the role of another one, if it was being changed, after %s', async (way, restored) => {
  const visit = await open();
  visit.title.type('Night cook');
  visit.title.commit();
  await waitFor(() => expect(form().departmentsLoading).toBe(false));
  const role = { jobcategory_constant_value: 'hospitality', rolecategory_constant_value: 'cook', industry: 'cook' };
  Object.assign(form().formInputJson, answers, role);
  // Typed, but not committed. The call still leads to the new title being stored, without the role
  // of the cook; after a dead battery the old title returns together with its role.
  visit.title.type('Lion Tamer');
  await waysOut[way]!(visit);
  const [kept] = await unfinishedPosts.all();
  await open({ draft_id: kept!.key });
  expect(form().formInputJson).toMatchObject(restored);
});
