/*
 * Runs `RequirementSuggestions`, and at the end `IQTSuggestionsStore`, against a simulated
 * marketplace, and checks the edits they send, the errors they show and whether they navigate. A
 * test first sets the answers with `suggest` or `marketplace.fail`, since `open` loads at once.
 * `open` replaces the shared `suggestions` and `leave`, and `edits` lists the edit requests
 * received so far.
 */
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { signedOutRecord } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { toast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { useMarketplace } from '@marketplace/testing';
import { waitFor } from '../../../jest/waitFor';
import { IQTSuggestionsStore } from './IQTSuggestionsStore';
import { RequirementSuggestions } from './RequirementSuggestions';

const marketplace = useMarketplace();
/**
 * Keeps the tests from really navigating. `clearAllMocks` below forgets the calls but keeps this
 * replacement.
 */
const reset = jest.spyOn(navigation, 'navigateAndReset').mockResolvedValue();

const CONFIRMATION = '/api/employer/jobposting/posting-flow/confirm-detail/';
const CONFIG = '/api/iqt/get-iqt-suggestion-config/1001';
const EDIT = '/api/employer/jobposting/edit/1001';

const existing_config = {
  jobSalary: { min_salary: 12000, max_salary: 15000 },
  jobQualification: 'twelfth',
  jobEnglish: 3,
  jobExperience: '1_2_years',
  jobGender: 'male',
  jobLocationFilter: 10,
  jobTitle: 'Driver',
};
/**
 * The edit expected when every current value is kept: `existing_config` under the field names of
 * the edit request, such as `jobLocationFilter` 10 as `max_distance_allowed_in_km`. Tests override
 * what they change.
 */
const unchanged = {
  added_from: 'suggestions',
  min_salary: 12000,
  max_salary: 15000,
  experience: '1_2_years',
  qualification: 'twelfth',
  english_score: 3,
  gender: 'male',
  max_distance_allowed_in_km: 10,
};
/**
 * Despite its name, `fail` also serves for successful answers here, by setting their body.
 */
const suggest = (suggestion_config?: object) =>
  marketplace.fail(CONFIG, { body: { should_show_suggestion: true, existing_config, suggestion_config } });
const edits = () => marketplace.requests.filter(({ path }) => path === EDIT);

let suggestions: RequirementSuggestions;
let leave: () => void;
/**
 * Waits until loading has ended, successfully or not, so tests can check the final state right
 * away.
 */
const open = async (jobPostId: string | number = 1001) => {
  suggestions = new RequirementSuggestions(jobPostId);
  leave = suggestions.open();
  await waitFor(() => expect(suggestions.isLoading).toBe(false));
};

// The toast, the flag and the login are global, so they would carry over from one test to the
// next.
beforeEach(() => {
  jest.clearAllMocks();
  toast.text = '';
  AppConstants.IS_JOB_ADDED_EDITED = false;
  LoginModel.setDataWithoutFlagSmith({ ...signedOutRecord(), userId: 4211, token: { access_token: 'tok-4211' } });
});

it('sends all requirements, with the suggested values that are selected', async () => {
  // `unknown` is no requirement the page knows, so it gets no row.
  suggest({ jobGender: 'both', jobEnglish: 1, unknown: 5 });
  await open();
  // The rows follow the order of `chosenRequirements`, not that of the answer, which has the
  // gender first.
  expect(suggestions.rows.map(({ title, options }) => [title, ...options.map(({ text }) => text)])).toEqual([
    ['English', 'Speaks good English', 'Does not speak English'],
    ['Gender', 'Male', 'Both genders allowed'],
  ]);
  // Goes back to the current level 3, so only the gender differs in the edit.
  suggestions.select('jobEnglish', 3);
  suggestions.update();
  // The first call sets `isSending` before it waits for anything, so the second one returns
  // without sending.
  suggestions.update();
  await waitFor(() => expect(reset.mock.calls).toEqual([['Drawer']]));
  expect(edits()).toHaveLength(1);
  expect(edits()[0]).toMatchObject({ query: { response: 'checked-1001' } });
  expect(edits()[0]!.body).toEqual({ ...unchanged, gender: 'both' });
});

it('can’t update if no suggestion is selected', async () => {
  suggest({ jobGender: 'both', jobSalary: { min_salary: 14000, max_salary: 16000 } });
  await open();
  expect(suggestions.canUpdate).toBe(true);
  // The suggested gender is still selected, and one chosen suggestion is enough to update.
  suggestions.selectSalary('existing');
  expect(suggestions.canUpdate).toBe(true);
  suggestions.select('jobGender', 'male');
  expect(suggestions.canUpdate).toBe(false);
});

it('asks for confirmation of a lower salary, and rejects an invalid one', async () => {
  // Both ends are below the current 12000 to 15000.
  suggest({ jobSalary: { min_salary: 10000, max_salary: 12000 } });
  await open();
  // An invalid amount stops the update before the warning could open.
  suggestions.salary!.type('suggestedMinimum', '5');
  suggestions.update();
  expect([suggestions.isSalaryWarningOpen, suggestions.canUpdate]).toEqual([false, false]);
  // Valid, but still lower than 12000, so the update asks first instead of sending.
  suggestions.salary!.type('suggestedMinimum', '11000');
  suggestions.update();
  expect(suggestions.isSalaryWarningOpen).toBe(true);

  // The answer to the edit gets lost, so it is unknown whether the salary was saved.
  marketplace.fail(EDIT);
  suggestions.lowerSalary();
  // Ignored while the edit is being sent, which is why `isSuggested` is still true below.
  suggestions.selectSalary('existing');
  await waitFor(() => expect(toast.text).toBe(AppStrings.not_known_if_done));
  expect(suggestions).toMatchObject({ isSalaryWarningOpen: false, isSending: false, salary: { isSuggested: true } });
  // Salaries chosen from the fields are sent as text, unlike the numbers in `unchanged`.
  expect(edits()[0]!.body).toEqual({ ...unchanged, min_salary: '11000', max_salary: '12000' });
  // The home has to show whether the salary was changed.
  expect(AppConstants.IS_JOB_ADDED_EDITED).toBe(true);
  expect(reset).not.toHaveBeenCalled();
});

it('doesn’t navigate if the employer has left the page', async () => {
  suggest({ jobGender: 'both' });
  await open();
  suggestions.update();
  // Leaves while the edit is under way. It still completes, but must not pull the employer away
  // from another page.
  leave();
  await waitFor(() => expect(suggestions.isSending).toBe(false));
  expect(reset).not.toHaveBeenCalled();
});

// Each case gives the failing request, its answer, the expected `errorType` and whether a toast
// appears. A timeout counts as no internet (1). Having nothing to suggest (2) is a regular answer,
// so it shows no toast.
it.each([
  ['no connection', CONFIRMATION, { drop: true }, 1, true],
  ['a timeout', CONFIG, { delay: 3200 }, 1, true],
  ['a rejected request', CONFIG, { status: 404 }, 0, true],
  ['suggestions without the current requirements', CONFIG, { body: { suggestion_config: { jobSalary: {} } } }, 0, true],
  ['no suggestions', CONFIG, { body: { existing_config } }, 2, false],
  ['empty suggestions', CONFIG, { body: { existing_config, suggestion_config: {} } }, 2, false],
])('shows the right error for %s', async (_, path, failure, errorType, isToasted) => {
  marketplace.fail(path, failure);
  await open();
  expect(suggestions).toMatchObject({ errorType, isFilled: false });
  expect(toast.text).toBe(isToasted ? 'Suggestions could not be loaded' : '');
});

// The id becomes part of a request path, where '.' and '..' are resolved as path segments and
// would lead to a different address.
it.each(['', '.', '..'])('sends no request for the invalid id "%s" of a link', async (id) => {
  await open(id);
  expect(suggestions).toMatchObject({ errorType: 0, isFilled: false });
  // Analytics events are requests too, so they are left out.
  expect(marketplace.requests.filter(({ path }) => path !== '/log_event/')).toEqual([]);
});

it('IQTSuggestionsStore selects and sends the suggested options', async () => {
  const store = new IQTSuggestionsStore();
  store.jpId = 1001;
  // Loads twice, to show that the second answer replaces the selections of the first. The level
  // comes once as a number and once as a string, and both have to match.
  suggest({ jobGender: 'male', jobEnglish: 4 });
  await store.getConfirmDetail();
  suggest({ jobGender: 'both', jobEnglish: '2' });
  await store.getConfirmDetail();
  expect(store).toMatchObject({
    jobTitle: 'Driver',
    preselectedGender: 'Male',
    suggestedGender: 'Both genders allowed',
    suggestedEnglish: 'Speaks Thoda English',
    isLoading: false,
  });
  await store.updateSuggestion();
  // Unlike `RequirementSuggestions`, this store doesn't fill in current values: experience and
  // qualification have no suggestion, so they are absent.
  expect(edits()[0]!.body).toEqual({ added_from: 'suggestions', gender: 'both', english_score: 2 });
  expect(reset.mock.calls).toEqual([['Drawer']]);
});
