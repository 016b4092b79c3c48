import * as toasts from '@/core/showToast';
import { getStore } from '@/core/stores/useStore';
import { storage } from '@/platform/storage';
import { useMarketplace } from '@marketplace/testing';
import { waitFor } from '../../../jest/waitFor';
import { signIn } from './fixture';
import { FormController } from './FormController';
import { JobTitleSkillsMap } from './JobTitleSkillsMap';

const marketplace = useMarketplace();
const showToast = jest.spyOn(toasts, 'showToast').mockImplementation(() => {});
const IDEAL = '/api/employer/jobposting/get-sector-ideal-config/';
const details = { jobQualification: 'twelfth', jobEnglish: 3, jobGender: 'female', jobLocationFilter: '999' };
const asked = () => marketplace.requests.filter(({ path }) => path === IDEAL).length;

let form: FormController;

beforeEach(() => {
  localStorage.clear();
  getStore(JobTitleSkillsMap).data = [];
  jest.clearAllMocks();
  signIn();
  form = new FormController();
  marketplace.fail(IDEAL, { body: { details } });
});

const choose = async (job_title: string, industry: string) => {
  Object.assign(form.formInputJson, { job_title, industry });
  await form.setIndustryRelatedData();
};

describe('with the tables of the form', () => {
  beforeEach(() => form.loadDocuments());

  it('gives a title its chips, its questions and its usual answers', async () => {
    form.formInputJson.city = 'mumbai';
    marketplace.fail(IDEAL);
    await choose('Delivery Boy', 'delivery');
    expect(form.skillsData.map(({ title }) => title)).toContain('Route knowledge');
    expect(form.jobSpecificQuestion?.delivery).toMatchObject([{ show: true, questions: { options: [{}, {}] } }]);
    expect(form).toMatchObject({ showCharges: true, showWFH: false, showTapOff: false });
    expect(form.formInputJson).toMatchObject({ qualification: 'tenth', min_salary: '14000', max_salary: '22000' });

    await choose('Telecaller', 'telecalling');
    expect(form).toMatchObject({ showCharges: false, showWFH: true, showTapOff: true });
    expect(form.formInputJson).toMatchObject({ min_salary: '12000', should_tap_off_job: true });
    expect(form.jobSpecificQuestion?.delivery).toMatchObject([{ show: false }]);
  });

  it('leaves a salary that the employer has typed', async () => {
    form.formInputJson.min_salary = '30000';
    await choose('Cook', 'cook');
    expect(form.formInputJson).toMatchObject({ min_salary: '30000', max_salary: '' });
  });

  it('keeps the answers as long as the title and the sector stay', async () => {
    await choose('Cook', 'cook');
    form.getQualification(3);
    await choose('Cook', 'cook');
    expect(form.formInputJson.qualification).toBe('graduate');
    await choose('Driver', 'driver');
    expect(form.formInputJson.qualification).toBe('tenth');
  });

  it('lets go what was proposed for the former title, and keeps what the employer has typed', async () => {
    await choose('Tailor', 'tailor');
    const skill = { selected: true, is_must_have: false, contexts: [] };
    form.formInputJson.skills_v2 = [
      { ...skill, label: 'Blouse stitching', value: 'blouse_stitching', is_custom: false },
      { ...skill, label: 'Punctual', value: 'Punctual', is_custom: true },
    ];
    await choose('Cook', 'cook');
    expect(form.formInputJson.skills_v2.map(({ label }) => label)).toEqual(['Punctual']);
  });

  it('keeps the answer about 20 calls a day, too', async () => {
    await choose('Telecaller', 'telecalling');
    form.getTapOf(1);
    await choose('Telecaller', 'telecalling');
    expect(form.formInputJson.should_tap_off_job).toBe(false);
  });

  it('asks anew about a deposit when another title asks about it', async () => {
    await choose('Cook', 'cook');
    form.selectDeselectAdditionalCharges(0);
    await choose('Nurse', 'nurse');
    await choose('Insurance Advisor', 'other');
    expect(form.showCharges).toBe(true);
    expect(form.formInputJson.additional_charges).toEqual({});
    expect(form.additionalChargeRadio.some(({ isSelected }) => isSelected)).toBe(false);
  });
});

