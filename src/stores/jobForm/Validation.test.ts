/*
 * Checks which error messages the job form gives for wrong answers, and that good answers give
 * none. A test starts from a complete form, switches on the optional parts it needs, and then
 * passes a few changed answers to `messagesAt`, which opens a step and validates it. Because the
 * rest of the form is valid, a message can be traced to the changed answers. The last two tables
 * call the age check and the skills check directly instead.
 */
import { featureFlags } from '@/platform/featureFlags';
import { fillIn } from './fixture';
import { FormController } from './FormController';
import type { FormErrors } from './formErrors';
import type { JobPost } from './jobPost';

let form: FormController;

// The tests set flags, errors and answers on the form itself, so each one needs a new form.
// Otherwise a message or flag of one row would leak into the next.
beforeEach(() => {
  form = new FormController();
  fillIn(form);
});

/** Checks a step with these answers, and returns the error messages. */
function messagesAt(step: number, answers: Partial<JobPost>): Partial<FormErrors> {
  // The copy is shallow: a nested answer such as `work_experience` or `salary_bonus` replaces the
  // filled-in object as a whole, so a row has to give all the parts it relies on.
  Object.assign(form.formInputJson, answers);
  // `validateData` judges the present step only, so the form has to be on the right step before
  // the call.
  form.togglePosition(step);
  const isValid = form.validateData();
  // A field without an error can hold an empty string. Dropping those lets the tests compare with
  // just the messages they expect, and `{}` means that nothing is wrong.
  const messages = Object.fromEntries(Object.entries(form.formInputError).filter(([, message]) => message));
  // Ties the result to the messages in each case: the step is valid exactly when no field has a
  // message. A refusal without a visible reason fails here.
  expect(isValid).toBe(Object.keys(messages).length === 0);
  return messages;
}

const salary = (min_salary: string, max_salary: string) => ({ min_salary, max_salary });
/**
 * `bonus()` leaves the amount undefined, while `bonus('')` is an emptied field. The two get
 * different messages in the table below.
 */
const bonus = (amount?: string) => ({ salary_bonus: { amount, purpose: 'Yearly' } });
const hours = (from: number | string, to: number | string) => ({
  employer_availability_from_time: from,
  employer_availability_to_time: to,
});
const range = (min_experience?: number, max_experience?: number) => ({
  work_experience: { min_experience, max_experience },
});

// Empty call days pass here because `showEmployerTimings` isn't set. With that flag on, the same
// empty answer is refused in a later test.
it.each([1, 2, 3])('finds nothing wrong with step %d of a complete job post, without call days', (step) => {
  expect(messagesAt(step, { employer_availability: '' })).toEqual({});
});

// A title needs letters, in any script: "10 2" counts as missing, but the Hindi word passes. For
// salaries the order of the checks shows: 500 to 200 breaks both the order and the lower limit,
// and the message is about the order. The limits belong to the range, so 1000 to 100000 passes, as
// do 30 openings.
it.each<[Partial<JobPost>, Partial<FormErrors>]>([
  [{ job_title: '  ' }, { jobTitleError: 'Please enter job title' }],
  [{ job_title: '10 2' }, { jobTitleError: 'Please enter job title' }],
  [{ job_title: 'रसोइया' }, {}],
  [{ industry: '' }, { jobIndustryError: 'Please select job type' }],
  [
    { city: '', location: '' },
    { jobCityError: 'Please enter job city', jobLocalityError: 'Please enter job locality' },
  ],
  [salary('500', '200'), { salError: 'Maximum salary should be larger than minimum salary' }],
  [salary('', '5000'), { salError: 'Please enter salary detail' }],
  [salary('500', ''), { salError: 'Minimum salary should be between ₹1000 and ₹100000' }],
  [salary('5000', '100001'), { salError: 'Maximum salary should be between ₹1000 and ₹100000' }],
  [salary('1000', '100000'), {}],
  [{ no_of_openings: '0' }, { noOfOpeningsError: 'Please enter No. of Openings' }],
  [{ no_of_openings: '31' }, { noOfOpeningsError: 'Maximum No. of Openings should be 30' }],
  [{ no_of_openings: '30' }, {}],
])('step 1 with %j: %j', (answers, messages) => {
  expect(messagesAt(1, answers)).toEqual(messages);
});

