/*
 * Runs the title search and the choice of departments through a whole form against the fake
 * marketplace. Typing only fills the list of suggestions, while picking or entering a title
 * changes the job post and loads its departments. The tests also cover the fallback to the default
 * titles, answers that come too late, and the filter for the combined list of departments and
 * roles.
 */
import { toJS } from 'mobx';
import { useMarketplace } from '@marketplace/testing';
import { hurryTimers } from '../../../jest/hurryTimers';
import { waitFor } from '../../../jest/waitFor';
import { signIn } from './fixture';
import { FormController } from './FormController';
import { getFilteredFlatList, getRoleCategoryFlatListFromJobCategories } from './jobTitleLists';

hurryTimers();
const marketplace = useMarketplace();
const SEARCH = '/api/suggest/jobrolerelations';
const DEPARTMENTS = '/api/suggest/fetchjobcategories';
const searches = () => marketplace.requests.filter(({ path }) => path === SEARCH).map(({ query }) => query.search_term);
/**
 * The delay is stretched by 20, so pause(100) asks for 2000 ms. That is longer than the search
 * debounce of 500 ms, so a search that wasn't cancelled would have been sent by then.
 */
const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms * 20));
const found = (name: string) => waitFor(() => expect(form.jobTitlesList.map((title) => title.name)).toContain(name));

let form: FormController;

beforeEach(() => {
  signIn();
  form = new FormController();
  // Without this flag, neither a department nor a role is selected automatically.
  form.role_category_collection = true;
});

const record = () => form.formInputJson;

it('suggests titles after a pause in typing, and changes nothing in the job post', async () => {
  const before = toJS(record());
  // Each call cancels the timer of the one before, so only the last text reaches the service.
  for (const job_title of ['Tele', 'Telecalle', 'Telecaller']) form.debouncedJobTitleSearch({ job_title });
  await found('Telecaller');
  expect(searches()).toEqual(['Telecaller']);
  expect(form.jobTitlesList).toMatchObject([{ name: 'Telecaller', isCustomTitle: false }]);
  form.debouncedJobTitleSearch({ job_title: 'Tele' });
  await found('Tele');
  // The typed text itself is offered as well, after the title that the service knows.
  expect(form.jobTitlesList.map(({ name }) => name)).toEqual(['Telecaller', 'Tele']);
  expect(record()).toEqual(before);
});

it('selects a single department with a single role automatically', async () => {
  // The title is the same as the one passed below, so it doesn't count as a new title. The
  // department is selected because the job post has no role yet.
  record().job_title = 'Telecaller';
  await form.fetchJobCategoryForCustomTitle({ job_title: 'Telecaller' });
  expect(record()).toMatchObject({
    jobcategory_constant_value: 'customer_support',
    rolecategory_display_value: 'Telecalling',
    industry: 'telecalling',
  });
});

it('offers a department for an unknown title', async () => {
  form.debouncedJobTitleSearch({ job_title: 'Lion Tamer' });
  await found('Lion Tamer');
  await form.setJobTitleObject({ job_title: 'Lion Tamer', jobTitles: form.jobTitlesList });
  expect(form.jobCategoryList).toMatchObject([{ name: 'Others', roleCategories: [{ industry: 'other' }] }]);
  expect(record()).toMatchObject({
    job_title: 'Lion Tamer',
    jobtitle_constant_value: 'lion_tamer',
    jobcategory_constant_value: 'others',
    industry: 'other',
  });
});

it('offers the departments of the first default title if the service fails', async () => {
  await form.fetchDefaultTitleList();
  // The default titles are loaded before the failure starts. The failed request then counts as an
  // empty list of departments, and the full list of the first default title takes its place.
  marketplace.fail(DEPARTMENTS);
  await form.fetchJobCategoryForCustomTitle({ job_title: 'Cook' });
  expect(form.jobCategoryList.length).toBeGreaterThan(5);
});

it('ignores late answers for an earlier title', async () => {
  marketplace.fail(DEPARTMENTS, { delay: 100 });
  // Not awaited yet: its failing answer has to compete with the title picked below.
  const typed = form.fetchJobCategoryForCustomTitle({ job_title: 'Cook' });
  form.debouncedJobTitleSearch({ job_title: 'Driver' });
  await found('Driver');
  marketplace.recover();
  const jobTitles = form.jobTitlesList;
  // Picking a title right after this cancels the waiting search, so "Drivers" is never sent.
  form.debouncedJobTitleSearch({ job_title: 'Drivers' });
  await form.setJobTitleObject({ job_title: 'Driver', jobTitles });
  await typed;
  await pause(100);
  expect(searches()).not.toContain('Drivers');
  expect(record()).toMatchObject({ job_title: 'Driver', jobcategory_constant_value: 'delivery_driving' });
  expect(form.jobTitlesLoading).toBe(false);
});

// An empty text keeps all roles with their departments, but a department without roles is left
// out. A match keeps the department's row above the role. The dot is taken literally, since as a
// pattern it would also match "Field" and "Counter". Names of departments aren't searched, so
// "sales" finds nothing.
it.each([
  ['', ['Sales', 'Field', 'Counter', 'Kitchen', 'Cook (veg.)']],
  ['COOK', ['Kitchen', 'Cook (veg.)']],
  ['.', ['Kitchen', 'Cook (veg.)']],
  ['sales', []],
])('finds the roles with "%s" below their departments', (text, names) => {
  const department = (name: string, ...roles: string[]) => ({
    name,
    value: name,
    roleCategories: roles.map((role) => ({ name: role, value: role, industry: '' })),
  });
  const rows = getRoleCategoryFlatListFromJobCategories([
    department('Sales', 'Field', 'Counter'),
    department('Kitchen', 'Cook (veg.)'),
    department('Empty'),
  ]);
  // A row with a child stands for a role, a row without one for the department above it.
  expect(getFilteredFlatList(rows, text).map(({ parent, child }) => (child ?? parent).name)).toEqual(names);
});
