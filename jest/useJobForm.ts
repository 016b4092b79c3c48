import { AppState } from 'react-native';
import { initialiseFlagSmith } from '@/core/flags/FlagSmithSetup';
import { jobFormParams } from '@/core/navigation/routeParams';
import { readParams } from '@/core/navigation/useRouteParams';
import { forgetAccountData } from '@/core/session/accountData';
import { JobFormVisit } from '@/screens/jobForm/JobFormVisit';
import { sendDrafts } from '@/stores/jobForm/sendDrafts';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from './signInAs';
import { waitFor } from './waitFor';

export const DRAFT = '/api/employer/jobposting/draft';
/** An employer whose new posts are saved as drafts at the service. */
export const EMPLOYER = 4218;

const skill = {
  label: 'Tandoor',
  value: 'tandoor',
  selected: true,
  is_must_have: true,
  is_custom: false,
  contexts: [],
};
export const answers = {
  min_salary: '15000',
  no_of_openings: '3',
  job_description: 'Cooks lunch',
  address: '12 Karve Road',
  work_experience: { min_experience: 12, max_experience: 36 },
  skills_v2: [skill],
  employer_availability_from_time: 11,
};

/** Runs a marketplace for the tests of one file, and opens job forms in them, one at a time. */
export function useJobForm() {
  const marketplace = useMarketplace();
  const listenToApp = jest.spyOn(AppState, 'addEventListener');
  let latest: JobFormVisit;
  let end = () => {};

  function begin(params?: ConstructorParameters<typeof JobFormVisit>[0]): JobFormVisit {
    latest = new JobFormVisit(readParams(jobFormParams, params), { isFocused: () => true });
    end = latest.open();
    return latest;
  }

  beforeAll(initialiseFlagSmith);
  beforeEach(() => {
    jest.clearAllMocks();
    localStorage.clear();
    signInAs(EMPLOYER);
  });
  afterEach(async () => {
    end();
    await sendDrafts();
    // The keys of unfinished posts, which are negative, must never be sent.
    expect(JSON.stringify(marketplace.requests)).not.toMatch(/"draft_?id":"?-/i);
    forgetAccountData();
  });

  return {
    marketplace,
    begin,
    /** Opens a form and waits until it can be filled in. */
    async open(params?: Parameters<typeof begin>[0]): Promise<JobFormVisit> {
      const visit = begin(params);
      await waitFor(() => expect(visit.isPreparing).toBe(false));
      return visit;
    },
    form: () => latest.form,
    /** Closes the latest form, as its screen does. */
    end: () => end(),
    /** Tells the latest form that the employer has left the app. */
    leaveApp: () => listenToApp.mock.lastCall![1]('background'),
    /** The service's drafts that were created during a test and have a title. Seeded drafts have ids up to 503. */
    newDrafts: () => marketplace.state.drafts.filter(({ id, data }) => id > 503 && data.jobTitle),
  };
}