it('gives a title its chips and answers also when the tables come after it, and can’t be kept', async () => {
  const store = jest.spyOn(storage, 'set').mockRejectedValue(new Error('The phone is full'));
  await choose('Cook', 'cook');
  expect(form.skillsData).toEqual([]);
  await form.loadDocuments();
  expect(form.skillsData).not.toEqual([]);
  expect(form.formInputJson).toMatchObject({ qualification: 'tenth', min_salary: '15000' });
  store.mockRestore();
});

it('downloads the tables once a day, and tells when that fails', async () => {
  marketplace.fail('/webconfig/*');
  await form.loadDocuments();
  expect(showToast).toHaveBeenCalledWith('Something went wrong');
  marketplace.recover();
  await form.loadDocuments();
  const downloads = marketplace.requests.length;
  form = new FormController();
  await form.loadDocuments();
  expect(marketplace.requests).toHaveLength(downloads);
  expect(form.jobSpecificQuestion).toHaveProperty('nurse');
});

describe('the ideal requirements', () => {
  beforeEach(() => {
    form.formInputJson.city = 'pune';
  });

  it('are asked once for each city, sector and title, and fill in what is open', async () => {
    await choose('Cook', 'cook');
    await form.getIdealSectorConfig();
    expect(asked()).toBe(1);
    expect(form.formInputJson).toMatchObject({
      qualification: 'twelfth',
      english_score: '3',
      gender: 'female',
      experience: '',
      max_distance_allowed_in_km: '999',
    });
    form.formInputJson.city = 'delhi';
    await form.getIdealSectorConfig();
    expect(asked()).toBe(2);
  });

  it('leave what the employer has chosen meanwhile', async () => {
    marketplace.fail(IDEAL, { body: { details }, delay: 100 });
    const chosen = choose('Cook', 'cook');
    await waitFor(() => expect(asked()).toBe(1));
    form.getQualification(0);
    form.selectDeselectDistanceWithin(0);
    await chosen;
    expect(form.formInputJson).toMatchObject({
      qualification: 'less_than_tenth',
      max_distance_allowed_in_km: '10',
      gender: 'female',
    });
  });

  it('leave a choice that is the same as what was filled in for the title before', async () => {
    await choose('Cook', 'cook');
    marketplace.fail(IDEAL, { body: { details: { jobGender: 'male' } }, delay: 100 });
    const chosen = choose('Driver', 'driver');
    await waitFor(() => expect(asked()).toBe(2));
    form.getGender(1);
    await chosen;
    expect(form.formInputJson.gender).toBe('female');
  });

  it('count only for the latest city', async () => {
    marketplace.fail(IDEAL, { body: { details }, delay: 100 });
    const first = choose('Cook', 'cook');
    await waitFor(() => expect(asked()).toBe(1));
    form.formInputJson.city = 'delhi';
    marketplace.fail(IDEAL, { body: { details: { jobGender: 'male' } } });
    await form.getIdealSectorConfig();
    await first;
    expect(form.formInputJson).toMatchObject({ gender: 'male', qualification: '' });
  });

  it('don’t come for a title that is being changed, but do when it comes back', async () => {
    marketplace.fail(IDEAL, { body: { details }, delay: 100 });
    const first = choose('Cook', 'cook');
    await waitFor(() => expect(asked()).toBe(1));
    form.formInputJson.industry = '';
    await first;
    expect(form.formInputJson.gender).toBe('');
    await choose('Cook', 'cook');
    expect(form.formInputJson.gender).toBe('female');
  });

  it.each([{ status: 500 }, { drop: true }, { body: '<html>' }])('are asked again after %j', async (failure) => {
    marketplace.fail(IDEAL, failure);
    await choose('Cook', 'cook');
    await form.getIdealSectorConfig();
    expect([asked(), showToast.mock.calls]).toEqual([2, [['Something went wrong']]]);
    marketplace.fail(IDEAL, { body: { details } });
    await form.getIdealSectorConfig();
    await form.getIdealSectorConfig();
    expect([asked(), form.formInputJson.gender]).toEqual([3, 'female']);
  });
});
