/*
 * Runs the whole form against a simulated marketplace, with a posted job or a draft as input, and
 * checks the fields, the chips and the draft that is saved again. Tests that need the tables of
 * titles, skills and presets call `loadDocuments` first; the others show what happens without
 * them. Loading a job or draft starts some work that it doesn't wait for, such as the list of
 * departments, so the tests wait for those results to appear.
 */
import type { DraftData } from '@/api/endpoints/formRecords';
import { getStore } from '@/core/stores/useStore';
import { featureFlags } from '@/platform/featureFlags';
import { useMarketplace } from '@marketplace/testing';
import { waitFor } from '../../../jest/waitFor';
import { signIn } from './fixture';
import { FormController } from './FormController';
import { JobTitleSkillsMap } from './JobTitleSkillsMap';

const marketplace = useMarketplace();

let form: FormController;

// The table of job titles belongs to a store outside the form, so a new `FormController` alone
// wouldn't empty it.
beforeEach(() => {
  localStorage.clear();
  jest.clearAllMocks();
  signIn();
  getStore(JobTitleSkillsMap).data = [];
  form = new FormController();
});

const selected = (chips: { title: string; isSelected: boolean }[]) =>
  chips.filter(({ isSelected }) => isSelected).map(({ title }) => title);

describe('a job to edit', () => {
  // Changes the job as the marketplace has it, so this must be called before the form loads the
  // job.
  const saved = (changes: object) =>
    Object.assign(marketplace.state.jobPosts.find(({ id }) => id === 1001)!.form, changes);

  it('fills the form', async () => {
    await form.loadDocuments();
    saved({
      skills_required: [{ value: 'Parcel handling', type: 'industry' }],
      salary_bonus_value: '2000',
      salary_bonus_type: 'Diwali',
      additional_charges: { amount: 500, purpose: 'Bag' },
      is_work_from_home_job: true,
      preferred_qualifications: [{ question: { name: 'dl' }, values: ['2 wheeler'] }],
    });
    await form.callGetJobByIdAPI(1001);
    // The charge is saved as the number 500 and becomes text in the form. Since it is above 0, the
    // question about charges counts as answered with Yes. The bonus needs both its amount and its
    // type for that.
    expect(form.formInputJson).toMatchObject({
      job_title: 'Delivery Boy',
      min_salary: '14000',
      max_distance_allowed_in_km: '999',
      salary_bonus: { amount: '2000', purpose: 'Diwali' },
      additional_charges: { selected: true, amount: '500', purpose: 'Bag' },
      preferred_qualifications: { question: { name: 'dl' }, values: ['2 wheeler'] },
      employer_availability_from: 'AM',
      employer_availability_to_time: 20,
    });
    expect(selected(form.skillsData)).toEqual(['Parcel handling']);
    const answers = [form.workFromHomeArray, form.additionalBonusRadio, form.additionalChargeRadio];
    expect(answers.map(selected)).toEqual([['Yes'], ['Yes'], ['Yes']]);
    expect(form).toMatchObject({ displayCity: 'Mumbai', isEdit: true });
    // This job was posted with a department and a role.
    await waitFor(() => expect(form.jobCategoryList).toMatchObject([{ name: 'Delivery & Driving' }]));
    expect(form.formInputJson.rolecategory_display_value).toBe('Delivery');
  });

  // Without the tables there is no chip to select for a saved skill. Collecting the selected chips
  // must then leave the loaded skills alone, or saving the edited job would lose them.
  it('keeps its skills if there are no chips for them', async () => {
    await form.callGetJobByIdAPI(1001);
    const { skills_required } = form.formInputJson;
    expect(skills_required.length).toBeGreaterThan(0);
    form.getSkills(form.skillsData, form.getRequiredSkillsFromIndustry());
    expect(form.formInputJson.skills_required).toEqual(skills_required);
    expect(selected(form.additionalChargeRadio)).toEqual(['No']);
    expect(form.formInputJson.additional_charges.selected).toBe(false);
  });

  // The flag is set against the expected result in both rows, so only the job can decide. A range
  // from 0 to 0 is still a range, because the form checks for missing limits and not for zero.
  // Without a range, the flag is ignored for an edited job.
  it.each([
    [{ min_experience: 0, max_experience: 0 }, false, true],
    [undefined, true, false],
  ])('is edited in the variant of the form with which it was posted: %j', async (work_experience, isFlagOn, isNew) => {
    saved({ work_experience });
    const flags = jest.spyOn(featureFlags, 'hasFeature').mockReturnValue(isFlagOn);
    await form.checkForExperiments(true);
    await form.callGetJobByIdAPI(1001);
    // The departments come after another look at the flags. Waiting for them makes sure that this
    // has happened before the variant is checked and the real flags return.
    await waitFor(() => expect(form.jobCategoryList).not.toEqual([]));
    expect(form.newSkillsForm).toBe(isNew);
    flags.mockRestore();
  });
});