it.each<[Partial<JobPost>, string | undefined]>([
  [bonus(), 'Please enter Maximum bonus amount'],
  [bonus(''), 'Bonus Amount should be more than Rs. 0'],
  [bonus('0'), 'Bonus Amount should be more than Rs. 0'],
  [bonus('100001'), 'Bonus Amount should be less than Rs. 100000'],
  [bonus('100000'), undefined],
])('a bonus of %j: %s', (answers, message) => {
  form.selectDeselectAdditionalBonus(0);
  expect(messagesAt(1, answers).additionalBonusAmountError).toBe(message);
});

it('accepts any title of a posted job, since it can’t be changed', () => {
  // The `id` marks the job as posted. The title "10 2" is refused for a new job in the table
  // above, so only this line makes it pass.
  form.editData = { id: 1001 };
  expect(messagesAt(1, { job_title: '10 2' })).toEqual({});
});

// The department is required in both cases. The flag only decides which field gets the message
// about the role. The arrays are compared in order, so the order of the error fields counts too.
it.each([
  [false, ['jobCategoryError', 'roleCategoryError']],
  [true, ['jobCategoryError', 'jobAndRoleCategoryError']],
])('requires department and role (in one list: %s)', (isCombined, fields) => {
  Object.assign(form, { role_category_collection: true, role_category_combined: isCombined });
  expect(Object.keys(messagesAt(1, {}))).toEqual(fields);
});

it('keeps the error message that a field got while typing', () => {
  // The filled-in title is valid, so a check that began by clearing old messages would lose this
  // one and let the step pass.
  form.formInputError.jobTitleError = 'Too short';
  expect(messagesAt(1, {})).toEqual({ jobTitleError: 'Too short' });
});

const PHONE = 'Mobile/Phone number not allowed in job description';

// Counting digits isn't enough to find a phone number. "98765-43210" and "10000-15000" both have
// ten digits around a hyphen, but the second reads as a rising range and is allowed. A range must
// not hide a number next to it, as in "10000-15000 9876543210", and two full numbers joined by a
// hyphen are still refused. Nine digits in a row pass.
it.each<[string, string | undefined]>([
  ['', 'Please enter job description'],
  ['    ', 'Please enter job description'],
  [': 9:30 6 - 6 1,500', 'Please enter job description'],
  ['सुबह 9:30 से', undefined],
  ['x'.repeat(800), undefined],
  ['x'.repeat(801), 'Job description should be less than 800 characters'],
  ['Call 98765 43210 now', PHONE],
  ['Call 98765-43210', PHONE],
  ['Call 91 98765 - 43210', PHONE],
  ['Call 9-8-7-6-5-4-3-2-1-0', PHONE],
  ['Call 0091987654321012', PHONE],
  ['Id 1 2 3 4 5 6', undefined],
  ['Id 123456789', undefined],
  ['Age 18-35 10 2 pass', undefined],
  ['9 to 6, 8000-12000', undefined],
  ['Salary 10000-15000', undefined],
  ['Salary 18000-25000', undefined],
  ['180000 - 240000 a year', undefined],
  ['100000 - 1500000 a year', undefined],
  ['10-7 12000-15000 5000 bonus', undefined],
  ['8000-12000 9 to 6', undefined],
  ['Call 1800-200-1234', PHONE],
  ['Call 1800-1200 1200', PHONE],
  ['Call 1800 - 2001200', PHONE],
  ['Call 1800100-1200', PHONE],
  ['10000-9870012345', PHONE],
  ['98 76 54 32 10 10000-15000', PHONE],
  ['10000-15000 9876543210', PHONE],
  ['98765 43200 - 10000', PHONE],
  ['9876543200-9876543300', PHONE],
])('a description "%.20s": %s', (job_description, message) => {
  expect(messagesAt(2, { job_description }).jobDescriptionError).toBe(message);
});

