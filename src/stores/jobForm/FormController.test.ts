/*
 * Runs the whole form controller against the simulated marketplace: filling in stored details,
 * naming the referrer, showing progress, sending the lead and logging events. Each test starts
 * signed in, with the user's details in secure storage before the controller is created. Calls
 * that aren't awaited are checked by polling the form or the marketplace's state.
 */
import { storageKeys } from '@/core/session/keys';
import { EventTransfer } from '@/platform/eventTransfer';
import { secureStorage } from '@/platform/secureStorage';
import { useMarketplace } from '@marketplace/testing';
import { untilAnswered } from '../../../jest/untilAnswered';
import { waitFor } from '../../../jest/waitFor';
import { fillIn, signIn } from './fixture';
import { FormController } from './FormController';

const marketplace = useMarketplace();
const form_data = {
  city: 'delhi',
  location: 'Rohini',
  company_name: 'Blue River Foods',
  phone_no: '9876543210',
  contact_person: 'Asha Patil',
  email: '',
  address: '12 Karve Road',
};

let form: FormController;

beforeEach(async () => {
  signIn();
  await secureStorage.set(storageKeys.USER_DATA, JSON.stringify({ user_id: 4211, form_data }));
  form = new FormController();
});

const titles = () => form.callCandidatesWithInArray.map(({ title }) => title);

it('fills in the employer’s city and contact details', async () => {
  void form.beginDraft();
  void form.takeReferrer();
  // This chip needs the service's answer about the sub-city, so the wait lasts beyond filling in
  // the city.
  await waitFor(() => expect(titles()).toContain('All North delhi'));
  expect(form.formInputJson).toMatchObject({ ...form_data, referrer: 'Quenvar-Android' });
  expect(form.displayCity).toBe('Delhi');
});

it('does not overwrite what was typed before the details were loaded', async () => {
  void form.beginDraft();
  // Runs before the stored details arrive, since `beginDraft` isn't awaited.
  Object.assign(form.formInputJson, { city: 'pune', company_name: 'Spice Hut' });
  // The contact person wasn't typed, so its arrival shows that the details have been filled in.
  await waitFor(() => expect(form.formInputJson.contact_person).toBe('Asha Patil'));
  // The location stays empty because the stored one, Rohini, goes with delhi and not with the
  // typed pune.
  expect(form.formInputJson).toMatchObject({ city: 'pune', location: '', company_name: 'Spice Hut' });
});

// The columns after the title are whether a job was posted before, the campaign's data, and the
// expected referrer. A campaign counts only until the first post.
it.each([
  ['of the campaign', false, 'summer', 'summer'],
  ['of the app without a campaign', false, '', 'Quenvar-Android'],
  ['of the app after the first post', true, 'summer', 'Quenvar-Android'],
])('names the referrer %s', async (_, jobPosted, campaignData, referrer) => {
  jest.spyOn(EventTransfer, 'checkIfJobPosted').mockResolvedValueOnce({ jobPosted });
  jest.spyOn(EventTransfer, 'passCampaignData').mockResolvedValueOnce({ campaignData });
  void form.takeReferrer();
  await waitFor(() => expect(form.formInputJson.referrer).toBe(referrer));
});

it('marks the steps up to the current one', () => {
  form.togglePosition(2);
  expect(form.progressHeaders.map(({ isSelected }) => isSelected)).toEqual([true, true, false]);
  // Positions count from 1, so the second of three steps gives 2 / 3.
  expect(form.progress).toBe(0.6666666666666666);
});

it('sends the lead once, and again only after a failure', async () => {
  fillIn(form);
  marketplace.fail('/api/employer/save-form-lead/');
  form.callSaveFormLead();
  // The failure has to arrive before the next call, since only a failed lead may be sent again.
  await untilAnswered();
  marketplace.recover();
  form.formInputJson.address = 'Karve';
  form.callSaveFormLead();
  form.formInputJson.address = 'Karve Road';
  // Sends nothing, although the address has changed: the lead with "Karve" was already handed
  // over.
  form.callSaveFormLead();
  await waitFor(() => expect(marketplace.state.formLeads).toHaveLength(1));
  form.callSaveFormLead(true);
  // Gives an unwanted second lead time to arrive. The check below would notice it, since
  // `toMatchObject` also compares the length of arrays.
  await untilAnswered();
  expect(marketplace.state.formLeads).toMatchObject([
    { phone_no: '9876543210', user_id: 4211, is_job_posted: false, form_data: { address: 'Karve', job_title: 'Cook' } },
  ]);
});

it.each([
  ['a new employer', true, 'selected_skills_new_user'],
  ['an employer with an account', false, 'selected_skills_existing_user'],
])('logs what %s does in the form', async (_, isNew, event_name) => {
  form.generateJobPostSessionId();
  // This flag alone decides the ending of the event's name; the reported name is the same in both
  // rows.
  form.fromCreateUserGlobal = isNew;
  form.report('selected_skills');
  const { jobPostSessionId } = form;
  await waitFor(() =>
    expect(marketplace.state.events).toMatchObject([{ event_name, attributes: { jobPostSessionId } }]),
  );
});
