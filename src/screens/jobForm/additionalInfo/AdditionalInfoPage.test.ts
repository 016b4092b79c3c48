/*
 * Tests how `AdditionalInfoPage` loads options, opens and resets sections, and copies choices into
 * a real `FormController`. Requests go to a simulated marketplace, whose answers are set before
 * each test. Most tests load a page, change it, call `saveChoices` and compare the job post,
 * because that is where lost or unwanted choices show up.
 */
import * as endpoints from '@/api/endpoints/jobForm';
import { forgetAccountData } from '@/core/session/accountData';
import { FormController } from '@/stores/jobForm/FormController';
import type { SelectionOption } from '@/stores/jobForm/optionLists';
import { useMarketplace } from '@marketplace/testing';
import { AdditionalInfoPage } from './AdditionalInfoPage';

const marketplace = useMarketplace();
const options = '*preselection*';

let form: FormController;
/**
 * Keys of the open sections, in the order of the config and not in that of the page.
 */
const shown = () =>
  Object.values(form.additionalDetailsConfig)
    .filter(({ selected }) => selected)
    .map(({ key }) => key);

beforeEach(() => {
  forgetAccountData();
  form = new FormController();
  const laptop = { label: 'Laptop', value: 'laptop' };
  Object.assign(form.formInputJson, { industry: 'hr', qualification: 'twelfth', assets: [laptop] });
  // Used here to fix a successful answer. All sections get the same two options: Bike, which is
  // preselected, and Laptop, which the job post already has as an asset.
  marketplace.fail(options, {
    status: 200,
    body: {
      data: [
        { label: 'Bike', value: 'bike', default_is_selected: true, category: { value: 'x' } },
        { ...laptop, category: { value: 'x' } },
      ],
    },
  });
});

// A new post gets the preselected Bike in addition to its Laptop, and keeps the sections that the
// config opens. Editing drops the preselection and opens only the section with values, so Laptop
// and `asset` remain.
it.each([
  ['a new post', undefined, ['age', 'language', 'asset'], ['bike', 'laptop']],
  ['an edited job', { id: 1 }, ['asset'], ['laptop']],
])('opens the right sections for %s, with the right assets', async (_, editData, sections, assets) => {
  // Has to be set before loading, which is when preselections are dropped and sections opened.
  form.editData = editData;
  const page = new AdditionalInfoPage(form);
  await page.load();
  expect(shown()).toEqual(sections);
  page.saveChoices();
  expect(form.formInputJson.assets.map(({ value }) => value)).toEqual(assets);
});

it('requests courses for the 12th class and for graduates, but other options for the 12th class only', async () => {
  await new AdditionalInfoPage(form).load();
  const asked = marketplace.requests.filter(({ path }) => path.includes('preselection')).map(({ query }) => query);
  const levels = Object.fromEntries(asked.map((query) => [query.context, query.qualification]));
  expect(levels).toMatchObject({ course_and_specialization: 'twelfth,graduate', asset: 'twelfth' });
});

it('resets a section when it is closed, and moves it to the top when it is opened', async () => {
  const page = new AdditionalInfoPage(form);
  await page.load();
  // Chooses Laptop besides the preselected Bike. Closing must undo this, so only Bike is saved at
  // the end.
  (page.lists.certification as SelectionOption[])[1]!.selected = true;
  page.age = { min_age: '18' };
  page.close('certification');
  page.toggle('certification');
  expect(page.order[0]).toBe('certification');
  // Closing the age section resets the age through `setAge`, which clears this error as well.
  form.formInputError.ageError = 'Too young';
  page.close('age');
  expect(form.formInputError.ageError).toBe('');
  page.saveChoices();
  expect(form.formInputJson).toMatchObject({ age: null, certification: [{ value: 'bike' }] });
});

it('can be reloaded after all options failed to load', async () => {
  // Fails the requests of all five lists, which `hasFailed` requires.
  marketplace.fail(options);
  const page = new AdditionalInfoPage(form);
  await page.load();
  expect([page.hasFailed, page.isLoading]).toEqual([true, false]);
  marketplace.recover(options);
  await page.load();
  expect(page.hasFailed).toBe(false);
  expect(page.lists.language.length).toBeGreaterThan(0);
});

it('reloads only the options that failed to load, and keeps the choices in the other sections', async () => {
  // Rejects only the first call, which is the one for assets. The later calls reach the real
  // function.
  const ask = jest.spyOn(endpoints, 'getAdditionalDetailsFieldValues').mockRejectedValueOnce(new Error());
  // Otherwise Laptop would stand in for the missing options, and the list wouldn't be empty.
  form.formInputJson.assets = [];
  const page = new AdditionalInfoPage(form);
  await page.load();
  ask.mockRestore();
  expect([page.missing, page.lists.asset, page.hasFailed]).toEqual([['asset'], [], false]);
  // The reload asks for languages again and gets Bike preselected, so this stays false only if the
  // old list is put back.
  page.lists.language[0]!.isSelected = false;
  await page.loadMissing();
  expect([page.missing, page.lists.asset.length, page.lists.language[0]!.isSelected]).toEqual([[], 2, false]);
});

it('keeps choices of the job post that the service does not offer', async () => {
  const other = { label: 'Other', value: 'other' };
  const option = { ...other, is_custom: false };
  const held = {
    assets: [other],
    preferred_language: [other],
    preferred_industry: [option],
    course_and_specialization: [{ ...other, children: [option], specializations: [option] }],
  };
  Object.assign(form.formInputJson, held);
  // Without edit mode, the preselected Bike would join the held choices, and the arrays would no
  // longer match.
  form.editData = { id: 1 };
  const page = new AdditionalInfoPage(form);
  await page.load();
  page.saveChoices();
  expect(form.formInputJson).toMatchObject(held);
});

it('keeps the choices of the job post in sections whose options failed to load', async () => {
  // Taken before the spy is installed, since calling it through `endpoints` inside the mock would
  // call the mock again.
  const ask = endpoints.getAdditionalDetailsFieldValues;
  jest
    .spyOn(endpoints, 'getAdditionalDetailsFieldValues')
    .mockImplementation((context, ...job) =>
      context === 'asset' ? ask(context, ...job) : Promise.reject(new Error()),
    );
  const hindi = { label: 'Hindi', value: 'hindi' };
  const retail = { label: 'Retail', value: 'retail', is_custom: false };
  const marketing = { label: 'Marketing', value: 'marketing', is_custom: false };
  // Typed by the employer, so it has to survive without any option to match.
  const typed = { label: 'First aid', value: 'First aid', is_custom: true };
  const held = {
    preferred_language: [hindi],
    preferred_industry: [retail],
    certification: [typed],
    course_and_specialization: [{ label: 'MBA', value: 'mba', children: [marketing], specializations: [marketing] }],
  };
  Object.assign(form.formInputJson, held);
  // Assets do load, so the page doesn't count as failed and goes on to open its sections.
  const page = new AdditionalInfoPage(form);
  await page.load();
  page.saveChoices();
  expect(form.formInputJson).toMatchObject(held);
});