// An end before the start, as in 14 to 12, gets the same message as a range that is too short.
// Hours may be strings or numbers, and both limits, 9 and 20, are allowed.
it.each<[Partial<JobPost>, string | undefined]>([
  [hours('10', '11'), 'Minimum Time range of 2 hours required'],
  [hours('14', '12'), 'Minimum Time range of 2 hours required'],
  [hours('08', '12'), 'Please select time between the range of 9 AM and 8 PM'],
  [hours('00', '10'), 'Please select time between the range of 9 AM and 8 PM'],
  [hours(9, 20), undefined],
])('calls at %j: %s', (answers, message) => {
  form.showEmployerTimingsTime = true;
  expect(messagesAt(2, answers).employerAvailabilityTime).toBe(message);
});

it('requires the call days, and the single days after "Custom"', () => {
  form.showEmployerTimings = true;
  expect(messagesAt(2, { employer_availability: '' })).toEqual({
    employerAvailability: 'Please select one from above',
  });
  // Clears the message of the first check, which could otherwise stay and mix with the one
  // expected next.
  form.resetError();
  expect(messagesAt(2, { employer_availability: 'custom', employer_availability_days: [] })).toEqual({
    employerAvailabilityDays: 'Please select one from above',
  });
});

// Equal limits are refused, as in 6 to 6, except for 0 to 0, which passes. `range(0)` has a
// minimum of zero, which must count as an answer and not as a missing one.
it.each<[Partial<JobPost>, string | undefined]>([
  [{ work_experience: null }, 'Please select work experience'],
  [range(undefined, 12), 'Please select minimum experience'],
  [range(0), 'Please select maximum experience'],
  [range(6, 6), 'Maximum experience should be greater than minimum experience'],
  [range(12, 0), 'Maximum experience should be greater than minimum experience'],
  [range(0, 0), undefined],
  [range(0, 6), undefined],
])('the newer form with an experience of %j: %s', (answers, message) => {
  form.newSkillsForm = true;
  // `experience` belongs to the older form only.
  expect(messagesAt(2, { ...answers, experience: '' })).toEqual(message ? { experienceError: message } : {});
});

// "Later" comes first but is optional, so it is skipped. "Cuisine" and "Licence" are both
// unanswered, yet only the first is named, since they share one error field. The question listed
// for `maid` must not appear.
it('names the first mandatory question of the sector', () => {
  const question = (title: string, optional: boolean) => ({
    questions: { name: title, title, values: ['A'], optional },
  });
  form.jobSpecificQuestion = {
    cook: [question('Later', true), question('Cuisine', false), question('Licence', false)],
    maid: [question('Other', false)],
  };
  form.updateJobSpecificQuestion();
  expect(messagesAt(2, {})).toEqual({ jobSpecificQuestionError: 'Please select Cuisine' });
});

it('requires the amount and the purpose of a deposit', () => {
  form.selectDeselectAdditionalCharges(0);
  expect(messagesAt(2, {})).toEqual({
    additionalDepositAmountError: 'Please enter additional charges',
    additionalDepositPurposeError: 'Please enter purpose of additional charges',
  });
  // `selected` is given again because this object replaces the whole earlier one. There is no
  // reset in between: the new messages take the place of the old ones in the same two fields.
  const additional_charges = { selected: true, amount: '100001', purpose: 'Call 9876543210' };
  expect(messagesAt(2, { additional_charges })).toEqual({
    additionalDepositAmountError: 'Additional Charges should be less than Rs. 100000',
    additionalDepositPurposeError: 'Mobile/Phone number not allowed in this field',
  });
});

const ZERO = "Invalid phone number, please remove '0' entered in the beginning. Eg. 9123456789";