describe('a draft', () => {
  // Some answers are missing on purpose, such as the level of English, and the bonus has an amount
  // although the answer to it is No.
  const draft: DraftData = {
    jobTitle: 'Cook',
    jobIndustry: 'cook',
    city: 'pune',
    location: 'Kothrud',
    minSalary: '12000',
    jobQualification: 'graduate',
    jobTimings: 'Evenings',
    specialityIn: ['Tandoor'],
    additionalCharges: 'yes',
    additionalChargeAmount: '500',
    salary_bonus: false,
    salary_bonus_value: '100',
    candidateCallDayCustom: [],
    candidateCallDistance: '10',
  };

  it('keeps its answers and gets the usual ones for the missing ones', async () => {
    await form.loadDocuments();
    form.LoadFromDraft(draft);
    // The draft has no level of English, so this value shows that the presets have been applied.
    // The checks after it then prove that they left the draft's own answers as they were.
    await waitFor(() => expect(form.formInputJson.english_score).toBe('2'));
    expect(form.formInputJson).toMatchObject({
      qualification: 'graduate',
      min_salary: '12000',
      max_salary: '',
      additional_charges: { selected: true, amount: '500' },
      salary_bonus: { amount: '100' },
    });
    expect([form.additionalChargeRadio, form.additionalBonusRadio].map(selected)).toEqual([['Yes'], ['No']]);
    expect(selected(form.skillsData)).toEqual(['Tandoor']);
    expect(form.isEdit).toBe(false);
  });

  // The role is selected in the background, after the draft's skills are in place, and must not
  // reset them as a new choice by the employer might.
  it('keeps its skills when the form selects the only possible role', async () => {
    await form.loadDocuments();
    form.role_category_collection = true;
    form.LoadFromDraft({
      ...draft,
      jobTitle: 'Telecaller',
      jobIndustry: 'telecalling',
      preferredSkills: ['Hindi speaking'],
    });
    await waitFor(() => expect(form.formInputJson.rolecategory_display_value).toBe('Telecalling'));
    expect(selected(form.skillsData)).toEqual(['Hindi speaking']);
    expect(form.parseToDraft()).toMatchObject({ preferredSkills: ['Hindi speaking'] });
  });

  // An amount of 100 with a type means Yes, unless the draft says No itself. An amount without a
  // type means No. The amount stays in the form in all three cases.
  it.each([
    [{ salary_bonus_value: '100', salary_bonus_type: 'Diwali' }, true],
    [{ salary_bonus_value: '100', salary_bonus_type: 'Diwali', salary_bonus: false }, false],
    [{ salary_bonus_value: '100' }, false],
  ])('has a bonus if it has all terms of one and no other answer: %j', (bonus, isPaid) => {
    form.LoadFromDraft(bonus);
    expect(selected(form.additionalBonusRadio)).toEqual([isPaid ? 'Yes' : 'No']);
    expect(form.formInputJson.salary_bonus).toMatchObject({ amount: '100' });
  });

  // Loaded skills are kept only for the title they came with. After a change of title, collecting
  // the chips gives an empty list.
  it('loses its skills when the title changes', async () => {
    form.LoadFromDraft(draft);
    form.formInputJson.job_title = 'Lion Tamer';
    await form.setIndustryRelatedData();
    form.getSkills(form.skillsData);
    expect(form.formInputJson.skills_required).toEqual([]);
  });

  // The sector's table lists "Own car" as a preferred requirement, which is why the draft has it
  // under that name and not among the skills.
  it('contains the selected requirements', () => {
    form.sectorSkill = { driver: { 'Preferred Requirements': { 'Own car': 1 } } };
    form.formInputJson.industry = 'driver';
    form.getSkills([], [{ key: 'Own car', title: 'Own car', isSelected: true }]);
    expect(form.parseToDraft()).toMatchObject({ preferredRequirements: ['Own car'] });
  });

  // Skills are read from `specialityIn` but saved as `preferredSkills`, so the first saved draft
  // differs from the input in that name. The second round starts with an empty form and must give
  // exactly the same draft.
  it('is the same after saving and loading it', async () => {
    await form.loadDocuments();
    form.LoadFromDraft(draft);
    form.getSkills(form.skillsData);
    const saved = form.parseToDraft();
    const { specialityIn: _, ...rest } = draft;
    expect(saved).toMatchObject({ ...rest, preferredSkills: ['Tandoor'] });
    form = new FormController();
    await form.loadDocuments();
    form.LoadFromDraft(saved);
    expect(form.parseToDraft()).toEqual(saved);
  });

  // The sector "other" counts as chosen, so only a title with an empty sector brings up the
  // question. A draft without a title doesn't.
  it.each([
    [{ jobTitle: 'Lion Tamer' }, true],
    [{ jobTitle: 'Lion Tamer', jobIndustry: 'other' }, false],
    [{ city: 'pune' }, false],
  ])('asks for the sector if there is only a typed title: %j', (unfinished, isAsked) => {
    form.LoadFromDraft(unfinished);
    expect(form.showIndustry).toBe(isAsked);
  });

  // A No to the bonus and an empty list of call days are answers and stay in the draft. The charge
  // of 5 is left out although it is selected.
  it('leaves out answers that are empty or not asked for', () => {
    Object.assign(form.formInputJson, { job_title: 'Nurse', industry: 'nurse' });
    form.formInputJson.additional_charges = { selected: true, amount: '5' };
    const saved = form.parseToDraft();
    expect(saved).toMatchObject({ jobTitle: 'Nurse', candidateCallDayCustom: [], salary_bonus: false });
    for (const name of ['companyName', 'additionalCharges', 'additionalChargeAmount', 'isWorkFromHome']) {
      expect(saved).not.toHaveProperty(name);
    }
  });
});