// " Abc " has five characters with its spaces but three without, so the refusal shows that outer
// spaces don't count. "0912345678" has the right length, and its leading zero gets a message of
// its own.
it.each<[Partial<JobPost>, Partial<FormErrors>]>([
  [{ company_name: ' Abc ' }, { companyNameError: 'Company name cannot be less than 5 characters' }],
  [{ contact_person: 'Al' }, { contactNameError: 'Contact person name cannot be less than 3 characters' }],
  [{ email: 'asha@blueriver' }, { emailIdError: 'Please enter valid email-id' }],
  [{ email: 'asha..p@blueriver.in' }, { emailIdError: 'Please enter valid email-id' }],
  [{ email: 'A.Patil+jobs@Blue-River.co.in' }, {}],
  [{ phone_no: '' }, { companyNumberError: 'Please enter valid phone number' }],
  [{ phone_no: '91987654321' }, { companyNumberError: 'Please enter valid phone number' }],
  [{ phone_no: '0912345678' }, { companyNumberError: ZERO }],
  [{ address: 'Pune' }, { addressError: 'Company address cannot be less than 10 characters' }],
  [{ address: 'Shop 2, 98765 43210' }, { addressError: 'Mobile/Phone number not allowed in company address' }],
])('step 3 with %j: %j', (answers, messages) => {
  expect(messagesAt(3, answers)).toEqual(messages);
});

// `null` means not answered yet and `false` means no. After a no, the number isn't checked, so the
// text "NOT_SELECTED" passes.
it.each([
  [null, '', { whatsappOptionError: 'Select either Yes or No' }],
  [false, 'NOT_SELECTED', {}],
  [true, '98', { whatsappError: 'Please enter valid phone number' }],
  [true, '0987654321', { whatsappError: ZERO }],
])('WhatsApp answered with %s and "%s": %j', (whatsappSelected, whatsapp_no, messages) => {
  Object.assign(form, { showWhatsappOption: true, whatsappSelected });
  expect(messagesAt(3, { whatsapp_no })).toEqual(messages);
});

// Ages are compared as numbers: as text, "9" would come after "16" and "30". The limits are
// checked before the order, so 20 to 15 is reported as a maximum below 16. Leaving both empty is
// allowed, but not just one.
it.each([
  ['18', '', 'Maxiumum age cannot be empty'],
  ['', '30', 'Minimum age cannot be empty'],
  ['15', '30', 'Minimum age cannot be less than 16'],
  ['71', '72', 'Miniumum age cannot be greater than 70'],
  ['20', '15', 'Maximum age cannot be less than 16'],
  ['20', '71', 'Maximum age cannot be greater than 70'],
  ['40', '30', 'Minimum age cannot be greater than maximum age'],
  ['9', '30', 'Minimum age cannot be less than 16'],
  ['18', '30', ''],
  ['', '', ''],
])('ages from "%s" to "%s": %s', (min_age, max_age, message) => {
  expect(form.validateAge({ min_age, max_age })).toBe(message);
  // The message is both returned and stored on the form, and the two must agree.
  expect(form.formInputError.ageError).toBe(message);
});

it.each([
  ['an experienced cook', true, { industry: 'cook', ...range(12, 24) }, true],
  ['a fresher', true, { industry: 'cook', ...range(0, 6) }, false],
  ['an exempt sector', true, { industry: 'maid', ...range(12, 24) }, false],
  ['any job while the flag is off', false, { industry: 'cook', ...range(12, 24) }, false],
])('decides whether skills are mandatory for %s', async (_, isOn, answers, isMandatory) => {
  jest.spyOn(featureFlags, 'hasFeature').mockReturnValue(isOn);
  // Gives one exempt sector and an experience range that counts as fresher. A cook with 0 to 6
  // falls within it, and one with 12 to 24 doesn't.
  const value = { non_compulsory_skills_industries: ['maid'], work_experience: { min: 0, max: 6 } };
  jest.spyOn(featureFlags, 'getValue').mockReturnValue(JSON.stringify(value));
  Object.assign(form.formInputJson, answers);
  // Set beforehand to show that the check removes an outdated message once skills are optional,
  // and keeps it while they are mandatory.
  form.formInputError.skillsError = 'Please enter skills';
  await form.checkIfSkillsMandatory();
  expect(form.isSkillsMandatory).toBe(isMandatory);
  expect(form.formInputError.skillsError).toBe(isMandatory ? 'Please enter skills' : '');
});
